using System.Text.RegularExpressions;

namespace Modules.Networking;

/// <summary>The developer log's lines about failed requests. They leave out an address's user and query, which may be secret.</summary>
static partial class RequestLog
{
    /// <param name="error">Only its innermost cause tells the reason of, for one, a failed encryption.</param>
    public static void Failed(HttpRequestMessage? request, Exception error) => Failed(request, error.GetBaseException().Message);

    /// <param name="request">After a redirect it has the new address.</param>
    /// <param name="reason">Completes "failed:". It may name the proxy, whose address can hold a password.</param>
    public static void Failed(HttpRequestMessage? request, string reason) =>
        CustomDebug.LogWarning($"{request?.Method} {Shorten(request?.RequestUri)} failed: {UserInfo().Replace(reason, "//")}");

    static string? Shorten(Uri? address) =>
        address?.GetComponents(UriComponents.SchemeAndServer | UriComponents.Path, UriFormat.UriEscaped);

    [GeneratedRegex(@"//[^/\s]*@")]
    private static partial Regex UserInfo();
}
