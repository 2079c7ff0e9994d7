namespace Engine.Hosting;

/// <summary>
/// The platform's advertising identifier. A desktop has no such id, so requests are refused unless a host sets a provider.
/// </summary>
public static class AdvertisingId
{
    static readonly PerWorld<Action<Callback>?> provider = new(() => null);

    public delegate void Callback(string advertisingId, bool isTrackingEnabled, string? error);

    /// <summary>Answers each request, at once or later, on the main thread. Null by default.</summary>
    public static Action<Callback>? Provider { get => provider.Value; set => provider.Value = value; }

    /// <returns>False if the request can't be served; the callback never runs then.</returns>
    public static bool Request(Callback callback)
    {
        if (Provider is not { } provide) return false;
        provide(callback);
        return true;
    }
}
