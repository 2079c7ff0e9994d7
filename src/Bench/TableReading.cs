using System.Diagnostics;
using Engine;

namespace Bench;

/// <summary>Reads all designers' tables from their files, as the start of the game does.</summary>
static class TableReading
{
    const int Rounds = 50;

    /// <summary>In milliseconds, for the middle one of many runs.</summary>
    public static double Measure()
    {
        using var world = new World();
        var files = GlobalConfig.LoadSelf().CompiledDSConfigs!;
        double[] times = new double[Rounds];
        for (int i = 0; i < Rounds; i++)
        {
            foreach (string file in files) Assets.Unload(file);
            long start = Stopwatch.GetTimestamp();
            _ = new DSDocuments(files);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[Rounds / 2];
    }
}
