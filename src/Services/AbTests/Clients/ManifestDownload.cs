namespace Modules.AbTest;

/// <summary>The result of one request for the server manifest.</summary>
/// <param name="HttpResponseCode">The HTTP status, or 0 without an answer.</param>
/// <param name="Manifest">Null unless the code is 200.</param>
/// <param name="ETag">The server's entity tag without quotes, or null.</param>
public sealed record ManifestDownload(int HttpResponseCode, AbTestManifest? Manifest = null, string? ETag = null);
