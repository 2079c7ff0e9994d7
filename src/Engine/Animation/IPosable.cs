namespace Engine.Animation;

/// <summary>A component that takes the poses of the animator on the same object. Without one, the objects below it are moved.</summary>
public interface IPosable
{
    /// <summary>It moves by itself (breathes, swings), so it wants a pose in every frame.</summary>
    bool IsAlive { get; }

    /// <param name="pose">May be changed; it is mixed anew each time.</param>
    /// <param name="seconds">Since the last one.</param>
    void Take(Pose pose, float seconds);
}
