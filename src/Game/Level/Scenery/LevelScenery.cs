using Art;
using Engine;
using Engine.Rendering;
using Gameplay.Construction;

namespace Gameplay;

/// <summary>Builds the country around a level from its file. The meshes are made when they are first seen.</summary>
static class LevelScenery
{
    const float PillarWidth = .42f;

    public static void Build(SceneObject root, LevelFile level, float waterHeight)
    {
        var country = Country.Of(level.Theme);
        var grounds = level.Grounds.ConvertAll(line => (From: ToPoint(line.Cells[0]), To: ToPoint(line.Cells[^1])));
        var valley = new Valley(grounds, waterHeight, country.Soil);
        float middle = (grounds[0].To.X + grounds[^1].From.X) / 2;
        var land = Land.Make(root.Transform, new(), country.Mood, middle, valley, level.Scenery).Transform;

        var bolts = level.Stages.SelectMany(stage => stage.Fixed).SelectMany(entry => entry.Blocks)
            .Where(block => block.Kind.Type == ConstructionBlock.TypeOfBlock.FixedConnection)
            .Select(block => ToPoint(block.At)).Distinct().ToList();
        land.Show("Supports", mesh =>
        {
            foreach (var bolt in bolts) Support(mesh, bolt, grounds, waterHeight, country.Soil);
        }, Looks.Scenery, Looks.SceneryOrder, still: true);
    }

    static Vector2 ToPoint(Cell cell) => new(cell.X, cell.Y);

    /// <summary>What a bolt is fixed to, unless that is a cliff: a rock in the river, or a mast behind the road.</summary>
    static void Support(MeshBuilder mesh, Vector2 bolt, List<(Vector2 From, Vector2 To)> grounds, float waterHeight, Soil soil)
    {
        int next = grounds.FindIndex(ground => bolt.X <= ground.To.X);
        var (from, to) = grounds[next];
        if (bolt.X >= from.X)
        {
            float line = from.Y + (to.Y - from.Y) * (bolt.X - from.X) / (to.X - from.X);
            if (bolt.Y > line) Mast(mesh, bolt, line);
            return;
        }
        float road = MathF.Min(from.Y, grounds[next - 1].To.Y);
        if (bolt.Y <= road) Rock(mesh, bolt, waterHeight, soil);
        else Mast(mesh, bolt, waterHeight);
    }

    static void Rock(MeshBuilder mesh, Vector2 bolt, float waterHeight, Soil soil)
    {
        const int corners = 9;
        var shore = new List<Vector2>();
        for (int i = 0; i <= corners; i++)
        {
            float turn = MathF.Tau * i / corners, wide = PillarWidth * (1 + .12f * Noise.At(i % corners, (int)bolt.X));
            shore.Add(new(MathF.Cos(turn) * wide, -Play.Middle + MathF.Sin(turn) * wide));
        }
        float top = bolt.Y - .16f;
        mesh.At = Matrix4x4.CreateTranslation(bolt.X, top, 0);
        Cliff.Wall(mesh, shore, turned: false, waterHeight - top, (int)bolt.X + 3, soil);
        mesh.Paint(soil.GrassLight);
        for (int i = 0; i < corners; i++)
        {
            Vector2 from = shore[i], to = shore[i + 1];
            mesh.Triangle(new(0, .01f, -Play.Middle), new(to.X, .01f, to.Y), new(from.X, .01f, from.Y));
        }
        mesh.At = Matrix4x4.Identity;
    }

    static void Mast(MeshBuilder mesh, Vector2 bolt, float foot)
    {
        const float behind = -Play.Depth - .22f;
        mesh.Paint(Palette.WoodDark).Beam(new(bolt.X, foot - .2f, behind), new(bolt.X, bolt.Y + .3f, behind), .2f, .2f, .05f);
        mesh.Paint(Palette.Wood).Beam(new(bolt.X, bolt.Y, behind - .15f), new(bolt.X, bolt.Y, -.05f), .15f, .15f, .04f);
    }
}
