using System.Collections;
using Engine;

namespace UaMenu.V2;

/// <summary>An example component that makes its object jump about the world's origin, so that a trail has something to show.</summary>
public sealed class TrailMover : Component
{
    /// <summary>Seconds between two jumps.</summary>
    [Authored] public float delay = .8f;
    [Authored] public float radius = 1.2f;

    protected override void OnStarted() => StartRoutine(Move());

    IEnumerator Move()
    {
        while (true)
        {
            Transform.Position = (GameRandom.InsideSphere() * radius).SetZ(0);
            yield return Wait.Seconds(delay);
        }
    }
}
