namespace Modules.Networking;

/// <summary>
/// A factory of requests to one endpoint. A url that begins with "/" follows the endpoint; any other is an absolute address.
/// Nothing is sent until the request is.
/// </summary>
public interface IHttpClient
{
    /// <summary>Headers that each request starts with.</summary>
    IDictionary<string, string> Headers { get; }

    IHttpGetRequest Get(string url);
    IHttpPostRequest Post(string url, string? postData = null);
    IHttpDownloadFileRequest DownloadFile(string url, string outputPath);
}
