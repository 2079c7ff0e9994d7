using System.Diagnostics;
using Engine;
using Engine.Interface;

namespace Bench;

/// <summary>A full heads-up display on which nothing changes: what a frame costs on the processor, without the drawing library.</summary>
static class InterfaceFrame
{
    public static (double Milliseconds, double Bytes) Measure()
    {
        using var world = new World();
        var canvas = Showcases.Hud.Add();
        const int frames = 500, rounds = 9;
        Play(frames);
        var times = new double[rounds];
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int round = 0; round < rounds; round++)
        {
            long start = Stopwatch.GetTimestamp();
            Play(frames);
            times[round] = Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames;
        }
        double bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)(frames * rounds);
        Array.Sort(times);
        return (times[rounds / 2], bytes);

        void Play(int count)
        {
            for (int i = 0; i < count; i++)
            {
                world.Advance(1 / 60f);
                canvas.Refresh();
            }
        }
    }
}
