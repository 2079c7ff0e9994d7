using Engine;
using Engine.Sound;

namespace Modules.UiKit;

/// <summary>An asset that holds audio clips and finds them by name.</summary>
public sealed class UiSoundStorage : SettingsAsset
{
    static readonly PerWorld<UiSoundStorage?> instance = new(() => null);

    public List<SoundClip> audioClips = [];

    /// <summary>The storage that was loaded last; null if none was.</summary>
    public static UiSoundStorage? Instance => instance.Value;

    /// <summary>The first clip of that name, or null.</summary>
    public SoundClip? GetSound(string audioClipName) => audioClips.Find(clip => clip.Name == audioClipName);

    protected override void OnLoaded() => instance.Value = this;
}
