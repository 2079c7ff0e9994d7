using Art;
using Engine;
using Engine.Physics;
using Gameplay.Construction;

namespace Gameplay;

/// <summary>Builder of a level's landscape, with the colliders of ground, spikes and water.</summary>
static class LevelScenery
{
    /// <summary>The water trigger, which lies below every build area.</summary>
    const float WaterTop = -4, WaterHeight = 6;

    const float ColliderDepth = 4, RidgeThickness = 2;

    /// <summary>A far bank without a bolt begins this much later, so that the road's end is seen to hang in the air.</summary>
    const float LooseLandingSetback = .38f;

    /// <summary>Ornament offsets from a bank's edge: in front of the road on the near bank, behind it on the far one.</summary>
    static readonly Vector3 nearOrnament = new(-.42f, 0, -.3f), farOrnament = new(.5f, 0, 1.15f);

    /// <param name="root">The level's template, with its grounds and stages built.</param>
    public static void Build(SceneObject root, LevelFile level)
    {
        var site = SiteOf(level);
        var theme = LandTheme.Of(level.Theme);
        var land = theme.Landscape(site);
        land.Show(root.Transform);
        foreach (var (ground, line) in root.GetComponentsInChildren<ConstructionGround>(includeInactive: true).Zip(site.Grounds))
            AddSolid(ground.Transform, "Shape", line.From, line.To, theme.GroundThickness);
        foreach (var ridge in site.SpikeBeds.Select(bed => site.RidgeOf(bed.From, bed.To)))
            foreach (var (from, to) in ridge.Zip(ridge.Skip(1)))
                AddSolid(root.Transform, "Spikes", from, to, RidgeThickness).Tag = "Spike";
        AddWater(root, site.Grounds[0].From.X, site.Grounds[^1].To.X);
        foreach (var (i, stage) in root.GetComponentsInChildren<ConstructionStage>(includeInactive: true).Index())
        {
            AddOrnament(stage, land, new Vector3(site.Grounds[i].To, 0) + nearOrnament, level.Scenery + 2 * i);
            AddOrnament(stage, land, new Vector3(site.Grounds[i + 1].From, 0) + farOrnament, level.Scenery + 2 * i + 1);
        }
    }

    static LevelSite SiteOf(LevelFile level)
    {
        var given = level.Stages.SelectMany(stage => stage.Fixed).SelectMany(entry => entry.Blocks).ToList();
        var grounds = level.Grounds.ConvertAll(line => new GroundLine(ToPoint(line.Cells[0]), ToPoint(line.Cells[^1])));
        var looseLandings = new List<Vector2>();
        for (int i = 1; i < grounds.Count; i++)
        {
            if (given.Exists(block => block.Kind.IsAnchor && block.Touches(level.Grounds[i].Cells[0]))) continue;
            float edge = grounds[i].From.X + LooseLandingSetback;
            grounds[i] = grounds[i] with { From = new(edge, grounds[i].HeightAt(edge)) };
            looseLandings.Add(grounds[i].From);
        }
        var bolts = given.Where(block => block.Kind.Type == ConstructionBlock.TypeOfBlock.FixedConnection).Select(bolt => ToPoint(bolt.At));
        var site = new LevelSite(grounds, [.. bolts.Distinct()], WaterTop, level.Scenery) { LooseLandings = looseLandings };
        return site with { SpikeBeds = [.. site.Gaps.Where((_, i) => level.Stages[i].Spikes)] };
    }

    /// <summary>Adds a box collider on the ground layer, with its top along a line.</summary>
    static SceneObject AddSolid(Transform parent, string name, Vector2 from, Vector2 to, float thickness)
    {
        var solid = new SceneObject(name, parent) { Layer = ConstructionLayers.Ground };
        solid.Transform.LocalPosition = new(from, 0);
        solid.Transform.LocalAngles = new(0, 0, ConstructionUtils.AngleToHorinzont(to - from));
        solid.AddComponent<BoxCollider>(box =>
        {
            box.Size = new(Vector2.Distance(from, to), thickness, ColliderDepth);
            box.Center = new(box.Size.X / 2, -thickness / 2, 0);
        });
        return solid;
    }

    static void AddWater(SceneObject root, float from, float to)
    {
        var water = new SceneObject("Water", root.Transform) { Tag = "Water", Layer = Layers.IgnoreRaycast };
        water.Transform.LocalPosition = new((from + to) / 2, WaterTop - WaterHeight / 2, 0);
        water.AddComponent<BoxCollider>(box =>
        {
            box.Size = new(to - from, WaterHeight, ColliderDepth);
            box.IsTrigger = true;
        });
    }

    /// <summary>Adds an ornament to a stage, whose waves it samples at its base and its tip.</summary>
    static void AddOrnament(ConstructionStage stage, Landscape land, Vector3 position, int seed)
    {
        var ornament = stage.Transform.Show("Ornament", mesh => land.Ornament(mesh, seed), Materials.Unshadowed, Materials.DriftOrder,
            shadow: false);
        ornament.IsCulled = true;
        ornament.Transform.LocalPosition = position;
        var tip = new SceneObject("Tip", ornament.Transform).Transform;
        tip.LocalPosition = new(0, .5f, 0);
        ornament.AddComponent<ConstructionBlockWaveListener>(listener =>
        {
            listener.listeningPointA = ornament.Transform;
            listener.listeningPointB = tip;
        });
        if (land.OrnamentsFloat) ornament.AddComponent<UnrotatableTransform>();
    }

    static Vector2 ToPoint(Cell cell) => new(cell.X, cell.Y);
}
