namespace Gameplay.Construction;

/// <summary>
/// A cell where two or more blocks of a physical road meet. The more a block bends away from the others, the tenser it is.
/// </summary>
public sealed class ConstructionNode(Cell cell, Vector2 worldPosition, List<(ConstructionBlock Block, int Index)> connectedBlocks)
{
    /// <summary>Bends up to this many degrees are no strain.</summary>
    const float RelaxedAngle = 2;

    readonly Dictionary<ConstructionBlock, float> tensions = new(connectedBlocks.Count, ReferenceEqualityComparer.Instance);
    readonly TryCatcher tracer = new(null);

    Action<TryCatcher.TryCatcherFollower>? measureTensions;

    public Cell InitialWorldGridPosition => cell;

    public Vector2 InitialWorldPosition => worldPosition;

    /// <summary>Each block with the number of its connection point here.</summary>
    public List<(ConstructionBlock Block, int Index)> ConnectedBlocks => connectedBlocks;

    /// <summary>Largest bend here when it was last looked at, as a share of what breaks it; above 1 if it is beyond that.</summary>
    public float Strain { get; private set; }

    /// <summary>Gives each block its tension here. After an error, those that weren't reached keep the one that they have.</summary>
    public void RecalculateTension()
    {
        Strain = 0;
        if (connectedBlocks.Count == 0) return;
        var current = GetCurrentTensions();
        foreach (var (block, index) in connectedBlocks)
            if (current.TryGetValue(block, out float tension)) block.SetTension(index, tension);
    }

    /// <summary>
    /// The tension of each block here, from 0 to 1. An error is logged and leaves the rest of the blocks out. This runs in every
    /// physics step, so the next call fills the same dictionary anew.
    /// </summary>
    public IReadOnlyDictionary<ConstructionBlock, float> GetCurrentTensions()
    {
        tensions.Clear();
        tracer.Init(null, measureTensions ??= MeasureTensions);
        return tensions;
    }

    /// <summary>The block's connection point here, or -1.</summary>
    public int GetBlockConnectionIndex(ConstructionBlock block)
    {
        foreach (var (connected, index) in connectedBlocks) if (ReferenceEquals(connected, block)) return index;
        return -1;
    }

    /// <summary>
    /// Frees what has been bent too far. If that is part of the road itself, the whole node falls apart.
    /// </summary>
    /// <param name="newFullyFreeBlocks">Takes in the blocks that hold nowhere any more.</param>
    public void DisconnectOvertensionedBlocks(HashSet<ConstructionBlock> newFullyFreeBlocks, ref bool pathBroken)
    {
        foreach (var pair in connectedBlocks)
        {
            if (!IsOvertensioned(pair) || !pair.Block.PartOfPath) continue;
            pathBroken = true;
            DisconnectWholeNode(newFullyFreeBlocks);
            return;
        }
        for (int i = 0; i < connectedBlocks.Count; i++)
            if (IsOvertensioned(connectedBlocks[i])) Disconnect(connectedBlocks[i--].Block, newFullyFreeBlocks);
    }

    public void DisconnectWholeNode(HashSet<ConstructionBlock> newFullyFreeBlocks)
    {
        while (connectedBlocks.Count > 0) Disconnect(connectedBlocks[0].Block, newFullyFreeBlocks);
    }

    /// <summary>Cuts the joints between this block and the others here.</summary>
    public void MakeBlockFree(ConstructionBlock disconnectionBlock)
    {
        bool someCut = false;
        foreach (var (other, _) in connectedBlocks)
            if (!ReferenceEquals(other, disconnectionBlock)) someCut |= disconnectionBlock.CutJointsWith(other);
        connectedBlocks.RemoveAt(connectedBlocks.FindIndex(pair => ReferenceEquals(pair.Block, disconnectionBlock)));
        if (someCut) Env.Instance.Sound.BreakWood.Play(disconnectionBlock.Transform.Position);
        disconnectionBlock.OnNodeDisconnected(this);
    }

    void Disconnect(ConstructionBlock block, HashSet<ConstructionBlock> newFullyFreeBlocks)
    {
        MakeBlockFree(block);
        if (block.Stage!.IsBlockFullyFree(block)) newFullyFreeBlocks.Add(block);
    }

    static bool IsOvertensioned((ConstructionBlock Block, int Index) pair) => pair.Block.ConnectionPointTensions[pair.Index] > .9999f;

    void MeasureTensions(TryCatcher.TryCatcherFollower follower)
    {
        follower.Set(0);
        float range = Env.Instance.Overrides.ConnectionFractureAngle - RelaxedAngle;

        follower.Set(1);
        Span<float> angles = stackalloc float[connectedBlocks.Count];
        for (int i = 0; i < angles.Length; i++) angles[i] = connectedBlocks[i].Block.AngleInNode;

        follower.Set(2);
        Span<float> sorted = stackalloc float[angles.Length];
        angles.CopyTo(sorted);
        sorted.Sort();

        follower.Set(3);
        float median = sorted.IsEmpty ? 0 : (sorted[(sorted.Length - 1) / 2] + sorted[sorted.Length / 2]) / 2;

        follower.Set(4);
        tensions.EnsureCapacity(angles.Length);

        follower.Set(5);
        for (int i = 0; i < angles.Length; i++)
        {
            float bend = MathF.Max(0, (MathF.Abs(angles[i] - median) - RelaxedAngle) / range);
            Strain = MathF.Max(Strain, bend);
            tensions.Add(connectedBlocks[i].Block, MathF.Min(bend, 1));
        }
        follower.Set(6);
    }
}
