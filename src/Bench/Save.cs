/*
 * Times a round of setting 2,000 integers, flushing them and advancing the world by no time, with
 * the save in a temporary folder.
 */
using Engine;

namespace Bench;

/// <summary>What the main thread spends on saving 2,000 changed values; the writing itself goes on beside it.</summary>
sealed class Save : Benchmark
{
    const int Keys = 2000;

    public override IEnumerable<Figure> Run()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        using (var world = new World())
        {
            Preferences.SaveFolder = folder;
            string[] keys = [.. Enumerable.Range(0, Keys).Select(i => $"key {i}")];
            int round = 0;
            yield return new("save", Median(50, () =>
            {
                foreach (string key in keys) Preferences.SetInt(key, round);
                Preferences.Flush();
                world.Advance(0);
            }, prepare: () =>
            {
                // A new number each round, so that every key really changes.
                round++;
                // Leaves the background writing some time before the next round is timed.
                Thread.Sleep(20);
            }), .5, "ms");
        }
        // Comes after the world is disposed, which worked with this folder.
        Directory.Delete(folder, recursive: true);
    }
}
