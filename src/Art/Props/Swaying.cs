using Engine;

namespace Art;

/// <summary>Oscillates an object's rotation and position around its initial pose.</summary>
public sealed class Swaying : Component
{
    [Authored] public Vector3 Angles, Offset;
    [Authored] public float Seconds = 2;

    /// <summary>The phase offset, as a fraction of a cycle.</summary>
    [Authored] public float Phase;

    /// <summary>Whether it moves to one side only, bouncing off its initial pose like a ball.</summary>
    [Authored] public bool Hops;

    Vector3 restPosition;
    Quaternion restRotation;

    protected override void OnStarted()
    {
        restPosition = Transform.LocalPosition;
        restRotation = Transform.LocalRotation;
    }

    protected override void OnFrame()
    {
        float cycle = (float)((Time.Game / Seconds + Phase) % 1);
        float weight = MathF.Sin(cycle * (Hops ? MathF.PI : MathF.Tau));
        Transform.LocalPosition = restPosition + Offset * weight;
        Transform.LocalRotation = restRotation * Euler.FromAngles(Angles * weight);
    }
}

public static class SwayingExtensions
{
    /// <summary>Makes an object oscillate by angles in degrees and by an offset to either side, both in model space.</summary>
    public static Transform Sways(this Transform it, float seconds, Vector3 angles = default, Vector3 offset = default, float phase = 0,
        bool hops = false) => it.AddComponent<Swaying>(swaying =>
    {
        swaying.Angles = new(-angles.X, -angles.Y, angles.Z);
        swaying.Offset = ModelSpace.Mirrored(offset);
        swaying.Seconds = seconds;
        swaying.Phase = phase;
        swaying.Hops = hops;
    }).Transform;
}
