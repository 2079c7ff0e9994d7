using Engine;
using Modules.Networking;
using Newtonsoft.Json;

namespace Modules.CrossPromo;

/// <summary>The disk cache of the promotions' media, by URL, with revalidation and purging. Main thread only.</summary>
public sealed class ContentProvider
{
    /// <summary>The result codes of a full disk: two of Windows, and that of the other systems.</summary>
    static readonly int[] diskFullCodes = [unchecked((int)0x80070027), unchecked((int)0x80070070), 28];

    readonly IApiClient apiClient;
    readonly Action<string> createFolder;
    ContentProviderContext context = new();
    DateTime lastSaveTime = Time.UtcNow;
    bool needDeleteAndRetry = true;

    /// <param name="path">A folder of its own: it is wiped if it has no readable index.</param>
    /// <param name="apiClient">Downloads the files.</param>
    public ContentProvider(string path, IApiClient apiClient) : this(path, apiClient, folder => Directory.CreateDirectory(folder)) { }

    /// <summary>For tests, which have no other way to a full disk.</summary>
    internal ContentProvider(string path, IApiClient apiClient, Action<string> createFolder)
    {
        this.createFolder = createFolder;
        RootPath = Path.GetFullPath(path);
        this.apiClient = apiClient;
        Initialize();
    }

    /// <summary>False if the disk is too full to prepare the folders.</summary>
    public bool IsReady { get; private set; }

    public string RootPath { get; }
    public string DataPath => Path.Combine(RootPath, Constants.DataDirectoryName);
    public string TempPath => Path.Combine(RootPath, Constants.TempDirectoryName);
    public string ContextFilePath => Path.Combine(RootPath, Constants.ContextFileName);

    /// <summary>The cached file of a URL, downloaded or revalidated if necessary; null if the server has none.</summary>
    /// <param name="url">The key of the cache.</param>
    /// <param name="extension">Of the file, without a dot.</param>
    /// <param name="promoType">The identifier of the ad source, which names a folder.</param>
    /// <param name="cancellation">Also cancels the requests that share this one's download.</param>
    public async Task<IContentFileDescriptor?> RequestFileAsync(string url, string extension, string promoType,
        CancellationToken cancellation)
    {
        context.CachedItems.TryAdd(url, new());
        var item = context.CachedItems[url];
        // Somebody may have cleaned the folder while the game runs.
        if (!item.IsDownloading && !File.Exists(item.FileDescriptor?.Path)) item.FileDescriptor = null;
        if (item.Status is ContentProviderItemStatus.Empty or ContentProviderItemStatus.Expired)
        {
            Log($"URL: {url} requested cache item with status: {item.Status}");
            var pending = new TaskCompletionSource<IContentFileDescriptor?>();
            item.TaskCompletionSource = pending;
            var download = DownloadAsync(url, item, extension, Path.Combine(DataPath, promoType, extension), cancellation);
            await ((Task)download).ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
            if (!download.IsCompletedSuccessfully) Log($"URL: '{url}' downloading {(download.IsCanceled ? "canceled" : "aborted")}.");
            item.TaskCompletionSource = null;
            pending.SetFromTask(download);
            return await pending.Task;
        }
        Log($"{url} requested cache item with status: {item.Status}");
        if (item.TaskCompletionSource is { } running) return await running.Task;
        item.LastUseTime = Time.UtcNow;
        SaveContext(force: false);
        return item.FileDescriptor;
    }

    /// <param name="force">Saves even if the last save was less than <see cref="Constants.AutoSaveInterval"/> ago.</param>
    public void SaveContext(bool force)
    {
        if (!force && Time.UtcNow - lastSaveTime < TimeSpan.FromMinutes(Constants.AutoSaveInterval)) return;
        File.WriteAllText(ContextFilePath, JsonConvert.SerializeObject(context));
        lastSaveTime = Time.UtcNow;
    }

    public string GetUniqueTempFilePath(string? extension) =>
        Path.Combine(TempPath, string.IsNullOrEmpty(extension) ? $"{Guid.NewGuid()}" : $"{Guid.NewGuid()}.{extension}");

    static void Log(string message) => CrossPromoDebug.Log(CrossPromoDebug.ContentProviderTag, message);

    static void DeleteFolder(string path)
    {
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
    }

    async Task<IContentFileDescriptor?> DownloadAsync(string url, ContentProviderItem item, string extension, string folder,
        CancellationToken cancellation)
    {
        createFolder(folder);
        createFolder(TempPath);
        var response = await apiClient.DownloadFileAsync(url, GetUniqueTempFilePath(extension), item.FileDescriptor?.ETag, cancellation);
        Log($"URL: '{url}' downloading complete with code {response.ResponseCode}");
        if (response.ResponseCode == HttpResponseCode.Ok)
        {
            string path = Path.Combine(folder, Path.GetFileName(response.Path!));
            File.Move(response.Path!, path);
            item.FileDescriptor?.ReleaseReference();
            if (item.FileDescriptor?.Path is { } stillInUse) context.JunkFiles.Add(stillInUse);
            item.FileDescriptor = new(path, response.ETag);
        }
        if (response.ResponseCode is HttpResponseCode.Ok or HttpResponseCode.NotModified)
            item.ExpirationDate = ContentProviderItem.NextExpirationDate;
        item.LastUseTime = Time.UtcNow;
        SaveContext(force: true);
        return item.FileDescriptor;
    }

    void Initialize()
    {
        try
        {
            var saved = LoadContext();
            if (saved == null) DeleteFolder(RootPath);
            context = saved ?? new();
            DeleteFolder(TempPath);
            context.JunkFiles.ForEach(DeleteCachedFile);
            context.JunkFiles.Clear();
            Purge(Constants.FileInUseTimeThreshold);
            createFolder(DataPath);
            createFolder(TempPath);
            IsReady = true;
        }
        catch (IOException error) when (diskFullCodes.Contains(error.HResult))
        {
            Engine.Log.Error("Not enough disk space!");
            Engine.Log.Exception(error);
            if (!needDeleteAndRetry) return;
            needDeleteAndRetry = false;
            Purge(0);
            Initialize();
        }
    }

    /// <summary>Null if the index is missing or damaged.</summary>
    ContentProviderContext? LoadContext()
    {
        try
        {
            var saved = JsonConvert.DeserializeObject<ContentProviderContext>(File.ReadAllText(ContextFilePath));
            return saved?.CachedItems.Values.All(item => item != null) == true ? saved : null;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    void Purge(int thresholdDays)
    {
        foreach (var (url, item) in context.CachedItems)
        {
            bool isLost = item.FileDescriptor is { } file && !IsCachedFile(file.Path);
            if (!isLost && Time.UtcNow - item.LastUseTime <= TimeSpan.FromDays(thresholdDays)) continue;
            context.CachedItems.Remove(url);
            DeleteCachedFile(item.FileDescriptor?.Path);
        }
    }

    /// <summary>The index is only a file on the disk: a path in it that leads out of the cache is neither shown nor deleted.</summary>
    bool IsCachedFile(string? path) =>
        File.Exists(path) && Path.GetFullPath(path).StartsWith(DataPath + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    void DeleteCachedFile(string? path)
    {
        if (IsCachedFile(path)) File.Delete(path!);
    }
}
