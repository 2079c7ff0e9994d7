namespace Modules.Trellis;

/// <summary>A handler and its place among the others.</summary>
public interface IAppLifecycleHandlerDescriptor
{
    IAppLifecycleHandler Handler { get; }
    AppHostLayer Layer { get; }
    int Order { get; }
}

public sealed class AppLifecycleHandlerDescriptor(IAppLifecycleHandler handler, AppHostLayer layer = AppHostLayer.Default, int order = 0)
    : IAppLifecycleHandlerDescriptor
{
    public IAppLifecycleHandler Handler => handler;
    public AppHostLayer Layer => layer;
    public int Order => order;
}

/// <summary>The higher layer first; within a layer, the smaller order.</summary>
public sealed class AppLifecycleHandlerDescriptorComparer : IComparer<IAppLifecycleHandlerDescriptor>
{
    public int Compare(IAppLifecycleHandlerDescriptor? x, IAppLifecycleHandlerDescriptor? y)
    {
        ArgumentNullException.ThrowIfNull(x);
        ArgumentNullException.ThrowIfNull(y);
        return x.Layer != y.Layer ? y.Layer.CompareTo(x.Layer) : x.Order.CompareTo(y.Order);
    }
}
