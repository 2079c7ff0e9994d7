using Engine;

namespace Gameplay.Construction;

/// <summary>What a stage does for its gates, balloons and weights.</summary>
public sealed partial class ConstructionStage
{
    /// <summary>Joins every two gates by hidden roads, one for each direction.</summary>
    public void CreatePortalRoads()
    {
        var portals = blocks.OfType<ConstructionBlockPortal>().ToList();
        foreach (var from in portals)
            foreach (var to in portals)
            {
                if (ReferenceEquals(from, to)) continue;
                new SceneObject("PortalRoad", Transform).AddComponent<ConstructionPortalRoad>().Init(this, from, to);
            }
    }

    /// <summary>Where balloons and weights can be tied on: at the ends of the road's blocks, but not at gates.</summary>
    public HashSet<Cell> GetAllPointsForBalloon() =>
        [.. blocks.SelectMany(block => block.InitialWorldGridConnectionPoints).Where(IsBalloonPoint)];

    public bool IsValidePointForBalloon(Vector3 worldPosition) => IsBalloonPoint(Controller!.Grid.WorldToGrid(worldPosition));

    bool IsBalloonPoint(Cell cell)
    {
        bool isEnd = false;
        foreach (var block in blocks)
        {
            if (block.HangsLoose || block.InitialWorldGridConnectionPoints is not [var first, ..] cells) continue;
            if (first != cell && cells[^1] != cell) continue;
            if (block.BlockType is ConstructionBlock.TypeOfBlock.Portal or ConstructionBlock.TypeOfBlock.StaticConnection) return false;
            isEnd = true;
        }
        return isEnd;
    }
}
