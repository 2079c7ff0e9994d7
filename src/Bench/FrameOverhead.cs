/*
 * Compares what the engine spends on calling many components with a loop over plain objects whose
 * method does the same work. The cost of an empty world is measured first and taken off, so the
 * ratio covers only the added objects.
 */
using Engine;

namespace Bench;

/// <summary>The frame calls of 5,000 objects, against a plain loop over as many virtual calls.</summary>
sealed class FrameOverhead : Benchmark
{
    const int Objects = 5000, Rounds = 2000;

    abstract class Plain
    {
        public abstract void Call();
    }

    sealed class PlainCounter : Plain
    {
        int count;

        public override void Call() => count++;
    }

    sealed class Counter : Component
    {
        int count;

        protected internal override void OnFrame() => count++;
    }

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        // Must run before the counters are added, or their cost would be subtracted as well.
        double idle = Median(Rounds, Frame);
        var plain = new Plain[Objects];
        for (int i = 0; i < Objects; i++)
        {
            plain[i] = new PlainCounter();
            new SceneObject("counter").AddComponent<Counter>();
        }
        // Side by side, as the machine's speed changes.
        double[] ratios = new double[Rounds];
        // If idle is .01 ms, a frame .05 ms and the loop .02 ms, the ratio is (.05 - .01) / .02 =
        // 2.
        for (int i = 0; i < Rounds; i++) ratios[i] = (TimeOf(Frame) - idle) / TimeOf(Loop);
        Array.Sort(ratios);
        yield return new("frame-overhead", ratios[Rounds / 2], 4, "times");

        void Frame() => world.Advance(0);

        void Loop()
        {
            foreach (var one in plain) one.Call();
        }
    }
}
