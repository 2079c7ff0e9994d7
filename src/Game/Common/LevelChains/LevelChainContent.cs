/*
 * Registers one visual theme for each of four chain lines, and checks the designer tables against
 * the content library. A theme is a template with a LevelChainVisualConfig, whose icon, splash and
 * materials are filled in when the template is built. At run time LevelChainVisualConfig.Load
 * finds a theme through the name in the line's visualconfig column.
 */
using Art;
using Engine;
using Engine.Rendering;
using Gameplay.Character;

namespace Gameplay;

/// <summary>The visual configs of the chain lines, and the check that each line names one.</summary>
sealed class LevelChainContent : ContentModule
{
    public override void Register()
    {
        Add("tutorial", "meadow", Palette.Horizon, Palette.Grass);
        Add("canyon", "canyon", Palette.GoldDark, Palette.Sand);
        Add("clouds", "clouds", Palette.FarBlue, Palette.Cream, ActorEffects.CloudSplash);
        Add("harbour", "harbour", Palette.Water, Palette.FarGreen);

        // The line gives the asset id and the land gives the icon and the lighting, so the two may
        // differ, as for the tutorial in the meadow. A land without a splash of its own gets the
        // water splash.
        static void Add(string line, string land, Color sky, Color ground, string splash = ActorEffects.WaterSplash) =>
            Assets.Register($"chains/chain_{line}", root => root.AddComponent<LevelChainVisualConfig>(visuals =>
            {
                visuals.icon = Assets.Load<Sprite>($"icons/chain-{land}");
                visuals.waterSplash = Assets.Load<SceneObject>(splash);
                visuals.skyboxes = [Skybox.MaterialOf(LandTheme.Of(land).Lighting, land)];
                // The lobby's evening sky and ground are tinted with the land's colours.
                visuals.metagameSkyboxes = [Skybox.MaterialOf(LightingPresets.Evening(sky), $"Evening, {land}")];
                visuals.metagameLobbyBgs = [new(Materials.Scenery) { Color = Palette.Mix(Color.White, ground, .12f) }];
            }));
    }

    public override void Check(ContentReport report)
    {
        var config = GlobalConfig.LoadSelf();
        var items = new ContentManager(config.ContentLibraryPath);
        var document = config.DSDocuments![LevelChainConfig.DocumentName]!;
        // The first column holds the part of the sequence, and each further one is a group.
        // Passing the group as the forced one makes the config follow that column, whatever the
        // player's group is.
        foreach (string group in document["sequence"]!.Header!.ValueByIndex.Skip(1))
        {
            var chains = new LevelChainConfig(document, group);
            // Called for its log entries about unknown line ids; the result isn't needed here.
            chains.CheckConfigs(out _);
            foreach (var line in chains.Lines)
                if (items.GetItem<LevelChainVisualConfig>(line.VisualConfig)?.Load<LevelChainVisualConfig>() == null)
                    report.Add(document.Name, $"The line \"{line.ChainLineID}\" has no visual config \"{line.VisualConfig}\".");
        }
    }
}
