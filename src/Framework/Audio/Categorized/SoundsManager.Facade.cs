using Engine;
using Engine.Sound;
using Modules.General.HelperClasses;

// The static entry points. Fades are in seconds. Once the last manager was destroyed, they all do nothing.
public partial class SoundsManager
{
    static SoundsManager? Current => Instance;

    /// <summary>Plays an item just in front of the listener. Null if nothing starts.</summary>
    public static SoundObject? Play(string audioID) => PlaceAtListener() is { } position ? Play(audioID, position) : null;

    /// <summary>Plays an item at an object, and moving with it.</summary>
    public static SoundObject? Play(string audioID, Transform parentObj) => Play(audioID, parentObj.Position, parentObj, 1);

    public static SoundObject? Play(string audioID, Vector3 pos) => Play(audioID, pos, null, 1);

    /// <param name="volume">Has no effect.</param>
    public static SoundObject? Play(string audioID, Vector3 worldPosition, Transform? parentObj, float volume) =>
        Current?.Play(audioID, volume, worldPosition, parentObj, playWithoutAudioObject: false);

    /// <summary>Fades the current music out, and plays an item as the new one.</summary>
    public static SoundObject? PlayMusic(string audioID) => PlayMusic(audioID, 1, 0, 0);

    /// <summary>The same; the further arguments have no effect.</summary>
    public static SoundObject? PlayMusic(string audioID, float volume, float delay, float startTime)
    {
        if (Current is not { } manager || PlaceAtListener() is not { } position) return null;
        GetCurrentMusic()?.StopWithOwnFade();
        var music = Play(audioID, position);
        manager.currentMusic.Set(music, allowNonePoolable: true);
        music?.IsMusic = true;
        return music;
    }

    /// <returns>False if there is no music.</returns>
    public static bool StopMusic(float fadeOut = 0)
    {
        var music = GetCurrentMusic();
        music?.Stop(fadeOut);
        Current?.currentMusic.Reset();
        return music != null;
    }

    /// <returns>False if there is no music.</returns>
    public static bool PauseMusic(float fadeOut = 0)
    {
        var music = GetCurrentMusic();
        music?.Pause(true, "", fadeOut);
        return music != null;
    }

    /// <returns>False unless the music was paused, or fading out for a pause.</returns>
    public static bool UnpauseMusic(float fadeIn = 0)
    {
        if (GetCurrentMusic() is not { } music || !music.IsPaused && !music.HasPauseSources) return false;
        music.Pause(false, "", fadeIn);
        return true;
    }

    public static bool IsMusicPaused() => GetCurrentMusic() is { IsPaused: true };

    /// <summary>Null once the music has ended.</summary>
    public static SoundObject? GetCurrentMusic() => Current?.currentMusic.Get();

    /// <returns>Whether any instance of the item was playing.</returns>
    public static bool Stop(string audioID, float fadeOut = 0) => StopWhere(audioID, static _ => true, fadeOut);

    /// <summary>Stops the item's instances that hang directly below an object.</summary>
    /// <returns>Whether any instance of the item was playing, wherever it hangs.</returns>
    public static bool Stop(string audioID, Transform parentTransform, float fadeOut = 0) =>
        StopWhere(audioID, sound => sound.Transform.Parent == parentTransform, fadeOut);

    /// <summary>Paused ones too.</summary>
    public static void StopAllSounds(float fadeOut = 0)
    {
        foreach (var sound in GetPlayingAudioObjects(null, includePausedAudio: true)) sound.Stop(fadeOut);
    }

    /// <summary>Pauses the playing sounds of a category and of all below it. <see cref="PauseAllSounds"/> takes the source back.</summary>
    public static void PauseCategory(string categoryName, string pauseSource = "")
    {
        foreach (var sound in GetPlayingAudioObjects(null)) if (sound.DoesBelongToCategory(categoryName)) sound.Pause(true, pauseSource);
    }

    public static bool IsPlaying(string audioID) => GetPlayingAudioObjects(audioID).Length > 0;

    public static void SetCategoryVolume(string categoryName, float volume) => FindCategoryOrWarn(categoryName)?.Volume = volume;

    /// <summary>The category's own volume; 0 if there is no such category.</summary>
    public static float GetCategoryVolume(string categoryName) => FindCategoryOrWarn(categoryName)?.Volume ?? 0;

    /// <param name="soundID">An item's name; null or empty for all items.</param>
    public static SoundObject[] GetPlayingAudioObjects(string? soundID, bool includePausedAudio = false) =>
        Array.FindAll(RegisteredComponentController.GetAllOfType<SoundObject>(), sound =>
            sound.SubItem != null && (sound.IsPlaying || includePausedAudio && sound.IsPaused)
            && (string.IsNullOrEmpty(soundID) || sound.SoundID == soundID));

    /// <summary>The streamed clips that are playing or paused. Each call refills the same list.</summary>
    public static List<string> GetUsedAudioClipNames()
    {
        var names = InstanceIfExist?.usedClipNames ?? [];
        names.Clear();
        foreach (var sound in GetPlayingAudioObjects(null, includePausedAudio: true))
            if (sound.SubItem!.SubItemType == SoundClipType.StreamingClip) names.Add(sound.SubItem.Name);
        return names;
    }

    /// <summary>Null if the scene has none.</summary>
    public static SoundListener? GetCurrentAudioListener() => Current?.FindListener();

    static Vector3? PlaceAtListener()
    {
        if (GetCurrentAudioListener() is { } listener) return listener.Transform.Position + listener.Transform.Forward;
        CustomDebug.LogWarning("No AudioListener found in the scene");
        return null;
    }

    static bool StopWhere(string audioID, Func<SoundObject, bool> isMeant, float fadeOut)
    {
        if (Current?.FindItemOrWarn(audioID) == null) return false;
        var playing = GetPlayingAudioObjects(audioID);
        foreach (var sound in playing.Where(isMeant)) sound.Stop(fadeOut);
        return playing.Length > 0;
    }

    static SoundsCategory? FindCategoryOrWarn(string categoryName)
    {
        var category = Current?.GetCategory(categoryName);
        if (category == null) CustomDebug.LogWarning($"No audio category with name {categoryName}");
        return category;
    }
}
