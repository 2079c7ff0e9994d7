namespace Gameplay.Construction;

/// <summary>One node of a <see cref="PhysicalChain"/>. Only the last one is given the other balloons to keep clear of.</summary>
public sealed class PhysicalChainNode(PhysicalChain parentChain, Vector3 position, Vector3 gravity,
    Func<IReadOnlyList<ConstructionBlockBalloon>>? getOtherBalloonsFunction)
{
    /// <summary>The shares of its distance that an iteration moves a node back over the anchor, and towards z = 0.</summary>
    const float SidewaysReturn = .0003f, DepthReturn = .001f;

    /// <summary>The share of the depth correction that is added to x, so that the string leans.</summary>
    const float DepthToSideways = .35f;

    /// <summary>A link pulls fully once it is overstretched by the inverse of this, in units.</summary>
    const float LinkStiffness = 3;

    /// <summary>The share of its overlap with other balloons that an iteration removes.</summary>
    const float SeparationShare = .75f;

    Vector3 targetPosition = position;

    public PhysicalChain ParentChain => parentChain;

    public Vector3 Position { get; private set; } = position;

    /// <summary>The neighbours towards the anchor and towards the free end; null at the ends.</summary>
    public PhysicalChainNode? PrevNode { get; private set; }
    public PhysicalChainNode? NextNode { get; private set; }

    public Vector3 Gravity => gravity;

    public float DefaultDistanceToPrevNode { get; private set; }
    public float DefaultDistanceToNextNode { get; private set; }

    /// <summary>The displacement along x in every iteration.</summary>
    public float CurrentWind { get; set; }

    public void SetNeighbourNodes(PhysicalChainNode? prev, PhysicalChainNode? next)
    {
        PrevNode = prev;
        NextNode = next;
        DefaultDistanceToPrevNode = prev == null ? 0 : Vector3.Distance(Position, prev.Position);
        DefaultDistanceToNextNode = next == null ? 0 : Vector3.Distance(Position, next.Position);
    }

    public void SetForcedPosition(Vector3 value) => Position = value;

    /// <summary>Computes the next position, which <see cref="ApplyPrecalculates"/> commits once all nodes have theirs.</summary>
    public void UpdateSelf()
    {
        var middle = (GetCorrectPointByDistance(PrevNode, DefaultDistanceToPrevNode)
            + GetCorrectPointByDistance(NextNode, DefaultDistanceToNextNode)) * .5f;
        var drift = new Vector3(SidewaysReturn * (middle.X - parentChain.SelfPosition().X), 0, DepthReturn * middle.Z);
        targetPosition = middle - drift + gravity;
        targetPosition.X += DepthToSideways * drift.Z + CurrentWind;
        CkechDistanceToOtherBalloons();
    }

    public void ApplyPrecalculates() => Position = targetPosition;

    /// <summary>The position to which the link to a neighbour pulls this node; its own while the link is slack.</summary>
    public Vector3 GetCorrectPointByDistance(PhysicalChainNode? toNode, float defaultDistance)
    {
        if (toNode == null) return Position;
        var offset = toNode.Position - Position;
        float distance = offset.Length();
        if (distance <= defaultDistance) return Position;
        float pull = LinkStiffness * Math.Clamp(distance - defaultDistance, 0, 1);
        return Vector3.Lerp(Position, Position + offset * (defaultDistance / distance), MathF.Min(pull * pull, 1));
    }

    /// <summary>Keeps the free end out of other balloons.</summary>
    public void CkechDistanceToOtherBalloons()
    {
        if (getOtherBalloonsFunction == null) return;
        var sum = Vector3.Zero;
        int count = 0;
        var others = getOtherBalloonsFunction();
        for (int i = 0; i < others.Count; i++)
        {
            if (others[i].GetChain()?.GetLastNode() is not { } end) continue;
            var offset = targetPosition - end.Position;
            float distance = offset.Length(), wanted = end.ParentChain.LastNodeRadius + parentChain.LastNodeRadius;
            if (distance > wanted || distance == 0) continue;
            sum += end.Position + offset * (wanted / distance);
            count++;
        }
        if (count > 0) targetPosition = Vector3.Lerp(targetPosition, sum / count, SeparationShare);
    }
}
