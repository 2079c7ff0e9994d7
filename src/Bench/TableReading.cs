using Engine;

namespace Bench;

/// <summary>Reads all designers' tables from their files, as the start of the game does.</summary>
sealed class TableReading : Benchmark
{
    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        var files = GlobalConfig.LoadSelf().CompiledDSConfigs!;
        yield return new("tables", Median(50, () => _ = new DSDocuments(files), prepare: () =>
        {
            foreach (string file in files) Assets.Unload(file);
        }), .35, "ms");
    }
}
