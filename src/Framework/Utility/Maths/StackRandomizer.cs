/*
 * Draws from the numbers of a fixed range that are missing from a short history, then adds the
 * pick to it.
 */
using Engine;

/// <summary>A random picker of integers that repeats none of its last picks.</summary>
public sealed class StackRandomizer(int start, int count, int stackSize)
{
    /// <summary>
    /// Leaves at least one candidate: with count 3 and stackSize 5 it is 2, so the third pick has
    /// one choice.
    /// </summary>
    readonly int stackSize = Math.Min(stackSize, count - 1);
    readonly List<int> objects = [.. Enumerable.Range(start, count)];
    readonly List<int> stack = [];
    readonly List<int> candidates = [];

    public StackRandomizer(int count, int stackSize) : this(0, count, stackSize) { }

    public int GetRandomIndex()
    {
        candidates.Clear();
        foreach (int value in objects) if (!stack.Contains(value)) candidates.Add(value);
        int picked = candidates[GameRandom.Range(0, candidates.Count)];
        stack.Enqueue(picked);
        if (stack.Count > stackSize) stack.Dequeue();
        return picked;
    }
}
