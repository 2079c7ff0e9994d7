using Art;
using Engine;
using Engine.Rendering;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>Builder of a level's template from its file.</summary>
public static class LevelTemplate
{
    /// <summary>World units behind a gap at which a ride ends, still in view. The move to the next stage covers the rest.</summary>
    public const float Arrival = .8f;

    public static void Build(SceneObject root, LevelFile level)
    {
        root.AddComponent<CommonLevelAsset>(asset =>
        {
            asset.Info = new() { AssetID = root.Name, DisplayedName = level.Name };
            if (level.Sky is { } sky) asset.SkyboxMaterial = Skybox.MaterialOf(LightingOf(sky), $"{sky}");
            if (level.Splash is { } splash) asset.ForcedWaterSplash = Assets.Load<SceneObject>(EffectOf(splash));
        });
        var grounds = BuildConstruction(root, level);
        var lastStop = new Vector2(level.Stops[^1], HeightAt(level.Grounds[^1].Cells, level.Stops[^1]));
        FinalSceneTemplate.Build(root, grounds[^1], lastStop, level.Ending);
        LevelScenery.Build(root, level);
    }

    /// <summary>Builds only the grounds and the stages: all that decides whether a bridge holds.</summary>
    /// <returns>The grounds, from left to right.</returns>
    public static List<ConstructionGround> BuildConstruction(SceneObject root, LevelFile level)
    {
        var grid = root.AddComponent<ConstructionGrid>();
        root.AddComponent<ConstructionController>(controller => controller.Grid = grid);
        var grounds = level.Grounds.Select((line, i) => AddGround(root, i, line.Cells)).ToList();
        for (int i = 0; i < level.Stages.Count; i++)
        {
            var stage = AddStage(root, i, level.Stages[i]);
            stage.GroundLeft = grounds[i];
            stage.GroundRight = grounds[i + 1];
            stage.StartPointX = level.Stops[i];
            stage.TargetPointX = level.Stops[i + 1];
            if (i < level.Stages.Count - 1) stage.TargetPointX = MathF.Min(stage.TargetPointX, level.Grounds[i + 1].Cells[0].X + Arrival);
        }
        return grounds;
    }

    /// <summary>Instantiates a block on its cell.</summary>
    public static ConstructionBlock Place(PlacedBlock block, Transform stage) =>
        EngineObject.Instantiate(TemplateOf(block.Kind), stage, prepare: copy =>
    {
        copy.Name = copy.ID;
        copy.Transform.LocalPosition = new(block.At.X, block.At.Y, 0);
    });

    static LightingPreset LightingOf(LevelSky sky) => sky switch
    {
        LevelSky.Clouds => LightingPresets.Clouds,
        LevelSky.Golden => LightingPresets.Golden,
        _ => LightingPresets.Dusk,
    };

    static string EffectOf(LevelSplash splash) => splash == LevelSplash.Cloud ? ActorEffects.CloudSplash : ActorEffects.WaterSplash;

    static float HeightAt(IReadOnlyList<Cell> line, float x) =>
        ConstructionUtils.GetMovingPathY(line[0].X, line[0].Y, line[^1].X, line[^1].Y, x, checkRange: false)!.Value;

    static ConstructionGround AddGround(SceneObject root, int index, IReadOnlyList<Cell> line)
    {
        var node = new SceneObject($"Ground {index + 1}", root.Transform) { Layer = ConstructionLayers.Ground };
        return node.AddComponent<ConstructionGround>(ground => ground.MovePoints = [.. line]);
    }

    static ConstructionStage AddStage(SceneObject root, int index, StageFile file)
    {
        var stage = new SceneObject($"Stage {index + 1}", root.Transform).AddComponent<ConstructionStage>();
        stage.CameraPosition = new(file.Camera.X, file.Camera.Y);
        stage.CameraHeight = file.Camera.Height;
        stage.IngameGridMin = file.Build!.Cells[0];
        stage.IngameGridMax = file.Build.Cells[1];
        stage.AvailableBlocks = [.. file.Palette.Select(entry =>
            new AvailableBlocksInfo { Block = TemplateOf(BlockKind.Find(entry.Key)!), Count = entry.Value })];
        stage.shouldIgnoreAnnouncerShowing = file.SkipsCheer;
        stage.shouldIgnoreABTestForHideBlocksPanel = file.KeepsPalette;
        file.Strength.ApplyTo(stage);
        foreach (var block in file.Fixed.SelectMany(entry => entry.Blocks)) Place(block, stage.Transform).UserCanMove = false;
        foreach (var block in file.Loose.SelectMany(entry => entry.Blocks)) Place(block, stage.Transform);
        foreach (var position in file.Keys) AddKey(stage.SceneObject, position);
        if (file.Hint != null) stage.Tutorial = HintTemplate.Make(stage.Transform, file);
        return stage;
    }

    static ConstructionBlock TemplateOf(BlockKind kind) => Assets.Load<ConstructionBlock>(kind.AssetPath)!;

    static void AddKey(SceneObject stage, Vector2 position)
    {
        var template = Assets.Load<SceneObject>(KeyTemplate.Path)!;
        EngineObject.Instantiate(template, stage.Transform, prepare: key =>
        {
            key.Name = "Key";
            key.Transform.LocalPosition = new(position, 0);
        });
    }
}
