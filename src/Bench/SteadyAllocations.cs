/*
 * Counts the bytes allocated per frame once a mixed scene has run for a while. The index decides
 * what an object does: the first 200 are moved by tweens, the next 100 are bodies, and the other
 * 1,700 turn by a Spinner.
 */
using Engine;
using Engine.Physics;

namespace Bench;

/// <summary>What a running scene takes from memory in each frame: 2,000 objects, 200 tweens and 100 bodies.</summary>
sealed class SteadyAllocations : Benchmark
{
    const int Objects = 2000, Turning = 200, Bodies = 100, Frames = 600;

    sealed class Spinner : Component
    {
        protected internal override void OnFrame() => Transform.LocalRotation *= Euler.FromAngles(0, 90 * Time.Delta, 0);
    }

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        for (int i = 0; i < Objects; i++)
        {
            var thing = new SceneObject("thing");
            // A grid of 20 by 10 by 10 with a spacing of 1.5: object 225 stands at (7.5, 2.5,
            // 1.5).
            thing.Transform.Position = new(i % 20 * 1.5f, 1 + i / 200 * 1.5f, i / 20 % 10 * 1.5f);
            if (i < Turning) thing.Transform.MoveTo(thing.Transform.Position + Vector3.UnitY, 1).Looped(kind: LoopKind.Yoyo);
            else if (i < Turning + Bodies)
            {
                thing.AddComponent<BoxCollider>();
                thing.AddComponent<Body>();
            }
            else thing.AddComponent<Spinner>();
        }
        new SceneObject("floor").AddComponent<BoxCollider>(box => box.Size = new(100, 1, 100));
        // Ten seconds let first uses and growing buffers pass before the count begins.
        world.Run(10);
        // Counts the whole process, so allocations on other threads are included.
        long before = GC.GetTotalAllocatedBytes(precise: true);
        for (int i = 0; i < Frames; i++) world.Advance(1 / 60f);
        yield return new("steady-allocations", (double)(GC.GetTotalAllocatedBytes(precise: true) - before) / Frames, 0, "bytes");
    }
}
