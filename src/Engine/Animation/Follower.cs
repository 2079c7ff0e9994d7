namespace Engine.Animation;

/// <summary>A constraint that copies another transform's world position, without parenting.</summary>
public sealed class Follower : Component
{
    [Authored] public Transform? Target { get; set; }

    /// <summary>Whether the rotation is copied too.</summary>
    [Authored] public bool CopiesRotation { get; set; } = true;

    protected internal override void OnEnabled() => OnLateFrame();

    protected internal override void OnLateFrame()
    {
        if (Target == null) return;
        Transform.Position = Target.Position;
        if (CopiesRotation) Transform.Rotation = Target.Rotation;
    }
}
