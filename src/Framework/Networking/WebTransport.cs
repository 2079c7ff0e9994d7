using System.Net;
using System.Text;
using Engine;
using Engine.Hosting;

namespace Modules.Networking;

/// <summary>The one <see cref="HttpClient"/> of the game. It is created on first use, and disposed with the world.</summary>
public static class WebTransport
{
    /// <summary>The largest body that is read into memory, in bytes. A larger one fails the request.</summary>
    public const int MaxTextBytes = 2 << 20;

    static readonly PerWorld<HttpMessageHandler?> handler = new(() => null);
    static readonly PerWorld<HttpClient> client = new(Create);
    static readonly PerWorld<TimeSpan> downloadIdleTimeout = new(() => TimeSpan.FromSeconds(TimeLimit.BackgroundRequest));

    /// <summary>It has no time limit: callers cancel, see <see cref="TimeLimit"/>.</summary>
    public static HttpClient Client => client.Value;

    /// <summary>Replaces the network, for tests. Set it before the first request of a world.</summary>
    public static HttpMessageHandler? Handler
    {
        get => handler.Value;
        set => handler.Value = value;
    }

    /// <summary>
    /// How long a file download may go without receiving a byte before it counts as unanswered, in wall-clock time. A limit on the
    /// whole download would also end a large one on a slow line.
    /// </summary>
    public static TimeSpan DownloadIdleTimeout
    {
        get => downloadIdleTimeout.Value;
        set => downloadIdleTimeout.Value = value;
    }

    static HttpClient Create() => new(Handler ?? (LaunchOptions.Current.IsOffline ? new NoNetwork() : CreateNetwork()))
    {
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = MaxTextBytes,
    };

    static SocketsHttpHandler CreateNetwork() => new()
    {
        UseCookies = false,
        Proxy = new ProxyExceptLoopback(),
        // Some servers compress without being asked.
        AutomaticDecompression = DecompressionMethods.All,
        // Responses are read as Latin-1 too, so that any entity tag can be sent back as it came.
        RequestHeaderEncodingSelector = static (_, _) => Encoding.Latin1,
    };

    /// <summary>What "--offline" asks for.</summary>
    sealed class NoNetwork : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Task.FromException<HttpResponseMessage>(new HttpRequestException("The game was started without a network."));
    }

    /// <summary>The system's proxy would also get loopback requests, whose credentials may travel unencrypted.</summary>
    sealed class ProxyExceptLoopback : IWebProxy
    {
        public ICredentials? Credentials
        {
            get => HttpClient.DefaultProxy.Credentials;
            set => HttpClient.DefaultProxy.Credentials = value;
        }

        public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }
}
