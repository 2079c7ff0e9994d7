using Engine.Physics;

namespace Gameplay.Construction;

/// <summary>The physics of a stage during a ride: the joints and nodes between its blocks, the loads on them, and what breaks.</summary>
/// <param name="blocks">The stage's own list. Blocks that break free are removed from it.</param>
sealed class RoadSimulation(ConstructionStage stage, List<ConstructionBlock> blocks)
{
    /// <summary>A rider's force, for each unit of his mass, is (base + amplitude * footfall) * scale.</summary>
    const float BasePressure = 50, FootfallPressure = 25, PressureScale = .2f;

    /// <summary>The cap of <see cref="MaxTension"/> during a ride; 1 is reserved for a fall.</summary>
    const float MaxRideTension = .95f;

    readonly List<ConstructionNode> nodes = [];
    readonly Dictionary<object, PersistentForce> loads = [];
    readonly HashSet<ConstructionBlock> freedBlocks = [];

    public IReadOnlyList<ConstructionNode> Nodes => nodes;

    public float MaxTension { get; private set; }

    public int Quality { get; private set; } = BlockTension.MaxStars;

    public void Start()
    {
        // Only now, since a cart that a restart has replaced presses once more after the stop.
        foreach (var load in loads.Values) load.Remove();
        loads.Clear();
        foreach (var block in blocks)
        {
            block.UpdateMass();
            block.ResetConnectedNodesInfo();
        }
        JoinAll();
        stage.CalculateNodes();
        foreach (var block in blocks) block.EnablePhysics();
        if (stage.Controller!.IsBonusLevel) return;
        foreach (var block in FindAnchoredBlocks()) block.DampAsAnchored();
    }

    public void Stop()
    {
        nodes.Clear();
        foreach (var block in stage.Restorer!.GetOriginalStageBlocks())
        {
            block.DisablePhysics();
            block.RemoveAllJoints();
        }
    }

    /// <summary>Moves the load of one presser to a point of the road; on a ground it presses nothing.</summary>
    public void Press(object presser, in ConstructionPathPointInfo point, float amplitude)
    {
        if (!loads.TryGetValue(presser, out var load)) loads.Add(presser, load = new());
        if ((point.ConstructionItem as ConstructionBlock)?.GetRigidbody() is not { } body)
        {
            load.Remove();
            return;
        }
        float weight = (amplitude * FootfallPressure + BasePressure) * Env.Instance.Overrides.CharacterMass * PressureScale;
        load.Apply(body, new(0, -stage.PhysicsMassCoeff * weight, 0), new(point.WorldPosition, 0));
    }

    /// <summary>Makes a node of every cell where two or more blocks connect.</summary>
    public void CalculateNodes()
    {
        nodes.Clear();
        var blocksByCell = new Dictionary<Cell, List<(ConstructionBlock, int)>>();
        foreach (var block in blocks)
            foreach (var cell in block.InitialWorldGridConnectionPoints.Distinct())
            {
                if (!blocksByCell.TryGetValue(cell, out var pairs)) blocksByCell.Add(cell, pairs = []);
                pairs.Add((block, block.HasConnectionPointAtWorldGrid(cell)));
            }
        foreach (var (cell, pairs) in blocksByCell)
        {
            if (pairs.Count < 2) continue;
            var node = new ConstructionNode(cell, stage.Controller!.Grid.GridToWorld(cell), pairs);
            nodes.Add(node);
            foreach (var (block, _) in pairs) block.OnNodeConnected(node);
        }
    }

    public void MeasureTension()
    {
        foreach (var node in nodes) node.RecalculateTension();
        bool hasFallen = MaxTension > ConstructionNode.BreakingTension;
        foreach (var block in blocks)
        {
            MaxTension = MathF.Max(MaxTension, block.GetMaxTension());
            block.UpdateStarsForThisBlock(BlockTension.MaxStars);
        }
        if (!hasFallen) MaxTension = MathF.Min(MaxTension, MaxRideTension);
        Quality = BlockTension.MaxStars;
    }

