namespace Modules.Networking;

public static class HttpResponseCode
{
    /// <summary>No complete answer arrived.</summary>
    public const int NoAnswer = 0;
    public const int Ok = 200;
    public const int NotModified = 304;
    public const int BadRequest = 400;
}

public interface IHttpResponse
{
    /// <summary>The HTTP status, or <see cref="HttpResponseCode.NoAnswer"/>.</summary>
    int ResponseCode { get; }

    /// <summary>Names ignore case.</summary>
    IReadOnlyDictionary<string, string> Headers { get; }
}

public interface IHttpGetResponse : IHttpResponse
{
    /// <summary>The entity tag without quotes, or null.</summary>
    string? ETag { get; }

    /// <summary>Null without an answer.</summary>
    string? Body { get; }
}

public interface IHttpPostResponse : IHttpResponse
{
    /// <inheritdoc cref="IHttpGetResponse.ETag"/>
    string? ETag { get; }

    /// <inheritdoc cref="IHttpGetResponse.Body"/>
    string? Body { get; }
}

public interface IHttpDownloadFileResponse : IHttpResponse
{
    /// <inheritdoc cref="IHttpGetResponse.ETag"/>
    string? ETag { get; }

    /// <summary>The request's path, also when the file was deleted.</summary>
    string OutputPath { get; }
}
