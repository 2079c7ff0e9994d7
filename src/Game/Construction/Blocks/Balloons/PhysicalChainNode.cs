namespace Gameplay.Construction;

/// <summary>One point of a string.</summary>
public sealed class PhysicalChainNode(PhysicalChain parentChain, Vector3 position, Vector3 gravity,
    Func<IReadOnlyList<ConstructionBlockBalloon>>? getOtherBalloonsFunction)
{
    Vector3 targetPosition = position;

    public PhysicalChain ParentChain => parentChain;

    public Vector3 Position { get; private set; } = position;

    /// <summary>Towards the anchor, and towards the free end.</summary>
    public PhysicalChainNode? PrevNode { get; private set; }
    public PhysicalChainNode? NextNode { get; private set; }

    public Vector3 Gravity => gravity;

    public float DefaultDistanceToPrevNode { get; private set; }
    public float DefaultDistanceToNextNode { get; private set; }

    /// <summary>Sideways, in every round.</summary>
    public float CurrentWind { get; set; }

    public void SetNeighbourNodes(PhysicalChainNode? prev, PhysicalChainNode? next)
    {
        PrevNode = prev;
        NextNode = next;
        DefaultDistanceToPrevNode = prev == null ? 0 : Vector3.Distance(Position, prev.Position);
        DefaultDistanceToNextNode = next == null ? 0 : Vector3.Distance(Position, next.Position);
    }

    public void SetForcedPosition(Vector3 place) => Position = place;

    /// <summary>Finds the next place; it is taken only when all points have found theirs.</summary>
    public void UpdateSelf()
    {
        var middle = (GetCorrectPointByDistance(PrevNode, DefaultDistanceToPrevNode)
            + GetCorrectPointByDistance(NextNode, DefaultDistanceToNextNode)) * .5f;
        var drift = new Vector3(.0003f * (middle.X - parentChain.SelfPosition().X), 0, .001f * middle.Z);
        targetPosition = middle - drift + gravity;
        targetPosition.X += .35f * drift.Z + CurrentWind;
        CkechDistanceToOtherBalloons();
    }

    public void ApplyPrecalculates() => Position = targetPosition;

    /// <summary>Drawn towards a neighbour: not at all while the link is slack, fully once it is stretched by a third of a unit.</summary>
    public Vector3 GetCorrectPointByDistance(PhysicalChainNode? toNode, float defaultDistance)
    {
        if (toNode == null) return Position;
        var way = toNode.Position - Position;
        float distance = way.Length();
        if (distance <= defaultDistance) return Position;
        float pull = 3 * Math.Clamp(distance - defaultDistance, 0, 1);
        return Vector3.Lerp(Position, Position + way * (defaultDistance / distance), MathF.Min(pull * pull, 1));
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
            var way = targetPosition - end.Position;
            float distance = way.Length(), wanted = end.ParentChain.LastNodeRadius + parentChain.LastNodeRadius;
            if (distance > wanted || distance == 0) continue;
            sum += end.Position + way * (wanted / distance);
            count++;
        }
        if (count > 0) targetPosition = Vector3.Lerp(targetPosition, sum / count, .75f);
    }
}
