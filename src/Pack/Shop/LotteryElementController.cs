using Engine;
using Engine.Animation;
using Modules.General;

namespace Modules.UiKit;

/// <summary>The animation of one lottery chest.</summary>
public class LotteryElementController : Component
{
    [Authored] public Skeleton skeletonGraphics = null!;
    [Authored] public string openSkeletonAnimation = "", idleSkeletonAnimation = "";
    [Authored] public SoundSettings openSound = new();

    public void Initialize() => skeletonGraphics.Set(idleSkeletonAnimation, loops: true);

    /// <summary>Opens the chest and calls back when it is open; at once if the skeleton has no such animation.</summary>
    public void PlayReceiveAnimation(Action? callback)
    {
        var opening = skeletonGraphics.Set(openSkeletonAnimation);
        openSound.PlayBy(Services.SoundManager);
        if (opening == null) callback?.Invoke();
        else opening.Completed += OnCompleted;

        void OnCompleted()
        {
            opening.Completed -= OnCompleted;
            callback?.Invoke();
        }
    }
}
