using Engine;
using Engine.Hosting;
using Modules.CrossPromo;
using Newtonsoft.Json.Linq;
using Showcases.Online;

namespace ServiceTests;

public sealed class MediaCacheTests : OnlineTest
{
    readonly LoopbackServer media;
    readonly ApiClient client;
    readonly string root;
    ContentProvider cache;
    byte version = 1;

    public MediaCacheTests()
    {
        media = Keep(new(request => request.Path == "/video" ? ServerReply.File(request, [version]) : ServerReply.Status(404)));
        client = new(Serve(ServerReply.Text("{}")).Address, "app", "key");
        World.Advance(0);
        client.Connect();
        WaitUntil(() => client.IsReady);
        root = Path.Combine(DataFolders.Persistent, "cache");
        cache = new(root, client);
    }

    [Fact]
    public void AFileIsDownloadedOnceRevalidatedAndReplacedWhenFree()
    {
        var both = Await(() => Task.WhenAll(Request(), Request()));
        var file = both[0]!;
        Assert.Same(file, both[1]);
        Assert.Same(file, Await(Request));
        Time.UtcNow += TimeSpan.FromDays(3);
        Assert.Same(file, Await(Request));
        Assert.Same(file, Await(Request));
        Assert.Equal([200, 304], media.Requests.Select(request => request.ResponseCode));

        file.RetainReference();
        string oldPath = file.Path!;
        version = 2;
        Time.UtcNow += TimeSpan.FromDays(3);
        Assert.Equal([2], File.ReadAllBytes(Await(Request)!.Path!));
        Assert.True(File.Exists(oldPath));
        cache = new(root, client);
        Assert.False(File.Exists(oldPath));
        Assert.Equal([2], File.ReadAllBytes(Await(Request)!.Path!));
        Assert.Equal(3, media.RequestCount);

        var missing = cache.RequestFileAsync($"{media.Address}/missing", "mp4", "Interstitial", default);
        PlayUntil(() => missing.IsCompleted);
        Assert.Null(Await(missing));
    }

    [Theory]
    [InlineData(4, null, true)]
    [InlineData(6, null, false)]
    [InlineData(0, "{}", false)]
    [InlineData(0, """{"Version":1,"CachedItems":{"a":null},"JunkFiles":[]}""", false)]
    public void AStartPurgesOldFilesAndThoseOfADamagedIndex(int days, string? index, bool isKept)
    {
        string path = Await(Request)!.Path!;
        Time.UtcNow += TimeSpan.FromDays(days);
        if (index != null) File.WriteAllText(cache.ContextFilePath, index);
        Assert.True(new ContentProvider(root, client).IsReady);
        Assert.Equal(isKept, File.Exists(path));
    }

    [Fact]
    public void TheIndexCanDeleteNothingOutsideTheCache()
    {
        Await(Request);
        string outside = Path.Combine(cache.DataPath, "..", "..", "precious");
        File.WriteAllText(outside, "");
        var index = JObject.Parse(File.ReadAllText(cache.ContextFilePath));
        index["JunkFiles"] = new JArray(outside);
        index["CachedItems"]![$"{media.Address}/video"]!["FileDescriptor"]!["Path"] = outside;
        File.WriteAllText(cache.ContextFilePath, index.ToString());
        cache = new(root, client);
        Assert.Equal([1], File.ReadAllBytes(Await(Request)!.Path!));
        Assert.True(File.Exists(outside));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void AFullDiskPurgesAllFilesAndIsTriedOnceMore(int failures, bool isReady)
    {
        string path = Await(Request)!.Path!;
        Time.UtcNow += TimeSpan.FromMinutes(1);
        cache = new(root, client, folder =>
        {
            if (failures-- > 0) FailAsAFullDisk();
            Directory.CreateDirectory(folder);
        });
        Assert.Equal((isReady, false), (cache.IsReady, File.Exists(path)));
        Assert.Contains("Not enough disk space!", TakeErrors());
    }

    /// <summary>Throws the system's own error where it has a device for that, and else the one of Windows.</summary>
    static void FailAsAFullDisk()
    {
        if (OperatingSystem.IsLinux()) File.WriteAllText("/dev/full", "more");
        throw new IOException("The disk is full.", unchecked((int)0x80070070));
    }

    Task<IContentFileDescriptor?> Request() => cache.RequestFileAsync($"{media.Address}/video", "mp4", "Interstitial", default);
}
