using Engine;

namespace Showcases;

/// <summary>Swings around its place.</summary>
sealed class Rocking : Component
{
    [Authored] public float Angle, Seconds = 2;

    protected override void OnFrame() => Transform.LocalAngles = new(0, 0, Angle * MathF.Sin((float)Time.Game * MathF.Tau / Seconds));
}
