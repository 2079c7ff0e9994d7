using Engine;
using Engine.Physics;

namespace Gameplay.Construction;

/// <summary>
/// Solid ground beside a gap. A road begins at the last cell of the left ground's line and ends at the first cell of the
/// right one's.
/// </summary>
public class ConstructionGround : ConstructionItem
{
    [Authored] public List<Cell> MovePoints = [];

    public ConstructionController? Controller { get; private set; }

    /// <summary>The line as cells and as points of the world, since the last <see cref="PrecalculateWorldMovePoints"/>.</summary>
    public List<Cell> InitialWorldGridMovePoints { get; private set; } = [];
    public List<Vector2> InitialWorldMovePoints { get; private set; } = [];

    public void InitSelfForRuntime(ConstructionController? controller)
    {
        Controller = controller;
        controller?.OnNewGround(this);
    }

    public void PrecalculateWorldMovePoints()
    {
        InitialWorldGridMovePoints = LocalToWorldGridPoints(Controller!.Grid, MovePoints);
        InitialWorldMovePoints = LocalToWorldPoints(Controller.Grid, MovePoints);
    }

    public virtual void UpdateSelf(float deltaTime) { }

    public Body? GetRigidbody() => GetComponent<Body>();
}
