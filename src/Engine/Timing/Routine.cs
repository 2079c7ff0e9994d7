using System.Collections;

namespace Engine;

/// <summary>
/// A coroutine that advances one step per frame. It may yield a nested enumerator, a <see cref="Wait"/>, or any other value to
/// wait one frame.
/// </summary>
public sealed class Routine
{
    internal readonly Stack<IEnumerator> Steps = new();
    internal Wait? Waiting;
    internal int LastFrame = -1;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        Steps.Push(steps);
    }

    internal Component Owner { get; }

    public bool IsRunning => Steps.Count > 0;

    public void Stop() => Steps.Clear();
}
