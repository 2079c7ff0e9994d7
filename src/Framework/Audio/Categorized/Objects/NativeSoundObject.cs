using Engine;

/// <summary>A sound object that hands its playback to the native pool, <see cref="QvSoundManager"/>.</summary>
public class NativeSoundObject : SoundObject
{
    const float Rolloff = 1;

    static readonly PerWorld<int> globalCounter = new(() => 0);

    static readonly PerWorld<Dictionary<string, NativeSoundObject>> playingSounds = new(() =>
    {
        QvSoundManager.OnStoppedSound += OnStoppedSound;
        return [];
    });

    Vector3 lastPosition;

    /// <summary>The sound's ID in the native pool; empty while it has none.</summary>
    public string UniqueID { get; private set; } = "";

    Vector3 NativePosition => OverrideZAxis ? Transform.Position with { Z = ZAxisPosition } : Transform.Position;

    protected override void OnPlay()
    {
        var link = SubItem?.clipref;
        globalCounter.Value++;
        UniqueID = $"{link?.assetGUID}__{globalCounter.Value}";
        QvSoundManager.PlaySound(
            UniqueID, link?.StreamingAssetPath ?? "", TotalVolume, Pitch, Loop, NativePosition, MinDistance, MaxDistance, Rolloff);
        if (!playingSounds.Value.TryAdd(UniqueID, this)) CustomDebug.LogError($"register Native Sound Object twice : {this}");
    }

    protected override void ApplyPause() => QvSoundManager.PauseSound(UniqueID, IsPaused);

    protected override void StopSound()
    {
        base.StopSound();
        if (playingSounds.Value.Remove(UniqueID)) QvSoundManager.StopSound(UniqueID);
        UniqueID = "";
    }

    protected override void OnLateFrame()
    {
        IsDirty |= Transform.Position != lastPosition;
        lastPosition = Transform.Position;
        if (IsDirty && UniqueID != "")
            QvSoundManager.UpdateSound(UniqueID, TotalVolume, Pitch, Loop, NativePosition, MinDistance, MaxDistance, Rolloff);
        base.OnLateFrame();
    }

    static void OnStoppedSound(string uniqueID)
    {
        if (!playingSounds.Value.TryGetValue(uniqueID, out var sound)) return;
        sound.IsPlaying = false;
        sound.Callback?.Invoke();
    }
}
