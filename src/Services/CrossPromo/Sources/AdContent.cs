namespace Modules.CrossPromo;

/// <summary>A promotion with its media on the disk. Disposing it releases the files.</summary>
public interface IAdContent<out TAdData> : IDisposable
{
    TAdData AdData { get; }

    void AddImpressionCallback(Action<AdImpressionResult>? callback);

    /// <summary>Ends the show: calls the callbacks once, and forgets them.</summary>
    void SetImpressionResult(AdImpressionResult result);
}

/// <summary>Base of the two kinds of content.</summary>
public abstract class AdContent<TAdData>(TAdData adData) : IAdContent<TAdData>
{
    Action<AdImpressionResult>? impressionCallback;

    public TAdData AdData => adData;

    /// <summary>Where it is shown.</summary>
    public string Placement { get; set; } = "";

    public void AddImpressionCallback(Action<AdImpressionResult>? callback) => impressionCallback += callback;

    public void SetImpressionResult(AdImpressionResult result) => Interlocked.Exchange(ref impressionCallback, null)?.Invoke(result);

    public abstract void Dispose();
}

/// <summary>The creatives of an interstitial; each may be null.</summary>
public sealed class InterstitialAdContent(IInterstitialAdData adData) : AdContent<IInterstitialAdData>(adData)
{
    public IContentFileDescriptor? VideoFile { get; init; }
    public IContentFileDescriptor? PlayableAdFile { get; init; }
    public IContentFileDescriptor? ImageFile { get; init; }

    IContentFileDescriptor?[] Files => [VideoFile, PlayableAdFile, ImageFile];

    public void RetainReferences()
    {
        foreach (var file in Files) file?.RetainReference();
    }

    public void ReleaseReference()
    {
        foreach (var file in Files) file?.ReleaseReference();
    }

    public override void Dispose() => ReleaseReference();
}

/// <summary>The video of the in-game panel.</summary>
public sealed class InGameVideoAdContent : AdContent<IInGameVideoAdData>
{
    public InGameVideoAdContent(IInGameVideoAdData adData, IContentFileDescriptor? videoFile) : base(adData)
    {
        VideoFile = videoFile;
        videoFile?.RetainReference();
    }

    /// <summary>Null if it could not be downloaded.</summary>
    public IContentFileDescriptor? VideoFile { get; }

    public override void Dispose() => VideoFile?.ReleaseReference();
}
