using Engine;
using Engine.Rendering;

/// <summary>The looks that a line of levels shares.</summary>
public sealed class LevelChainVisualConfig : ContentAsset
{
    [Authored] public List<Material> skyboxes = [], metagameSkyboxes = [], metagameLobbyBgs = [];
    [Authored] public SceneObject? waterSplash;
    [Authored] public Sprite? icon;

    /// <summary>Plays in its levels; blank for what plays everywhere.</summary>
    [Authored] public string music = "";

    /// <summary>Shown where the hero falls into the water.</summary>
    public SceneObject? WaterSplash => waterSplash;
    public Sprite? Icon => icon;

    public static LevelChainVisualConfig? Load(LevelChainConfig.LevelChainLineConfig line) =>
        Env.Instance.Content.GetItem<LevelChainVisualConfig>(line.VisualConfig)?.Load<LevelChainVisualConfig>();

    public Material? GetRandomSkybox() => skyboxes.RandomObject();
    public Material? GetRandomMetagameSkybox() => metagameSkyboxes.RandomObject();
    public Material? GetRandomMetagameLobbyBg() => metagameLobbyBgs.RandomObject();
}
