namespace Modules.Networking;

/// <summary>Something that can be sent, any number of times. A failure is a response code, not an exception.</summary>
public interface IHttpOperation<T>
{
    /// <exception cref="OperationCanceledException">The transfer was aborted.</exception>
    Task<T> SendAsync(CancellationToken cancellation);
}

/// <summary>An operation that wraps another, and decides when and how often that is sent.</summary>
public interface IHttpPolicy<T> : IHttpOperation<T>;

/// <summary>The description of a request, whatever its response type.</summary>
public interface IHttpRequest
{
    IHttpClient HttpClient { get; }
    IDictionary<string, string> Headers { get; }

    /// <summary>Query parameters in the order of insertion, unescaped.</summary>
    IDictionary<string, string> Parameters { get; }

    /// <summary>The complete address, without <see cref="Parameters"/>.</summary>
    string Url { get; }
}

public interface IHttpRequest<T> : IHttpRequest, IHttpOperation<T>;

public interface IHttpGetRequest : IHttpRequest<IHttpGetResponse>;

public interface IHttpPostRequest : IHttpRequest<IHttpPostResponse>
{
    string PostData { get; set; }
}

public interface IHttpDownloadFileRequest : IHttpRequest<IHttpDownloadFileResponse>
{
    string OutputPath { get; }
}
