namespace Modules.UiKit.FlowKit;

/// <summary>A stack that forgets its oldest entry when it is full.</summary>
public sealed class StackWithCapacity<T>(int limit)
{
    readonly List<T> stack = [];

    public int Count => stack.Count;

    public void Push(T item)
    {
        if (Count >= limit) stack.RemoveAt(0);
        stack.Add(item);
    }

    public T Pop()
    {
        var newest = stack[^1];
        stack.RemoveAt(Count - 1);
        return newest;
    }
}
