namespace Engine.Animation;

/// <summary>Keeps its object where another one is, without hanging below it.</summary>
public sealed class Follower : Component
{
    [Authored] public Transform? Leader { get; set; }

    /// <summary>Turns with it too.</summary>
    [Authored] public bool Turns { get; set; } = true;

    protected internal override void OnEnabled() => OnLateFrame();

    protected internal override void OnLateFrame()
    {
        if (Leader == null) return;
        Transform.Position = Leader.Position;
        if (Turns) Transform.Rotation = Leader.Rotation;
    }
}
