using Engine;
using Engine.Physics;

namespace Gameplay.Construction;

/// <summary>
/// Solid ground beside a gap. A road begins at the last cell of the left ground's line and ends at the first cell of the
/// right one's.
/// </summary>
public class ConstructionGround : ConstructionItem
{
    /// <summary>The polyline along which riders move, in local cells.</summary>
    [Authored] public List<Cell> MovePoints = [];

    public ConstructionController? Controller { get; private set; }

    /// <summary>The polyline as world cells and as world points, as of the last <see cref="PrecalculateWorldMovePoints"/>.</summary>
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
