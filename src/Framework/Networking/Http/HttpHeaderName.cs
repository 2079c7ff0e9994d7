namespace Modules.Networking;

public static class HttpHeaderName
{
    public const string Authorization = "Authorization", ContentType = "Content-Type", ETag = "ETag", IfNoneMatch = "If-None-Match";
}
