using Engine;
using Engine.Physics;

namespace Gameplay.Construction;

/// <summary>A stage while its road is physical, and what it takes.</summary>
public sealed partial class ConstructionStage
{
    readonly Dictionary<object, PersistentForce> pressures = [];
    readonly HashSet<ConstructionBlock> newFullyFreeBlocks = [];
    List<ConstructionNode> connectionNodes = [];

    /// <summary>
    /// Factors on the damping of the joints, on the weight of whoever rides, on the pulse of steps, and on the joints'
    /// springs and play.
    /// </summary>
    [Authored] public float PhysicsDamperCoeff = 1, PhysicsMassCoeff = 1, PhysicsStepWeightCoeff = 1, PhysicsSpringCoeff = 1;

    /// <summary>The cells where the road's blocks hold on to each other.</summary>
    public IReadOnlyList<ConstructionNode> ConnectionNodes => connectionNodes;

    /// <summary>The worst strain so far: below 1 unless someone fell.</summary>
    public float MaxTension { get; private set; }

    /// <summary>3 while the road holds, 0 after a fall.</summary>
    public int Quality { get; private set; } = 3;

    bool IsPhysical => connectionNodes.Count > 0;

    /// <summary>Ties the blocks together and leaves them to the physics.</summary>
    public void InitPhysics()
    {
        foreach (var block in blocks)
        {
            block.UpdateMass();
            block.ResetConnectedNodesInfo();
        }
        for (int i = 0; i < blocks.Count; i++)
            for (int j = i + 1; j < blocks.Count; j++) TieTogether(blocks[i], blocks[j]);
        CalculateNodes();
        foreach (var block in blocks) block.EnablePhysics();
        if (!Controller!.IsBonusLevel) foreach (var block in FindAnchoredBlocks()) block.OnAnchored();
        Pile?.StartSpawn();
    }

    /// <summary>Everything stays where it is from now on, also what has come off.</summary>
    public void StopSimulation()
    {
        connectionNodes.Clear();
        foreach (var load in pressures.Values) load.Remove();
        foreach (var block in GetComponentsInChildren<ConstructionBlock>())
        {
            if (Restorer!.IsCachedBlock(block)) continue;
            block.DisablePhysics();
            block.RemoveAllJoints();
        }
        LastMovedBlockType = ConstructionBlock.TypeOfBlock.Road;
    }

    /// <summary>
    /// Presses with a rider's weight on the block below. It stays until the same one presses elsewhere, so that the load
    /// never depends on how often he says so.
    /// </summary>
    /// <param name="amplitude">0 for a smooth ride, up to 1 for a footfall.</param>
    /// <param name="presser">Whoever presses.</param>
    public void MakePressureByWeight(in ConstructionPathPointInfo pressingPoint, float amplitude, object presser)
    {
        if (!pressures.TryGetValue(presser, out var load)) pressures[presser] = load = new();
        if ((pressingPoint.ConstructionItem as ConstructionBlock)?.GetRigidbody() is not { } body)
        {
            load.Remove();
            return;
        }
        float force = PhysicsMassCoeff * ((amplitude * 25 + 50) * Env.Instance.Overrides.CharacterMass * .2f);
        load.Press(body, new(0, -force, 0), new(pressingPoint.WorldPosition, 0));
    }

    /// <summary>Rebuilds the list of cells where two or more blocks meet.</summary>
    public void CalculateNodes()
    {
        connectionNodes = [];
        var cells = new Dictionary<Cell, List<(ConstructionBlock, int)>>();
        foreach (var block in blocks)
            for (int i = 0; i < block.InitialWorldGridConnectionPoints.Count; i++)
            {
                var cell = block.InitialWorldGridConnectionPoints[i];
                if (!cells.TryGetValue(cell, out var meeting)) cells[cell] = meeting = [];
                meeting.Add((block, i));
            }
        foreach (var (cell, meeting) in cells)
        {
            if (meeting.Count < 2) continue;
            var node = new ConstructionNode(cell, Controller!.Grid.GridToWorld(cell), meeting);
            connectionNodes.Add(node);
            foreach (var (block, _) in meeting) block.OnNodeConnected(node);
        }
    }

    /// <summary>After each physics step of a ride: finds the strain of every connection, and breaks what can't take it.</summary>
    public void CheckTension()
    {
        foreach (var node in connectionNodes) node.RecalculateTension();
        bool hasFallen = MaxTension > .9999f;
        foreach (var block in blocks)
        {
            MaxTension = MathF.Max(MaxTension, block.GetMaxTension());
            block.UpdateStarsForThisBlock(3);
        }
        if (!hasFallen) MaxTension = MathF.Min(MaxTension, .95f);
        Quality = 3;

        bool pathBroken = PathBroken, hasTorn = false;
        foreach (var node in connectionNodes)
        {
            int before = node.ConnectedBlocks.Count;
            node.DisconnectOvertensionedBlocks(newFullyFreeBlocks, ref pathBroken);
            hasTorn |= node.ConnectedBlocks.Count < before;
        }
        PathBroken = pathBroken;
        if (hasTorn) LetFallenLand();
        foreach (var block in newFullyFreeBlocks)
        {
            blocks.Remove(block);
            block.OnFreed();
        }
        newFullyFreeBlocks.Clear();
        // A broken road has nothing left to warn about.
        if (PathBroken) foreach (var block in blocks) block.ResetTensions();
    }

    /// <summary>Whether the block holds on to nothing any more.</summary>
    public bool IsBlockFullyFree(ConstructionBlock block)
    {
        foreach (var node in connectionNodes) if (node.GetBlockConnectionIndex(block) >= 0) return false;
        return true;
    }

    public void ResetMaxTension() => (MaxTension, Quality) = (0, 3);

    public void OnCharacterFalling()
    {
        MaxTension = 1;
        Quality = 0;
        EnableUnmovableColliders();
    }

    /// <summary>Lets the ground stop what hangs on nothing fixed any more, and everything once the road has snapped.</summary>
    void LetFallenLand()
    {
        var held = PathBroken ? [] : FindAnchoredBlocks();
        foreach (var block in blocks)
        {
            if (held.Contains(block) || block.StaysPut) continue;
            if (block.ConnectedNodes.Any(static node => node.ConnectedBlocks.Exists(static pair => pair.Block.StaysPut))) block.HangStill();
            else block.MeetGround();
        }
    }

    /// <summary>The blocks that stay put, and all that are joined to them over any number of nodes.</summary>
    HashSet<ConstructionBlock> FindAnchoredBlocks()
    {
        var anchored = blocks.Where(static block => block.StaysPut).ToHashSet();
        int count;
        do
        {
            count = anchored.Count;
            foreach (var node in connectionNodes)
                if (node.ConnectedBlocks.Exists(pair => anchored.Contains(pair.Block)))
                    anchored.UnionWith(node.ConnectedBlocks.Select(pair => pair.Block));
        }
        while (anchored.Count > count);
        return anchored;
    }

    void ShowTension()
    {
        foreach (var block in blocks) block.UpdateVisualTensions();
    }

    static void TieTogether(ConstructionBlock one, ConstructionBlock other)
    {
        if (one is ConstructionPortalRoad || other is ConstructionPortalRoad) return;
        if (one.HasConnectionAt(other.GetConnectionsOnGrid(), out var own, out var others)) one.CreateJoint(own, others, other);
    }
}
