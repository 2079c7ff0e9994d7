using Engine;

namespace Modules.General.HelperClasses;

/// <summary>A raw file in the streaming-assets folder.</summary>
public sealed class AssetStreaming : Asset
{
    internal const string STREAMING_ASSETS_FOLDER = "StreamingAssets/";

    Download? loadedWWW;

    /// <param name="projectPath">A path with "StreamingAssets/" in it.</param>
    public AssetStreaming(string projectPath)
    {
        FullPath = projectPath;
        Name = PathUtils.GetName(projectPath);
        string relativePath = PathUtils.GetPathBelow(STREAMING_ASSETS_FOLDER, projectPath);
        if (relativePath == "") return;
        StreamingAssetPath = PathUtils.AppendPathComponent(PathUtils.GetDataRoot, relativePath);
        CachedWWWStreamingAssetPath = PathUtils.AppendWwwJarPrefix(PathUtils.AppendWwwFilePrefix(StreamingAssetPath));
    }

    public string FullPath { get; }

    /// <summary>The file's name without folders and extension.</summary>
    public string Name { get; }

    /// <summary>The file path; empty if the project path isn't in that folder.</summary>
    public string StreamingAssetPath { get; } = "";

    /// <summary>The file's URL.</summary>
    public string CachedWWWStreamingAssetPath { get; } = "";

    /// <summary>True from the start of the download.</summary>
    public override bool IsLoaded => loadedWWW != null;

    /// <summary>Blocks until the file is read, so it is meant for small ones.</summary>
    public override void Load()
    {
        if (StartDownload() is not { } download) return;
        download.Completion.Wait();
        DropFailed(download);
    }

    public override void LoadAsync(Action? callback)
    {
        var download = StartDownload();
        if (download is { IsDone: false }) download.StartRoutine(Finish);
        else Finish();

        void Finish()
        {
            if (download != null) DropFailed(download);
            callback?.Invoke();
        }
    }

    /// <summary>The file, fetched when first asked for; null if it can't be read.</summary>
    public Download? GetWWW()
    {
        Load();
        return loadedWWW;
    }

    /// <summary>Calls back with the file: at once if it is there already.</summary>
    public void GetWWWAsync(Action<Download?> callback) => LoadAsync(() => callback(loadedWWW));

    public override bool Unload()
    {
        bool wasLoaded = IsLoaded;
        loadedWWW = null;
        return wasLoaded;
    }

    Download? StartDownload() => StreamingAssetPath == "" ? null : loadedWWW ??= new Download(CachedWWWStreamingAssetPath);

    void DropFailed(Download download)
    {
        if (download.Error == null || loadedWWW != download) return;
        CustomDebug.Log($"AssetLink Error WWW :: {download.Error}");
        loadedWWW = null;
    }
}
