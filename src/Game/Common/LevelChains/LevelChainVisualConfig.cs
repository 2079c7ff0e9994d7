using Engine;
using Engine.Rendering;

/// <summary>The theme of a chain line: skies, lobby ground, splash and icon.</summary>
public sealed class LevelChainVisualConfig : ContentAsset
{
    [Authored] public List<Material> skyboxes = [], metagameSkyboxes = [], metagameLobbyBgs = [];
    [Authored] public SceneObject? waterSplash;
    [Authored] public Sprite? icon;

    /// <summary>The effect for a fall into the water.</summary>
    public SceneObject? WaterSplash => waterSplash;
    public Sprite? Icon => icon;

    public static LevelChainVisualConfig? Load(LevelChainConfig.LevelChainLineConfig line) =>
        Env.Instance.Content.GetItem<LevelChainVisualConfig>(line.VisualConfig)?.Load<LevelChainVisualConfig>();

    public Material? GetRandomSkybox() => skyboxes.RandomObject();
    public Material? GetRandomMetagameSkybox() => metagameSkyboxes.RandomObject();
    public Material? GetRandomMetagameLobbyBg() => metagameLobbyBgs.RandomObject();
}
