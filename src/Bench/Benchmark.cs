using System.Diagnostics;
using Engine.Hosting;

namespace Bench;

/// <summary>What was measured, and what it must not exceed.</summary>
readonly record struct Figure(string Name, double Measured, double Limit, string Unit);

/// <summary>Measures one thing. To add a figure, write one small class here: it is found by itself.</summary>
abstract class Benchmark
{
    /// <summary>One for all who draw: what outlives a world, like the letters, lies on the graphics card for this window only.</summary>
    protected static GameWindow Window => field ??= new("Bench", new() { Size = (720, 1280) });

    public abstract IEnumerable<Figure> Run();

    /// <summary>Runs without counting, for long enough that the JIT has optimized the hot code.</summary>
    public virtual void WarmUp()
    {
        var clock = Stopwatch.StartNew();
        while (clock.Elapsed.TotalSeconds < 1) _ = Run().ToList();
    }

    /// <summary>Milliseconds that some work takes: the middle of many times, after a tenth as many that don't count.</summary>
    protected static double Median(int times, Action work, Action? prepare = null)
    {
        double[] taken = new double[times];
        for (int i = -times / 10; i < times; i++)
        {
            prepare?.Invoke();
            double time = TimeOf(work);
            if (i >= 0) taken[i] = time;
        }
        Array.Sort(taken);
        return taken[times / 2];
    }

    protected static double TimeOf(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>What one call takes from memory; half of all calls take no more.</summary>
    protected static long MedianBytes(int calls, Action call)
    {
        long[] bytes = new long[calls];
        for (int i = 0; i < calls; i++) bytes[i] = BytesOf(call);
        Array.Sort(bytes);
        return bytes[calls / 2];
    }

    protected static long BytesOf(Action call)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        call();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
