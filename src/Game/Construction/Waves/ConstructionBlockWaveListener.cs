using Engine;

namespace Gameplay.Construction;

/// <summary>A decor object that is pushed and tilted by the waves of its stage.</summary>
public sealed class ConstructionBlockWaveListener : Component
{
    /// <summary>Two points of the object; it tilts where they are pushed differently.</summary>
    [Authored] public Transform? listeningPointA, listeningPointB;

    Vector3 defaultLocalPosition;
    Quaternion defaultLocalRotation;
    ConstructionBlockWaveSource? wavesSource;

    protected override void OnStarted()
    {
        defaultLocalPosition = Transform.LocalPosition;
        defaultLocalRotation = Transform.LocalRotation;
        wavesSource = GetComponentInParent<ConstructionStage>()?.WaveSource;
    }

    protected override void OnFrame()
    {
        if (wavesSource == null || listeningPointA == null || listeningPointB == null) return;
        Vector3 a = listeningPointA.Position, b = listeningPointB.Position;
        Vector3 pushA = wavesSource.GetWavesResult(a), pushB = wavesSource.GetWavesResult(b);
        if (pushA == default && pushB == default && Transform.LocalPosition == defaultLocalPosition) return;
        float tilt = MathF.IEEERemainder(AngleOf(b + pushB - a - pushA) - AngleOf(b - a), 360);
        Transform.LocalPosition = defaultLocalPosition + Transform.DirectionToLocal((pushA + pushB) / 2);
        Transform.LocalRotation = defaultLocalRotation * Euler.FromAngles(0, 0, tilt / 2);
    }

    static float AngleOf(Vector3 direction) => ConstructionUtils.AngleToHorinzont(direction.AsVector2());
}
