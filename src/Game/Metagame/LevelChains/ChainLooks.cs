using Engine;

/// <summary>The looks of the lines of levels.</summary>
sealed class ChainLooks : ContentModule
{
    public override void Register()
    {
        foreach (string line in new[] { "tutorial", "canyon", "clouds", "harbour" })
            Assets.Register($"Chains/chain_{line}", root => root.AddComponent<LevelChainVisualConfig>());
    }
}
