using static Modules.Trellis.Ioc.ServiceProviderUtilities;

namespace Modules.Trellis.Ioc;

/// <summary>The classes whose constructors are being analyzed, for detecting circular dependencies.</summary>
sealed class CallSiteChain
{
    readonly List<Type> services = [];

    public void Add(Type type)
    {
        if (services.Contains(type)) throw CircularError(type, services);
        services.Add(type);
    }

    public bool Remove(Type type) => services.Remove(type);
}
