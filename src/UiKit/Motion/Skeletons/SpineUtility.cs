using Engine.Animation;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Operations on a skeleton that log a missing animation instead of throwing.</summary>
public static class SpineUtility
{
    /// <summary>Replaces what the track <paramref name="animationIndex"/> plays. The callback runs after the first cycle.</summary>
    public static void SafeSetAnimation(
        Skeleton skeleton, string animationName, int animationIndex = 0, bool loop = false, Action? callback = null)
    {
        if (CanPlay(skeleton, animationName)) AddCompleteCallback(skeleton.Set(animationName, loop, animationIndex)!, callback);
    }

    /// <summary>Queues an animation, <paramref name="delay"/> seconds after the start of the one before it.</summary>
    public static void SafeAddAnimation(
        Skeleton skeleton, string animationName, int animationIndex = 0, bool loop = false, Action? callback = null, float delay = 0)
    {
        if (CanPlay(skeleton, animationName)) AddCompleteCallback(skeleton.Add(animationName, loop, animationIndex, delay)!, callback);
    }

    /// <summary>Calls back once, also for an entry that loops.</summary>
    public static void AddCompleteCallback(TrackEntry trackEntry, Action? callback = null)
    {
        if (callback != null) trackEntry.Completed += OnCompleted;

        void OnCompleted()
        {
            trackEntry.Completed -= OnCompleted;
            callback();
        }
    }

    /// <summary>With <paramref name="overwrite"/>, clears all tracks and restores the setup pose. A skeleton needs nothing else.</summary>
    public static void InitializeSkeletonAnimation(Skeleton? skeleton, bool overwrite)
    {
        if (skeleton == null || !overwrite) return;
        skeleton.Clear();
        skeleton.Rest();
    }

    static bool CanPlay(Skeleton skeleton, string animationName)
    {
        if (!string.IsNullOrEmpty(animationName) && skeleton.Has(animationName)) return true;
        CustomDebug.Log(skeleton.Clips == null
            ? $"Skeleton asset {skeleton} corrupted!" : $"No animation {animationName} for asset {skeleton}!");
        return false;
    }
}
