using Modules.General.Abstraction;

namespace Modules.AbTest;

public enum AbTestManifestErrorStatus { None = 0, NoInternet = 1, TimedOut = 2, Corrupted = 3 }

/// <summary>The source of the player's local manifest.</summary>
public interface IApiClient
{
    /// <param name="serviceData">Changed in place, and marked as modified when it must be stored.</param>
    /// <param name="cancellation">Ends the download; the stored or the default manifest is returned then.</param>
    Task<IAbTestManifest> RequestAbTestManifestAsync(IAbTestServiceData serviceData, CancellationToken cancellation);

    /// <summary>The group of the last result; null before the first.</summary>
    string? LocalManifestGroup { get; }
}
