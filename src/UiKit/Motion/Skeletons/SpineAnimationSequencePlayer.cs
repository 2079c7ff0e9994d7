using Engine;
using Engine.Animation;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Plays named animations of a skeleton one after the other.</summary>
public sealed class SpineAnimationSequencePlayer
{
    /// <summary>Starts the skeleton anew. An animation that it lacks is logged and skipped.</summary>
    /// <param name="data">The skeleton and the names.</param>
    /// <param name="animationsIndex">The track to play on.</param>
    /// <param name="shouldLoopEnd">Whether the last animation loops.</param>
    public void Play(Data data, int animationsIndex = 0, bool shouldLoopEnd = true)
    {
        var skeleton = data.skeletonGraphic;
        string[] names = data.animationsSequence;
        for (int i = 0; i < names.Length; i++)
        {
            bool loop = shouldLoopEnd && i == names.Length - 1;
            if (i == 0)
            {
                SpineUtility.InitializeSkeletonAnimation(skeleton, overwrite: true);
                SpineUtility.SafeSetAnimation(skeleton, names[i], animationsIndex, loop);
            }
            else SpineUtility.SafeAddAnimation(skeleton, names[i], animationsIndex, loop, null, skeleton.LengthOf(names[i - 1]));
        }
    }

    [Authored]
    public class Data
    {
        public Skeleton skeletonGraphic = null!;
        public string[] animationsSequence = [];
    }
}