    /// <summary>Disconnects the blocks whose tension is at its maximum, and drops those that no node holds any more.</summary>
    /// <returns>Whether the path is broken afterwards.</returns>
    public bool BreakOverstrained(bool isPathBroken)
    {
        bool hasTorn = false;
        foreach (var node in nodes)
        {
            int before = node.ConnectedBlocks.Count;
            node.DisconnectOvertensionedBlocks(freedBlocks, ref isPathBroken);
            hasTorn |= node.ConnectedBlocks.Count < before;
        }
        if (hasTorn) ReleaseDebris(isPathBroken);
        foreach (var block in freedBlocks)
        {
            blocks.Remove(block);
            block.BecomeDebris();
            block.ResetVisualTensions();
        }
        freedBlocks.Clear();
        // A broken road has nothing left to warn about.
        if (isPathBroken)
            foreach (var block in blocks) block.ResetTensions();
        return isPathBroken;
    }

    /// <summary>Updates the blocks' materials. Once a frame is enough, however many physics steps that has.</summary>
    public void ShowTension()
    {
        if (nodes.Count == 0) return;
        foreach (var block in blocks) block.UpdateVisualTensions();
    }

    /// <summary>Whether any node holds a block.</summary>
    public bool Holds(ConstructionBlock block)
    {
        foreach (var node in nodes)
            if (node.GetBlockConnectionIndex(block) >= 0) return true;
        return false;
    }

    public void ResetGrade()
    {
        MaxTension = 0;
        Quality = BlockTension.MaxStars;
    }

    public void GradeAsFallen()
    {
        MaxTension = 1;
        Quality = 0;
    }

    /// <summary>
    /// Joins every two blocks that touch. The solver takes joints in the order of their creation, which changes how far they give,
    /// so that order follows from where the blocks are: the same bridge always bends the same, however it was built.
    /// </summary>
    void JoinAll()
    {
        var sorted = blocks.OrderBy(static block => block.Transform.Position.X).ThenBy(static block => block.Transform.Position.Y)
            .ThenBy(static block => block.ID, StringComparer.Ordinal).ToList();
        for (int i = 0; i < sorted.Count; i++)
            for (int j = i + 1; j < sorted.Count; j++) JoinIfTouching(sorted[i], sorted[j]);
    }

    static void JoinIfTouching(ConstructionBlock one, ConstructionBlock other)
    {
        if (one is ConstructionPortalRoad || other is ConstructionPortalRoad) return;
        if (one.HasConnectionAt(other.GetConnectionsOnGrid(), out var ownCell, out var otherCell))
            one.CreateJoint(ownCell, otherCell, other);
    }

    /// <summary>Lets the ground stop the blocks that are no longer anchored, and all of them once the road has snapped.</summary>
    void ReleaseDebris(bool isPathBroken)
    {
        var standing = isPathBroken ? [] : FindAnchoredBlocks();
        foreach (var block in blocks)
        {
            if (standing.Contains(block) || block.IsKinematic) continue;
            bool isOnBolt = block.ConnectedNodes.Any(static node => node.ConnectedBlocks.Exists(static pair => pair.Block.IsKinematic));
            if (isOnBolt) block.DampAsDangling();
            else block.BecomeDebris();
        }
    }

    /// <summary>The kinematic blocks, and all that are joined to them over any number of nodes.</summary>
    HashSet<ConstructionBlock> FindAnchoredBlocks()
    {
        var anchored = blocks.Where(static block => block.IsKinematic).ToHashSet();
        int count;
        do
        {
            count = anchored.Count;
            foreach (var node in nodes)
                if (node.ConnectedBlocks.Exists(pair => anchored.Contains(pair.Block)))
                    anchored.UnionWith(node.ConnectedBlocks.Select(pair => pair.Block));
        }
        while (anchored.Count > count);
        return anchored;
    }
}
