using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// Operations on a skeleton that log a missing animation instead of throwing. The engine has one kind of skeleton for the interface
/// and the scene; one without clips counts as having no animation state.
/// </summary>
public static class SpineUtility
{
    /// <summary>Replaces what the track <paramref name="animationIndex"/> plays. The callback runs after the first cycle.</summary>
    public static void SafeSetAnimation(
        Skeleton skeleton, string animationName, int animationIndex = 0, bool loop = false, Action? callback = null)
    {
        if (CanPlay(skeleton, animationName)) AddCompleteCallback(skeleton.Set(animationName, loop, animationIndex)!, callback);
    }

    /// <summary>Queues an animation, <paramref name="delay"/> seconds after the start of the one before it; 0 for its end.</summary>
    public static void SafeAddAnimation(
        Skeleton skeleton, string animationName, int animationIndex = 0, bool loop = false, Action? callback = null, float delay = 0)
    {
        if (CanPlay(skeleton, animationName)) AddCompleteCallback(skeleton.Add(animationName, loop, animationIndex, delay)!, callback);
    }

    public static void SafeAddAnimation(
        Skeleton skeleton, string animationName, int animationIndex, bool loop, float delay, Action? callback = null) =>
        SafeAddAnimation(skeleton, animationName, animationIndex, loop, callback, delay);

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

    /// <summary>Calls back once, when the entry is replaced or cleared.</summary>
    public static void AddEndCallback(TrackEntry trackEntry, Action? callback = null)
    {
        if (callback != null) trackEntry.Ended += OnEnded;

        void OnEnded()
        {
            trackEntry.Ended -= OnEnded;
            callback();
        }
    }

    /// <summary>Clears all tracks and restores the setup pose.</summary>
    public static void SafeRefreshSkeleton(Skeleton skeletonAnimation)
    {
        skeletonAnimation.Clear();
        skeletonAnimation.ResetToSetupPose();
    }

    /// <summary>With <paramref name="overwrite"/>, clears all tracks and restores the setup pose. A skeleton needs nothing else.</summary>
    public static void InitializeSkeletonAnimation(Skeleton? skeleton, bool overwrite)
    {
        if (skeleton != null && overwrite) SafeRefreshSkeleton(skeleton);
    }

    /// <summary>The skin for <see cref="Skeleton.SetSkin"/>; null if the skeleton has none of that name.</summary>
    public static string? FindSkin(string? name, Skeleton skeleton) => name != null && skeleton.Skins.Contains(name) ? name : null;

    /// <summary>Does nothing unless the slot has that attachment.</summary>
    public static void SetAttachment(Skeleton skeletonAnimation, string slotName, string attachmentName) =>
        skeletonAnimation.SetAttachment(slotName, attachmentName);

    /// <summary>A new object that follows a bone. It has a rectangle transform if the skeleton has one.</summary>
    public static SceneObject InstantiateBoneFollower(Skeleton skeleton, string boneName, Transform parent)
    {
        string name = boneName + "Fx";
        var follower = skeleton.Transform is RectTransform ? RectTransform.Make(name, parent).SceneObject : new SceneObject(name, parent);
        follower.AddComponent<Follower>(made => made.Target = skeleton.Bone(boneName));
        return follower;
    }

    /// <summary>For a skeleton on a canvas. Its bones are measured in canvas units already, so the canvas adds no scale.</summary>
    public static Vector3 BoneToWorldPosition(string boneName, Skeleton skeletonGraphic, Canvas canvas) =>
        BoneToWorldPosition(boneName, skeletonGraphic);

    public static Vector3 BoneToWorldPosition(string boneName, Skeleton skeletonAnimation) =>
        BoneToWorldPosition(skeletonAnimation.Bone(boneName), skeletonAnimation.Transform);

    /// <summary>The bone's position in the skeleton's plane; the skeleton's origin for a null bone.</summary>
    public static Vector3 BoneToWorldPosition(Transform? bone, Transform skeletonAnimationTransform) =>
        skeletonAnimationTransform.ToWorld(bone == null ? Vector3.Zero : skeletonAnimationTransform.ToLocal(bone.Position) with { Z = 0 });

    static bool CanPlay(Skeleton skeleton, string animationName)
    {
        if (!string.IsNullOrEmpty(animationName) && skeleton.Has(animationName)) return true;
        CustomDebug.Log(skeleton.Clips == null
            ? $"Skeleton asset {skeleton} corrupted!" : $"No animation {animationName} for asset {skeleton}!");
        return false;
    }
}
