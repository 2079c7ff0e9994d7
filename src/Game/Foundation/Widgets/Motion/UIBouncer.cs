using Engine;
using Foundation;

/// <summary>A bounce animation of the local position and scale.</summary>
public sealed class UIBouncer : UITimedAnimation
{
    [Authored] public UIAnimationSet UIAnimationSet = new();

    Vector3 position, scale;

    protected override float Length => UIAnimationSet.Length;

    /// <summary>Disables the animation and puts the object back into its rest pose.</summary>
    public void Stop()
    {
        Enabled = false;
        Transform.LocalPosition = position;
        Transform.LocalScale = scale;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        position = Transform.LocalPosition;
        scale = enableScaleOverride ? scaleOverride : Transform.LocalScale;
    }

    protected override void Show(float t)
    {
        var pose = UIAnimationSet.Evaluate(t);
        Transform.LocalPosition = position + Vector3.UnitY * pose.MoveY;
        Transform.LocalScale = scale * new Vector3(pose.ScaleX, pose.ScaleY, 1);
    }
}
