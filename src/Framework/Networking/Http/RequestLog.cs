namespace Modules.Networking;

/// <summary>The developer log's lines about failed requests. They leave out an address's user and query, which may be secret.</summary>
static class RequestLog
{
    /// <param name="request">After a redirect it has the new address.</param>
    /// <param name="reason">Completes "failed:".</param>
    public static void Failed(HttpRequestMessage? request, string reason) =>
        CustomDebug.LogWarning($"{request?.Method} {Shorten(request?.RequestUri)} failed: {reason}");

    static string? Shorten(Uri? address) =>
        address?.GetComponents(UriComponents.SchemeAndServer | UriComponents.Path, UriFormat.UriEscaped);
}
