namespace Engine.Animation;

/// <summary>
/// A component that receives the poses of the animator on its object. Without one, the animator moves child objects by path.
/// </summary>
public interface IPosable
{
    /// <summary>Whether it has procedural motion (breathing, swinging), and so needs a pose every frame.</summary>
    bool HasProceduralMotion { get; }

    /// <param name="pose">The blended pose. It may be modified, as it is recomputed each time.</param>
    /// <param name="seconds">The time since the previous pose.</param>
    void ApplyPose(Pose pose, float seconds);
}
