using Modules.Networking;

namespace Modules.CrossPromo;

public enum ConnectionStatus { Disconnected = 0, Connecting = 1, Connected = 2, Disconnecting = 3 }

/// <summary>The client of the cross-promotion API. It counts as connected from the first configuration on. Main thread only.</summary>
public interface IApiClient
{
    event Action<IAdSourcesConfigurationContext>? AdSourcesConfigurationReceived;
    event Action<IApiClient>? Connected, Connecting, Disconnected, Disconnecting;

    ConnectionStatus Status { get; }
    bool IsReady { get; }

    /// <summary>Requests the configuration until it arrives.</summary>
    /// <exception cref="InvalidOperationException">The client is disconnecting.</exception>
    void Connect();

    void Disconnect();

    /// <summary>Downloads a media file, revalidating by the entity tag if there is one. Disconnecting cancels it.</summary>
    /// <exception cref="InvalidOperationException">The client isn't connected.</exception>
    Task<DownloadFileResponse> DownloadFileAsync(string url, string path, string? eTag, CancellationToken cancellation);

    /// <summary>Sends one request. Null unless it is answered in time with 200 and a readable body.</summary>
    Task<IAdSourcesConfigurationContext?> GetAdSourcesConfigurationAsync(CancellationToken cancellation);
}
