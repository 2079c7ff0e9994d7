using Engine;
using Modules.Advertising.HouseAds;

namespace Modules.Libraries;

/// <summary>
/// The client libraries of outside services. Each works in this process and sends nothing, until a host or a test sets another
/// implementation, which it does before the services start.
/// </summary>
public sealed class ClientLibraries
{
    static readonly PerWorld<ClientLibraries> current = new(() => new());

    public static ClientLibraries Current => current.Value;

    public IAttributionLibrary Attribution { get; set; } = new RecordingAttributionLibrary();
    public ITelemetryLibrary Telemetry { get; set; } = new RecordingTelemetryLibrary();
    public IEngineAnalytics EngineAnalytics { get; set; } = new RecordingEngineAnalytics();
    public IMediationLibrary Mediation { get; set; } = new HouseAdLibrary();
}
