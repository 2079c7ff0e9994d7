namespace Modules.Trellis.Ioc;

/// <summary>The classes whose constructors are being looked at, to notice when one needs itself.</summary>
sealed class CallSiteChain
{
    readonly List<Type> services = [];

    public void Add(Type type)
    {
        if (services.Contains(type)) throw Errors.Circular(type, services);
        services.Add(type);
    }

    public bool Remove(Type type) => services.Remove(type);
}
