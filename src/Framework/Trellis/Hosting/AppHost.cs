using Engine;

namespace Modules.Trellis;

/// <summary>Makes application hosts, and knows the one that runs.</summary>
public static class AppHost
{
    static readonly PerWorld<IAppHost?> instance = new(() => null);

    /// <summary>The attached host, or null.</summary>
    public static IAppHost? Instance => instance.Value;

    /// <summary>The attached host, for code that can't work without one.</summary>
    internal static IAppHost Required => Instance ?? throw new InvalidOperationException("No application host is running.");

    /// <summary>A builder that has the storage plugin.</summary>
    public static IAppHostBuilder CreateDefault() => new CommonAppHostBuilder().AddStorageService();

    /// <exception cref="InvalidOperationException">Another host is attached.</exception>
    public static void AttachAppHost(IAppHost? host)
    {
        if (host != null && Instance != null && Instance != host)
            throw new InvalidOperationException("Another application host is already active.");
        instance.Value = host;
    }

    public static void DetachAppHost(IAppHost host)
    {
        if (Instance == host) instance.Value = null;
        else Log.Warning("Failed to detach application host because it is not attached.");
    }
}
