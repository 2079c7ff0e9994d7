using Art;
using Engine;
using Gameplay.Construction;

namespace Gameplay;

/// <summary>Builds the country around a level from its file. The meshes are made when they are first seen.</summary>
static class LevelScenery
{
    public static void Build(SceneObject root, LevelFile level, float waterHeight)
    {
        var grounds = level.Grounds.ConvertAll(line => new GroundLine(ToPoint(line.Cells[0]), ToPoint(line.Cells[^1])));
        var bolts = level.Stages.SelectMany(stage => stage.Fixed).SelectMany(entry => entry.Blocks)
            .Where(block => block.Kind.Type == ConstructionBlock.TypeOfBlock.FixedConnection)
            .Select(block => ToPoint(block.At)).Distinct().ToList();
        Country.Of(level.Theme).Landscape(new(grounds, bolts, waterHeight, level.Scenery)).Show(root.Transform);
    }

    static Vector2 ToPoint(Cell cell) => new(cell.X, cell.Y);
}
