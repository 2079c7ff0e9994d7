/*
 * Keeps 5,000 looped tweens going and reports the median of 600 frames.
 */
using Engine;

namespace Bench;

/// <summary>A frame in which 5,000 tweens run.</summary>
sealed class Tweens : Benchmark
{
    const int Count = 5000;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        // Durations run from 1 to 5.999 seconds, so the tweens don't all turn back in the same
        // frame.
        for (int i = 0; i < Count; i++)
            new SceneObject("thing").Transform.LocalMoveTo(Vector3.One, 1 + i * .001f).Looped(kind: LoopKind.Yoyo);
        yield return new("tweens", Median(600, () => world.Advance(1 / 60f)), .45, "ms");
    }
}
