using Engine;

namespace Modules.UiKit;

/// <summary>The end of a tween to animate towards; None counts as Target.</summary>
public enum AnimationTargetValueType { None = 0, Target = 1, Start = 2 }

/// <summary>An animation between two end values.</summary>
public interface IAnimationTween
{
    Tween Animate(AnimationTargetValueType animationTargetValueType);

    /// <summary>Sets the end value at once.</summary>
    void ForceSetTargetValue(AnimationTargetValueType animationTargetValueType);

    /// <summary>Called when its tween was killed before completing.</summary>
    void OnStopped() { }
}
