using System.Collections;
using Engine;
using Engine.Sound;
using Modules.General.HelperClasses;

/// <summary>
/// A cache of the OGG clips below "StreamingAssets", within the budget of <see cref="QvSoundsSettings"/>. Files are read and decoded on
/// other threads; the clips that were asked for longest ago are unloaded first.
/// </summary>
public sealed class StreamingAudioBuffer : Component
{
    public const string STREAMING_ASSETS_FOLDER = "StreamingAssets";

    /// <summary>From bytes to megabytes.</summary>
    public const float MB_MULTIPLIER = 9.7e-7f;

    readonly Dictionary<string, BufferItem> cachedClips = [];

    /// <summary>The clips being loaded, each with its waiting callbacks.</summary>
    readonly Dictionary<string, List<Action<SoundClip?>?>> loadingClips = [];

    string streamingAssetsPath = "";

    /// <summary>In megabytes of files.</summary>
    public float CurrentBufferSize { get; private set; }

    /// <summary>Calls back with the clip: at once if it is cached, and with null if its file is missing or damaged.</summary>
    /// <param name="clipName">The key in the cache.</param>
    /// <param name="clipPath">A path through "StreamingAssets", or the part after that word.</param>
    /// <param name="isStreaming">Whether the clip is decoded piece by piece while it plays, instead of whole when it loads.</param>
    public void LoadClip(string clipName, string clipPath, bool isStreaming, Action<SoundClip?>? onFinish)
    {
        if (cachedClips.TryGetValue(clipName, out var cached))
        {
            cached.UpdateLastLoadTime();
            onFinish?.Invoke(cached.Clip);
        }
        else if (loadingClips.TryGetValue(clipName, out var waiting))
        {
            waiting.Add(onFinish);
        }
        else
        {
            loadingClips.Add(clipName, [onFinish]);
            if (!StartRoutine(Load(clipName, clipPath, isStreaming)).IsRunning) CompleteRequests(clipName, null);
        }
    }

    /// <summary>Takes a clip out of the cache, and destroys it after so many seconds.</summary>
    public void UnloadClip(string audioClipNameToUnload, float time = 0)
    {
        if (!cachedClips.Remove(audioClipNameToUnload, out var item)) return;
        CurrentBufferSize -= item.MemorySize;
        Destroy(item.Clip, time);
    }

    /// <summary>Unloads clips that are neither playing nor paused, until more than the settings' amount is free.</summary>
    public void UnloadAssets()
    {
        var settings = QvSoundsSettings.Instance;
        var inUse = SoundsManager.GetUsedAudioClipNames();
        float freed = 0;
        float delay = 0;
        foreach (var (name, item) in cachedClips.Where(pair => !inUse.Contains(pair.Key)).OrderBy(pair => pair.Value.LastLoadTime).ToList())
        {
            UnloadClip(name, delay);
            delay += settings.DelayToUnloadClip;
            freed += item.MemorySize;
            if (freed > settings.ClipsSizeToUnload) return;
        }
    }

    protected override void OnCreated() => streamingAssetsPath = PathUtils.AppendWwwFilePrefix(PathUtils.GetDataRoot);

    /// <summary>Disabling stops the loading routines, so their requests must be failed.</summary>
    protected override void OnDisabled()
    {
        foreach (string clipName in loadingClips.Keys.ToArray()) CompleteRequests(clipName, null);
    }

    IEnumerator Load(string clipName, string clipPath, bool isStreaming)
    {
        string relativePath = clipPath.Contains(STREAMING_ASSETS_FOLDER)
            ? PathUtils.GetPathBelow(STREAMING_ASSETS_FOLDER, clipPath)
            : clipPath;
        var download = new Download(streamingAssetsPath + relativePath);
        var decoding = download.Completion.ContinueWith(
            _ => download.Error is { } error ? throw new IOException(error) : SoundClip.FromOgg(clipName, download.Bytes, isStreaming),
            TaskScheduler.Default);
        do yield return null;
        while (!decoding.IsCompleted);

        if (decoding.Exception?.InnerException is { } failure)
        {
            Log.Error($"The sound file \"{clipPath}\" can't be played. {failure.Message}", this);
            CompleteRequests(clipName, null);
            yield break;
        }
        var item = new BufferItem(decoding.Result, download.Bytes.Length * MB_MULTIPLIER);
        item.UpdateLastLoadTime();
        cachedClips.Add(clipName, item);
        CurrentBufferSize += item.MemorySize;
        CompleteRequests(clipName, item.Clip);
        if (CurrentBufferSize > QvSoundsSettings.Instance.MaxBufferSize) UnloadAssets();
    }

    void CompleteRequests(string clipName, SoundClip? clip)
    {
        if (!loadingClips.Remove(clipName, out var waiting)) return;
        foreach (var onFinish in waiting) onFinish?.Invoke(clip);
    }

    /// <param name="memorySize">The size of its file, in megabytes.</param>
    public sealed class BufferItem(SoundClip clip, float memorySize)
    {
        public SoundClip Clip => clip;

        public float MemorySize => memorySize;

        /// <summary>Real seconds since the start at which the clip was last asked for.</summary>
        public float LastLoadTime { get; private set; } = float.MaxValue;

        public void UpdateLastLoadTime() => LastLoadTime = (float)Time.Real;
    }
}
