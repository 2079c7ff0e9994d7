namespace Gameplay.Construction;

/// <summary>
/// A cell where two or more blocks of a simulated road are joined. A block's tension grows with its angle to their median.
/// </summary>
public sealed class ConstructionNode(Cell cell, Vector2 worldPosition, List<(ConstructionBlock Block, int Index)> connectedBlocks)
{
    /// <summary>A tension above this counts as 1, which breaks the connection.</summary>
    internal const float BreakingTension = .9999f;

    /// <summary>Bends up to this many degrees cause no tension.</summary>
    const float RelaxedAngle = 2;

    readonly Dictionary<ConstructionBlock, float> tensions = new(connectedBlocks.Count, ReferenceEqualityComparer.Instance);
    readonly TryCatcher tracer = new(null);

    Action<TryCatcher.TryCatcherFollower>? measureTensions;

    public Cell InitialWorldGridPosition => cell;

    public Vector2 InitialWorldPosition => worldPosition;

    /// <summary>Each block, with the index of its connection point at this cell.</summary>
    public List<(ConstructionBlock Block, int Index)> ConnectedBlocks => connectedBlocks;

    /// <summary>The largest tension of the last measurement, not clamped: it exceeds 1 for a bend past the fracture angle.</summary>
    public float Strain { get; private set; }

    /// <summary>Sets the tension of each block here. After an error, the remaining blocks keep their old values.</summary>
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

    /// <summary>The index of a block in <see cref="ConnectedBlocks"/>, or -1.</summary>
    public int GetBlockConnectionIndex(ConstructionBlock block)
    {
        for (int i = 0; i < connectedBlocks.Count; i++)
            if (ReferenceEquals(connectedBlocks[i].Block, block)) return i;
        return -1;
    }

    /// <summary>Disconnects the blocks that are bent too far. If one of them carries the path, the whole node falls apart.</summary>
    /// <param name="newFullyFreeBlocks">Receives the blocks that no node holds any more.</param>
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
        int index = GetBlockConnectionIndex(disconnectionBlock);
        if (index < 0) return;
        bool hasCut = false;
        foreach (var (other, _) in connectedBlocks)
            if (!ReferenceEquals(other, disconnectionBlock)) hasCut |= disconnectionBlock.CutJointsWith(other);
        connectedBlocks.RemoveAt(index);
        if (hasCut) Env.Instance.Sound.BreakWood.Play(disconnectionBlock.Transform.Position);
        disconnectionBlock.OnNodeDisconnected(this);
    }

    void Disconnect(ConstructionBlock block, HashSet<ConstructionBlock> newFullyFreeBlocks)
    {
        MakeBlockFree(block);
        if (block.Stage!.IsBlockFullyFree(block)) newFullyFreeBlocks.Add(block);
    }

    static bool IsOvertensioned((ConstructionBlock Block, int Index) pair) =>
        pair.Block.ConnectionPointTensions[pair.Index] > BreakingTension;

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
