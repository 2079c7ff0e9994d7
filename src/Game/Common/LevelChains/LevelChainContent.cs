using Art;
using Engine;
using Engine.Rendering;
using Engine.Sound;
using Gameplay.Character;

namespace Gameplay;

/// <summary>The looks of the lines of levels, and whether the tables fit the levels that there are.</summary>
sealed class LevelChainContent : ContentModule
{
    public override void Register()
    {
        Add("tutorial", "meadow", Palette.Horizon, Palette.Grass);
        Add("canyon", "canyon", Palette.GoldDark, Palette.Sand, "CanyonMusic");
        Add("clouds", "clouds", Palette.FarBlue, Palette.Cream, "CloudsMusic", ActorEffects.CloudSplash);
        Add("harbour", "harbour", Palette.Water, Palette.FarGreen, "HarbourMusic");

        static void Add(string line, string land, Color sky, Color ground, string music = "", string splash = ActorEffects.WaterSplash) =>
            Assets.Register($"chains/chain_{line}", root => root.AddComponent<LevelChainVisualConfig>(looks =>
            {
                looks.music = music;
                looks.icon = Assets.Load<Sprite>($"icons/chain-{land}");
                looks.waterSplash = Assets.Load<SceneObject>(splash);
                looks.skyboxes = [Skybox.MaterialOf(LandTheme.Of(land).Lighting, land)];
                // The evenings at home take on a little of the land's colours.
                looks.metagameSkyboxes = [Skybox.MaterialOf(LightingPresets.Evening(sky), $"Evening, {land}")];
                looks.metagameLobbyBgs = [new(Materials.Scenery) { Color = Palette.Mix(Color.White, ground, .12f) }];
            }));
    }

    public override void Check(ContentReport report)
    {
        var config = GlobalConfig.LoadSelf();
        var items = new ContentManager(config.ContentLibraryPath);
        var document = config.DSDocuments![LevelChainConfig.DocumentName]!;
        foreach (string group in document["sequence"]!.Header!.ValueByIndex.Skip(1))
        {
            var chains = new LevelChainConfig(document, group);
            chains.CheckConfigs(out _);
            foreach (var line in chains.Lines)
            {
                var looks = items.GetItem<LevelChainVisualConfig>(line.VisualConfig)?.Load<LevelChainVisualConfig>();
                if (looks == null) Report($"The line \"{line.ChainLineID}\" has no look \"{line.VisualConfig}\".");
                else if (looks.music != "" && SoundContent.Bank.Find(looks.music) == null) Report($"There is no music \"{looks.music}\".");
                foreach (var level in line.Levels.Where(level => items.GetItem(level.LevelAsset) == null))
                    Report($"The line \"{line.ChainLineID}\" has no level \"{level.LevelAsset}\".");
            }
        }

        void Report(string problem) => report.Add(document.Name, problem);
    }
}
