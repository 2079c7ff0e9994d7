using Engine;
using Engine.Physics;

namespace Gameplay.Construction;

/// <summary>Turns a level file into the objects of a level.</summary>
public static class LevelTemplate
{
    const float GroundHeight = 12, GroundDepth = 4;

    // Below every area to build in; whatever falls goes through it.
    const float WaterTop = -4, WaterHeight = 6;

    /// <summary>The ride ends so far behind a gap, where the picture still shows the rider; he goes on to the next gap later.</summary>
    public const float Arrival = .8f;

    public static void Build(SceneObject root, LevelFile level)
    {
        root.AddComponent<CommonLevelAsset>(asset => asset.Info = new() { AssetID = root.Name, DisplayedName = level.Name });
        var grounds = BuildConstruction(root, level);
        FinalSceneTemplate.Build(root, grounds[^1], new(level.Stops[^1], HeightAt(level.Grounds[^1].Cells, level.Stops[^1])));
        LevelScenery.Build(root, level, WaterTop);
        AddWater(root, level.Grounds[0].Cells[0].X, level.Grounds[^1].Cells[^1].X);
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

    /// <summary>A copy of a block's template on its cell.</summary>
    public static ConstructionBlock Place(PlacedBlock block, Transform stage) =>
        EngineObject.Instantiate(TemplateOf(block.Kind), stage, prepare: copy =>
    {
        copy.Name = copy.ID;
        copy.Transform.LocalPosition = new(block.At.X, block.At.Y, 0);
    });

    static float HeightAt(IReadOnlyList<Cell> line, float x) =>
        ConstructionUtils.GetMovingPathY(line[0].X, line[0].Y, line[^1].X, line[^1].Y, x, checkRange: false)!.Value;

    static ConstructionGround AddGround(SceneObject root, int index, IReadOnlyList<Cell> line)
    {
        var thing = new SceneObject($"Ground {index + 1}", root.Transform) { Layer = ConstructionLayers.Ground };
        Vector2 from = new(line[0].X, line[0].Y), way = new Vector2(line[^1].X, line[^1].Y) - from;
        var shape = new SceneObject("Shape", thing.Transform) { Layer = ConstructionLayers.Ground };
        shape.Transform.LocalPosition = new(from, 0);
        shape.Transform.LocalAngles = new(0, 0, ConstructionUtils.AngleToHorinzont(way));
        shape.AddComponent<BoxCollider>(box =>
        {
            box.Size = new(way.Length(), GroundHeight, GroundDepth);
            box.Center = new(way.Length() / 2, -GroundHeight / 2, 0);
        });
        return thing.AddComponent<ConstructionGround>(ground => ground.MovePoints = [.. line]);
    }

    static ConstructionStage AddStage(SceneObject root, int index, StageFile file)
    {
        var thing = new SceneObject($"Stage {index + 1}", root.Transform);
        var stage = thing.AddComponent<ConstructionStage>();
        stage.CameraPosition = new(file.Camera.X, file.Camera.Y);
        stage.CameraHeight = file.Camera.Height;
        stage.IngameGridMin = file.Build!.Cells[0];
        stage.IngameGridMax = file.Build.Cells[1];
        stage.AvailableBlocks = [.. file.Palette.Select(entry =>
            new AvailableBlocksInfo { Block = TemplateOf(BlockKind.Find(entry.Key)!), Count = entry.Value })];
        file.Strength.ApplyTo(stage);
        foreach (var block in file.Fixed.SelectMany(entry => entry.Blocks)) Place(block, thing.Transform).UserCanMove = false;
        foreach (var block in file.Loose.SelectMany(entry => entry.Blocks)) Place(block, thing.Transform);
        foreach (var place in file.Keys) AddKey(thing, place);
        if (file.Hint != null) stage.Tutorial = HintTemplate.Make(thing.Transform, file);
        return stage;
    }

    static ConstructionBlock TemplateOf(BlockKind kind) => Assets.Load<ConstructionBlock>(kind.AssetPath)!;

    static void AddKey(SceneObject stage, Vector2 place)
    {
        var template = Assets.Load<SceneObject>(KeyTemplate.Path)!;
        EngineObject.Instantiate(template, stage.Transform, prepare: key =>
        {
            key.Name = "Key";
            key.Transform.LocalPosition = new(place, 0);
        });
    }

    static void AddWater(SceneObject root, float from, float to)
    {
        var water = new SceneObject("Water", root.Transform) { Tag = "Water", Layer = Layers.IgnoreRaycast };
        water.Transform.LocalPosition = new((from + to) / 2, WaterTop - WaterHeight / 2, 0);
        water.AddComponent<BoxCollider>(box =>
        {
            box.Size = new(to - from, WaterHeight, GroundDepth);
            box.IsTrigger = true;
        });
    }
}
