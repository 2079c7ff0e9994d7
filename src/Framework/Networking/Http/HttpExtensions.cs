using System.Globalization;
using System.Text;

namespace Modules.Networking;

/// <summary>Chainable setters of a request. A null key throws; a null value changes nothing.</summary>
public static class HttpRequestExtensions
{
    public static string? GetHeader(this IHttpRequest request, string key) => Get(request.Headers, key);

    public static TRequest SetHeader<TRequest>(this TRequest request, string key, string? value) where TRequest : IHttpRequest
    {
        Set(request.Headers, key, value);
        return request;
    }

    public static string? GetParameter(this IHttpRequest request, string key) => Get(request.Parameters, key);

    public static TRequest SetParameter<TRequest>(this TRequest request, string key, string? value) where TRequest : IHttpRequest
    {
        Set(request.Parameters, key, value);
        return request;
    }

    public static TRequest SetParameter<TRequest>(this TRequest request, string key, int value) where TRequest : IHttpRequest =>
        request.SetParameter(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Copies the client's current "Authorization" header, if it has one.</summary>
    public static TRequest UseAuthorizationHeader<TRequest>(this TRequest request) where TRequest : IHttpRequest =>
        request.HttpClient.GetHeader(HttpHeaderName.Authorization) is { Length: > 0 } value
            ? request.SetHeader(HttpHeaderName.Authorization, value) : request;

    static string? Get(IDictionary<string, string> map, string key)
    {
        ArgumentNullException.ThrowIfNull(key);
        return map.TryGetValue(key, out string? value) ? value : null;
    }

    static void Set(IDictionary<string, string> map, string key, string? value)
    {
        ArgumentNullException.ThrowIfNull(key);
        if (value != null) map[key] = value;
    }
}

public static class HttpClientExtensions
{
    public static string? GetHeader(this IHttpClient client, string key) =>
        client.Headers.TryGetValue(key, out string? value) ? value : null;

    public static IHttpClient SetHeader(this IHttpClient client, string key, string value)
    {
        client.Headers[key] = value;
        return client;
    }

    /// <summary>Sets credentials that are Base64 already.</summary>
    public static IHttpClient SetBasicAuthorizationToken(this IHttpClient client, string token) =>
        client.SetHeader(HttpHeaderName.Authorization, $"Basic {token}");

    public static IHttpClient SetBasicAuthorization(this IHttpClient client, string user, string password) =>
        client.SetBasicAuthorizationToken(Convert.ToBase64String(Encoding.UTF8.GetBytes($"{user}:{password}")));
}

public static class HttpGetRequestExtensions
{
    /// <summary>Asks for 304 if the server's entity tag is this one. Null is sent as the empty tag.</summary>
    public static IHttpGetRequest IfNonMatch(this IHttpGetRequest request, string? eTag) =>
        request.SetHeader(HttpHeaderName.IfNoneMatch, $"\"{eTag}\"");
}

public static class HttpDownloadFileRequestExtensions
{
    /// <summary>Asks for 304 if the server's entity tag is this one. Null sets no header.</summary>
    public static IHttpDownloadFileRequest IfNonMatch(this IHttpDownloadFileRequest request, string? eTag) =>
        eTag == null ? request : request.SetHeader(HttpHeaderName.IfNoneMatch, $"\"{eTag}\"");
}

public static class HttpResponseExtensions
{
    public static string? GetHeader(this IHttpResponse response, string key) => response.Headers.GetValueOrDefault(key);
}

public static class HttpOperationExtensions
{
    public static Task<T> SendAsync<T>(this IHttpOperation<T> operation) => operation.SendAsync(CancellationToken.None);

    /// <summary>Sends with a <see cref="TimeLimit"/>. Null when the time ran out.</summary>
    /// <exception cref="OperationCanceledException">The caller's own token was cancelled.</exception>
    public static async Task<T?> SendWithinAsync<T>(this IHttpOperation<T> operation, float seconds = TimeLimit.BackgroundRequest,
        CancellationToken cancellation = default) where T : class
    {
        using var limit = new TimeLimit(seconds);
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(cancellation, limit.Token);
        try
        {
            return await operation.SendAsync(linked.Token);
        }
        catch (OperationCanceledException) when (!cancellation.IsCancellationRequested)
        {
            return null;
        }
    }
}
