using Engine;

namespace Modules.UiKit;

/// <summary>The end that something is taken to.</summary>
public enum AnimationTargetValueType { None = 0, Target = 1, Start = 2 }

/// <summary>Something that moves between two ends.</summary>
public interface IAnimationTween
{
    Tween Animate(AnimationTargetValueType animationTargetValueType);

    /// <summary>Takes it there at once.</summary>
    void ForceSetTargetValue(AnimationTargetValueType animationTargetValueType);

    /// <summary>Told when its tween was ended on the way.</summary>
    void OnStopped() { }
}
