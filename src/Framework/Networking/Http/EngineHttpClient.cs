using System.Collections.ObjectModel;
using System.Text;

namespace Modules.Networking;

/// <summary>
/// The HTTP client of the online services. Requests start and complete on the main thread; the transfer runs on the thread pool.
/// </summary>
public sealed class EngineHttpClient(string endpoint) : IHttpClient
{
    public const string JsonContentType = "application/json";

    public string Endpoint { get; } = endpoint.TrimEnd('/');

    public IDictionary<string, string> Headers { get; } = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);

    public IHttpGetRequest Get(string url) => new HttpGetRequest(this, url);

    public IHttpPostRequest Post(string url, string? postData = null) => new HttpPostRequest(this, url, postData);

    public IHttpDownloadFileRequest DownloadFile(string url, string outputPath) => new HttpDownloadFileRequest(this, url, outputPath);

    /// <summary>Credentials go to the endpoint's own scheme, host and port only, and leave the machine only encrypted.</summary>
    bool MayAuthorize(Uri address) => (address.Scheme == Uri.UriSchemeHttps || address.IsLoopback)
        && Uri.TryCreate(Endpoint, UriKind.Absolute, out var own)
        && (own.Scheme, own.IdnHost, own.Port) == (address.Scheme, address.IdnHost, address.Port);

    public abstract class HttpRequest<T> : IHttpRequest<T>
    {
        readonly EngineHttpClient client;

        private protected HttpRequest(EngineHttpClient client, string url)
        {
            ArgumentException.ThrowIfNullOrEmpty(url);
            this.client = client;
            Url = url.StartsWith('/') ? client.Endpoint + url : url;
            Headers = new Dictionary<string, string>(client.Headers, StringComparer.OrdinalIgnoreCase);
        }

        public IHttpClient HttpClient => client;
        public IDictionary<string, string> Headers { get; }
        public IDictionary<string, string> Parameters => field ??= new OrderedDictionary<string, string>();
        public string Url { get; }

        string Address => Parameters.Count == 0 ? Url : $"{Url}?{QueryString.Build(Parameters)}";

        public abstract Task<T> SendAsync(CancellationToken cancellation);

        /// <summary>Null if the address isn't one of the web.</summary>
        private protected HttpRequestMessage? CreateMessage(HttpMethod method, HttpContent? content = null)
        {
            if (!Uri.TryCreate(Address, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            {
                CustomDebug.LogWarning($"\"{Url}\" is no http or https address.");
                return null;
            }
            var message = new HttpRequestMessage(method, address) { Content = content };
            foreach (var (name, value) in Headers)
            {
                if (message.Headers.TryAddWithoutValidation(name, value)) continue;
                // The type of a body needs one, if an empty one, to be sent.
                message.Content ??= new ByteArrayContent([]);
                message.Content.Headers.TryAddWithoutValidation(name, value);
            }
            if (!client.MayAuthorize(address)) message.Headers.Remove(HttpHeaderName.Authorization);
            return message;
        }
    }

    public sealed class HttpGetRequest(EngineHttpClient client, string url) : HttpRequest<IHttpGetResponse>(client, url), IHttpGetRequest
    {
        public override async Task<IHttpGetResponse> SendAsync(CancellationToken cancellation)
        {
            var answer = await HttpTransfer.ReadText(CreateMessage(HttpMethod.Get), cancellation);
            return new HttpGetResponse(answer.Code, answer.Headers, answer.Body);
        }
    }

    public sealed class HttpPostRequest(EngineHttpClient client, string url, string? postData)
        : HttpRequest<IHttpPostResponse>(client, url), IHttpPostRequest
    {
        public string PostData { get; set; } = postData ?? "";

        public override async Task<IHttpPostResponse> SendAsync(CancellationToken cancellation)
        {
            var content = new ByteArrayContent(Encoding.UTF8.GetBytes(PostData));
            if (!Headers.ContainsKey(HttpHeaderName.ContentType)) content.Headers.ContentType = new(JsonContentType);
            var answer = await HttpTransfer.ReadText(CreateMessage(HttpMethod.Post, content), cancellation);
            return new HttpPostResponse(answer.Code, answer.Headers, answer.Body);
        }
    }

    /// <summary>Leaves no file after a cancellation, an exception, no answer, 304, or a code above 400.</summary>
    public sealed class HttpDownloadFileRequest(EngineHttpClient client, string url, string outputPath)
        : HttpRequest<IHttpDownloadFileResponse>(client, url), IHttpDownloadFileRequest
    {
        public string OutputPath { get; } = outputPath;

        public override async Task<IHttpDownloadFileResponse> SendAsync(CancellationToken cancellation)
        {
            bool keepsFile = false;
            try
            {
                var answer = await HttpTransfer.WriteFile(CreateMessage(HttpMethod.Get), OutputPath, cancellation);
                keepsFile = answer.Code is > HttpResponseCode.NoAnswer and <= HttpResponseCode.BadRequest
                    and not HttpResponseCode.NotModified;
                return new HttpDownloadFileResponse(answer.Code, answer.Headers, OutputPath);
            }
            finally
            {
                if (!keepsFile && File.Exists(OutputPath)) File.Delete(OutputPath);
            }
        }
    }

    public abstract class HttpResponse(int responseCode, IReadOnlyDictionary<string, string>? headers) : IHttpResponse
    {
        public int ResponseCode => responseCode;
        public IReadOnlyDictionary<string, string> Headers { get; } = headers ?? ReadOnlyDictionary<string, string>.Empty;
        public string? ETag => this.GetHeader(HttpHeaderName.ETag);
    }

    public sealed class HttpGetResponse(int responseCode, IReadOnlyDictionary<string, string>? headers, string? body)
        : HttpResponse(responseCode, headers), IHttpGetResponse
    {
        public string? Body => body;
    }

    public sealed class HttpPostResponse(int responseCode, IReadOnlyDictionary<string, string>? headers, string? body)
        : HttpResponse(responseCode, headers), IHttpPostResponse
    {
        public string? Body => body;
    }

    public sealed class HttpDownloadFileResponse(int responseCode, IReadOnlyDictionary<string, string>? headers, string outputPath)
        : HttpResponse(responseCode, headers), IHttpDownloadFileResponse
    {
        public string OutputPath => outputPath;
    }
}
