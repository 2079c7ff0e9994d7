namespace Engine.Animation;

/// <summary>A constraint that copies another transform's world position, without parenting.</summary>
public sealed class Follower : Component
{
    [Authored] public Transform? Leader { get; set; }

    /// <summary>Whether the rotation is copied too.</summary>
    [Authored] public bool Turns { get; set; } = true;

    protected internal override void OnEnabled() => OnLateFrame();

    protected internal override void OnLateFrame()
    {
        if (Leader == null) return;
        Transform.Position = Leader.Position;
        if (Turns) Transform.Rotation = Leader.Rotation;
    }
}
