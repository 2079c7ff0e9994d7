using Engine;
using Foundation;

/// <summary>Hops and stretches.</summary>
public sealed class UIBouncer : UITimedAnimation
{
    [Authored] public bool enableScaleOverride;

    /// <summary>Its size in place of the one that it has at first.</summary>
    [Authored] public Vector3 scaleOverride;
    [Authored] public UIAnimationSet UIAnimationSet = new();

    Vector3 position, scale;

    protected override float Length => UIAnimationSet.Length;

    protected override void OnCreated()
    {
        base.OnCreated();
        position = Transform.LocalPosition;
        scale = enableScaleOverride ? scaleOverride : Transform.LocalScale;
    }

    protected override void Show(float t)
    {
        var (moveY, scaleX, scaleY) = UIAnimationSet.Evaluate(t);
        Transform.LocalPosition = position + Vector3.UnitY * moveY;
        Transform.LocalScale = scale * new Vector3(scaleX, scaleY, 1);
    }
}
