using System.Diagnostics.CodeAnalysis;

namespace Modules.Trellis;

/// <summary>Walks the lifecycle handlers in their order. Handlers of equal layer and order keep the order of their registration.</summary>
public sealed class AppLifecycleDispatcher : IAppLifecycleDispatcher
{
    static readonly AppLifecycleHandlerDescriptorComparer comparer = new();

    readonly List<IAppLifecycleHandlerDescriptor> descriptorsToAdd = [];
    readonly List<IAppLifecycleHandlerDescriptor> descriptorsToRemove = [];

    List<IAppLifecycleHandlerDescriptor> descriptors = [];
    bool isSorted;

    /// <summary>A count, since a handler may start another walk: by quitting when it is told of the launch, say.</summary>
    int walksInProgress;

    public int Count => descriptors.Count;

    public void Add(IAppLifecycleHandlerDescriptor descriptor)
    {
        if (walksInProgress > 0)
        {
            descriptorsToAdd.Add(descriptor);
        }
        else if (!Contains(descriptor.Handler))
        {
            descriptors.Add(descriptor);
            isSorted = false;
        }
    }

    public void Remove(IAppLifecycleHandlerDescriptor descriptor)
    {
        if (walksInProgress > 0) descriptorsToRemove.Add(descriptor);
        else descriptors.Remove(descriptor);
    }

    public void Remove(IAppLifecycleHandler handler)
    {
        if (TryGetDescriptor(handler, out var descriptor)) Remove(descriptor);
    }

    public bool Contains(IAppLifecycleHandlerDescriptor descriptor) => descriptors.Contains(descriptor);

    public bool Contains(IAppLifecycleHandler handler) => TryGetDescriptor(handler, out _);

    public bool TryGetDescriptor(IAppLifecycleHandler handler, [NotNullWhen(true)] out IAppLifecycleHandlerDescriptor? descriptor)
    {
        descriptor = descriptors.Find(candidate => ReferenceEquals(candidate.Handler, handler));
        return descriptor != null;
    }

    /// <summary>From the highest layer down. An exception ends the walk and reaches the caller.</summary>
    public void EnumerateForward(Action<IAppLifecycleHandler>? action) => Walk(action, isBackward: false);

    /// <summary>From the lowest layer up. An exception ends the walk and reaches the caller.</summary>
    public void EnumerateBackward(Action<IAppLifecycleHandler>? action) => Walk(action, isBackward: true);

    /// <summary>From the lowest layer up. Exceptions are appended to the list, and the walk goes on.</summary>
    public void EnumerateBackwardSafely(Action<IAppLifecycleHandler>? action, ICollection<Exception> errors)
    {
        if (action != null) EnumerateBackward(handler => errors.Collect(() => action(handler)));
    }

    /// <summary>Opens a walk: changes wait from now on.</summary>
    public void BeginEnumerate()
    {
        walksInProgress++;
        SortIfRequired();
    }

    /// <summary>Closes a walk, and applies the waiting removals, then the additions.</summary>
    public void EndEnumerate()
    {
        walksInProgress = Math.Max(walksInProgress - 1, 0);
        if (walksInProgress > 0) return;
        descriptorsToRemove.ForEach(Remove);
        descriptorsToAdd.ForEach(Add);
        descriptorsToRemove.Clear();
        descriptorsToAdd.Clear();
    }

    public void SortIfRequired(bool forced = false)
    {
        if (isSorted && !forced) return;
        descriptors = [.. descriptors.Order(comparer)];
        isSorted = true;
    }

    void Walk(Action<IAppLifecycleHandler>? action, bool isBackward)
    {
        if (action == null) return;
        BeginEnumerate();
        try
        {
            foreach (var descriptor in isBackward ? Enumerable.Reverse(descriptors) : descriptors) action(descriptor.Handler);
        }
        finally
        {
            EndEnumerate();
        }
    }
}
