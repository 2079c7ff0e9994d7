using Engine;

namespace Gameplay.Construction;

/// <summary>
/// The string of a balloon: a rope of nodes from the anchor on the block to the free end, simulated by position relaxation.
/// It is only visual; the block computes the lift.
/// </summary>
public sealed class PhysicalChain : Component
{
    /// <summary>Physics steps for one pass over the string.</summary>
    const int PHYSICS_UPDATES_DELAY = 2;

    /// <summary>Random offsets keep the nodes from lining up exactly, where the relaxation could not move them sideways.</summary>
    const float EndJitter = .001f, TangleStep = .005f;

    /// <summary>The string hangs in front of the road, or behind whoever rides there.</summary>
    static readonly Vector3 inFront = new(0, 0, -1.05f), behind = new(0, 0, .3f);

    [Authored] public int PhysicalIterations = 10;

    /// <summary>Two at least: the balloon sits on the last but one.</summary>
    [Authored] public int NodesCount = 10;

    /// <summary>How much longer or shorter a new string may be, as a share.</summary>
    [Authored] public float PerNodeOffsetRandomAmp;
    [Authored] public Vector3 PerNodeOffset = Vector3.UnitY;
    [Authored] public Vector3 LastNodeOffset = Vector3.UnitY;

    /// <summary>Keeps the ends of neighbouring strings apart.</summary>
    [Authored] public float LastNodeRadius;

    /// <summary>The displacement of each node in every iteration; the last node has its own.</summary>
    [Authored] public Vector3 Gravity = -Vector3.UnitY;
    [Authored] public Vector3 LastNodeGravity = -Vector3.UnitY;

    [Authored] public Transform? Balloon, Knot;
    [Authored] public Vector3 BalloonsViewOffset, LineViewOffset;

    readonly List<PhysicalChainNode> nodes = [];
    int physicsUpdatesCounter;

    /// <summary>Whether it hangs behind the rider, whose face the balloon would hide.</summary>
    public bool IsBehindRider { get; set; }

    /// <summary>Creates the nodes. Their initial distances become the rest lengths.</summary>
    public void Init()
    {
        nodes.Clear();
        float stretch = GameRandom.Range(-1f, 1f) * PerNodeOffsetRandomAmp + 1;
        var anchor = SelfPosition();
        for (int i = 0; i < NodesCount; i++)
        {
            bool isLast = i == NodesCount - 1;
            var position = anchor + PerNodeOffset * stretch * (isLast ? i - 1 : i);
            if (isLast) position += LastNodeOffset * stretch + RandomDirection() * EndJitter;
            nodes.Add(new(this, position, isLast ? LastNodeGravity : Gravity, isLast ? OtherBalloons : null));
        }
        for (int i = 0; i < nodes.Count; i++)
            nodes[i].SetNeighbourNodes(i > 0 ? nodes[i - 1] : null, i < nodes.Count - 1 ? nodes[i + 1] : null);
    }

    /// <summary>Collapses the string onto its anchor, from where it unfolds by itself.</summary>
    public void ResetAllNodesToZero()
    {
        var position = SelfPosition();
        foreach (var node in nodes)
        {
            node.SetForcedPosition(position);
            position += RandomDirection() * TangleStep;
        }
    }

    /// <summary>Moves every node by an offset.</summary>
    public void Translate(Vector3 offset)
    {
        foreach (var node in nodes) node.SetForcedPosition(node.Position + offset);
    }

    /// <summary>The anchor, in world space. Behind the rider it is seen at the same place as in front of the road.</summary>
    public Vector3 SelfPosition() => IsBehindRider
        ? ConstructionUtils.CompensateCameraTilt(Transform.Position + behind + LineViewOffset) - LineViewOffset
        : ConstructionUtils.CompensateCameraTilt(Transform.Position) + inFront;

    public void AttachBalloon(Transform transform) => Balloon = transform;

    public void AttachKnot(Transform transform) => Knot = transform;

    public Transform? GetAttachedBalloon() => Balloon;

    /// <summary>Writes the points of the drawn line, from the anchor on. The array needs <see cref="NodesCount"/> entries.</summary>
    public void GetNodePositions(Vector3[] positions)
    {
        for (int i = 0; i < nodes.Count; i++) positions[i] = nodes[i].Position + LineViewOffset;
    }

    /// <summary>Null before <see cref="Init"/>.</summary>
    public PhysicalChainNode? GetLastNode() => nodes.Count > 0 ? nodes[^1] : null;

    public Vector3 GetLastNodePosition() => nodes[^1].Position;

    public int GetNodesCount() => NodesCount;

    protected override void OnPhysicsStep()
    {
        if (nodes.Count == 0 || ++physicsUpdatesCounter < PHYSICS_UPDATES_DELAY) return;
        physicsUpdatesCounter = 0;
        var anchor = SelfPosition();
        for (int i = 0; i < PhysicalIterations; i++)
        {
            nodes[0].SetForcedPosition(anchor);
            foreach (var node in nodes) node.UpdateSelf();
            foreach (var node in nodes) node.ApplyPrecalculates();
        }
        nodes[0].SetForcedPosition(anchor);
    }

    protected override void OnFrame()
    {
        if (nodes.Count < 2) return;
        if (Balloon != null)
        {
            var position = nodes[^2].Position;
            var end = GetLastNodePosition();
            Balloon.SetPose(position + BalloonsViewOffset, Euler.Look(position - end));
        }
        if (Knot != null) Knot.Position = nodes[0].Position + BalloonsViewOffset;
        nodes[0].SetForcedPosition(SelfPosition());
    }

    IReadOnlyList<ConstructionBlockBalloon> OtherBalloons() => GetComponent<ConstructionBlockBalloon>()?.GetOtherBalloons() ?? [];

    static Vector3 RandomDirection() => Vector3.Normalize(GameRandom.InsideSphere() + new Vector3(0, 1e-6f, 0));
}
