using System.Collections;
using Engine;
using Engine.Hosting;
using Engine.Sound;
using Modules.General.HelperClasses;

/// <summary>
/// The older sound system: items by name, in a tree of categories, each play on a pooled <see cref="SoundObject"/>. It runs where a
/// scene carries this component, and is used through its static members. No scene of the game does: its sounds go through
/// <see cref="Modules.Sound.SoundManager"/>; the two share only the mixer. Fades are in seconds. Main thread only.
/// </summary>
public class SoundsManager : SingletonBehaviour<SoundsManager>
{
    const string DisabledPauseSource = "DisableAudio";
    const string ApplicationPauseSource = "ApplicationPause";

    /// <summary>The listener to use; when null, the scene's.</summary>
    [Authored] public SoundListener? AudioListenerReference;

    /// <summary>All categories, at whatever depth of the tree.</summary>
    [Authored] public SoundsCategory[] AudioCategories = [];

    /// <summary>The parameter set of sounds whose item and category have none; when null, that of the sound's template.</summary>
    [Authored] public SoundSettings? SoundSettings;

    /// <summary>The templates by <see cref="SoundClipType"/>; <see cref="SoundObjectContent"/> has the usual ones.</summary>
    [Authored] public SoundObject? SimpleSoundTemplate, NativeSoundTemplate, StreamingSoundTemplate;

    /// <summary>Stored with the manager, and not read: a template decides for itself whether it is pooled.</summary>
    [Authored] public bool Persistent;
    [Authored] public bool UnloadAudioClipsOnDestroy;
    [Authored] public bool UsePooledAudioObjects = true;

    /// <summary>Starts sounds that would be silent, too.</summary>
    [Authored] public bool PlayWithZeroVolume;

    [Authored] StreamingAudioBuffer? streamingAudioBuffer;
    [Authored] bool audioDisabled;
    [Authored] float mainVolume = 1;

    readonly Dictionary<string, SoundItem> items = [];
    readonly PoolableReference<SoundObject> currentMusic = new();
    readonly List<string> usedClipNames = [];

    SoundListener? currentAudioListener;
    Vector3 listenerLastPosition;

    /// <summary>Unscaled seconds since this manager's first frame; -1 before it.</summary>
    double systemTime = -1;

    double lastSystemTime = -1;

    /// <summary>The volume of all sounds.</summary>
    public float Volume
    {
        get => mainVolume;
        set
        {
            if (mainVolume == value) return;
            mainVolume = value;
            foreach (var sound in GetPlayingAudioObjects(null, includePausedAudio: true)) sound.RefreshMasterVolume();
        }
    }

    /// <summary>Pauses all sounds, and refuses new ones.</summary>
    public bool DisableAudio
    {
        get => audioDisabled;
        set
        {
            if (audioDisabled == value) return;
            PauseAllSounds(value, DisabledPauseSource);
            audioDisabled = value;
        }
    }

    /// <summary>The cache of streamed clips; added to this object when first needed.</summary>
    public StreamingAudioBuffer StreamingAudioBuffer
    {
        get => SceneObject.GetRequiredComponent(ref streamingAudioBuffer);
        set => streamingAudioBuffer = value;
    }

    /// <summary>Null once the last manager has been destroyed; the static entry points then do nothing.</summary>
    static SoundsManager? Current => Instance;

    /// <summary>Plays an item just in front of the listener. Null if nothing starts.</summary>
    public static SoundObject? Play(string audioID) => PositionAtListener() is { } position ? Play(audioID, position) : null;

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
        if (Current is not { } manager || PositionAtListener() is not { } position) return null;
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

    /// <summary>Stops the item's instances that are direct children of an object.</summary>
    /// <returns>Whether any instance of the item was playing, whatever its parent.</returns>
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

    /// <summary>The first category of exactly that name, or null.</summary>
    public SoundsCategory? GetCategory(string categoryName)
    {
        foreach (var category in AudioCategories) if (category.Name == categoryName) return category;
        return null;
    }

    /// <summary>The item of that name, or null. Of two with one name the first counts, and the second is logged.</summary>
    public SoundItem? GetAudioItem(string audioID)
    {
        ValidateSounds();
        items.Clear();
        foreach (var category in AudioCategories)
        {
            foreach (var item in category.AudioItems)
                if (!items.TryAdd(item.Name, item)) CustomDebug.LogError($"{item.Name} {category.Name}");
        }
        return items.GetValueOrDefault(audioID);
    }

    /// <summary>Null for <see cref="SoundClipType.Unknown"/>, or where none is set.</summary>
    public SoundObject? GetTemplate(SoundClipType type) => type switch
    {
        SoundClipType.Clip => SimpleSoundTemplate,
        SoundClipType.StreamingClip => StreamingSoundTemplate,
        SoundClipType.Native => NativeSoundTemplate,
        _ => null,
    };

    /// <summary>Links categories, items and variants to their owners. Every lookup does it, so the tree may change at any time.</summary>
    public void ValidateSounds()
    {
        foreach (var category in AudioCategories) category.Initialize(this);
    }

    public void PauseAllSounds(bool isPaused, string pauseSource)
    {
        foreach (var sound in GetPlayingAudioObjects(null, includePausedAudio: true)) sound.Pause(isPaused, pauseSource);
    }

    /// <summary>Picks a variant of an initialized item and plays it, without the item's limits. Null if nothing starts.</summary>
    /// <param name="playWithoutAudioObject">Has no effect.</param>
    /// <param name="useExistingAudioObj">Has no effect.</param>
    public SoundObject? PlayAudioItem(SoundItem item, Vector3 worldPosition, Transform? parentObj = null,
        bool playWithoutAudioObject = false, SoundObject? useExistingAudioObj = null)
    {
        if (item.ChooseSubItems(item.SubItemPickMode) is not [var subItem]) return null;
        item.lastPlayedTime = systemTime;
        return PlayAudioSubItem(item.Category!, item, subItem, worldPosition, parentObj, false, null);
    }

    /// <summary>Plays one variant. Null if its template is missing, or it would be silent.</summary>
    /// <param name="parentObj">When null, the manager is the parent.</param>
    /// <param name="playWithoutAudioObject">Has no effect.</param>
    /// <param name="existingAudioObj">Plays on this object, where it is, instead of on one from the pool.</param>
    /// <param name="onLoad">Gets the object once its play has been requested.</param>
    public SoundObject? PlayAudioSubItem(SoundsCategory category, SoundItem item, SoundSubItem subItem, Vector3 worldPosition,
        Transform? parentObj, bool playWithoutAudioObject, SoundObject? existingAudioObj, Action<SoundObject>? onLoad = null)
    {
        if (GetTemplate(subItem.SubItemType) is not { } template)
        {
            CustomDebug.LogError($"Sound template is missing. Category: {category.Name}, item: {item.Name}, type: {subItem.SubItemType}");
            CustomDebug.LogError(subItem.clipref?.FullPath);
            return null;
        }
        float volume = subItem.DrawVolume();
        float masterVolume = mainVolume * category.VolumeTotal * item.Volume;
        if (!PlayWithZeroVolume && volume * masterVolume <= 0) return null;

        var sound = existingAudioObj ?? Spawn(template, item, worldPosition, parentObj);
        sound.Name = $"SoundObject:{subItem.Name}";
        sound.SubItem = subItem;
        sound.ApplySettings(item.SoundSettingsOverride ?? category.SoundSettingsOverride ?? SoundSettings ?? template);
        if (item.overrideAudioSourceSettings)
        {
            sound.MinDistance = item.audioSource_MinDistance;
            sound.MaxDistance = item.audioSource_MaxDistance;
        }
        sound.Volume = volume;
        sound.MasterVolume = masterVolume;
        sound.Loop = item.Loop == SoundLoopMode.LoopSubitem;
        sound.Pan = subItem.Pan2D;
        sound.Pitch = subItem.GetPitch();
        sound.Play(subItem.DrawDelay() + item.Delay, subItem.FadeIn);
        onLoad?.Invoke(sound);
        return sound;
    }

    /// <summary>Plays an item by name, within its limits. Null if nothing starts.</summary>
    /// <param name="volume">Has no effect.</param>
    protected SoundObject? Play(string audioID, float volume, Vector3 worldPosition, Transform? parentObj, bool playWithoutAudioObject,
        SoundObject? useExistingAudioObject = null)
    {
        if (audioDisabled || FindItemOrWarn(audioID) is not { } item) return null;
        if (item.lastPlayedTime > 0 && systemTime < item.lastPlayedTime + item.MinTimeBetweenPlays) return null;
        if (!MakeRoomFor(item)) return null;
        bool playsAllVariants = item.SubItemPickMode == SoundPickSubItemMode.Simultaneously;
        if (playsAllVariants) item.ResetLastChosen();
        var sound = PlayAudioItem(item, worldPosition, parentObj, playWithoutAudioObject, useExistingAudioObject);
        if (playsAllVariants) StartRoutine(PlayFurtherVariants(item, worldPosition, parentObj));
        return sound;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ValidateSounds();
        Visibility.Changed += OnVisibilityChanged;
    }

    protected override void OnFrame()
    {
        SendListenerPosition();
        double now = SystemTime.timeSinceLaunch;
        systemTime = lastSystemTime < 0 ? 0 : systemTime + now - lastSystemTime;
        lastSystemTime = now;
    }

    protected override void OnDestroyed()
    {
        Visibility.Changed -= OnVisibilityChanged;
        StopAllSounds();
        base.OnDestroyed();
    }

    void OnVisibilityChanged(bool isVisible) => PauseAllSounds(!isVisible, ApplicationPauseSource);

    SoundItem? FindItemOrWarn(string audioID)
    {
        var item = GetAudioItem(audioID);
        if (item == null) CustomDebug.LogWarning($"Audio item with name '{audioID}' does not exist");
        return item;
    }

    /// <returns>False if the item is at its limit, and skips further plays.</returns>
    static bool MakeRoomFor(SoundItem item)
    {
        if (item.MaxInstanceCount <= 0) return true;
        var playing = GetPlayingAudioObjects(item.Name);
        if (playing.Length < item.MaxInstanceCount) return true;
        if (item.SkipWhenExeeded) return false;
        // One that is fading out already would ignore the stop.
        playing.Where(sound => !sound.IsStopped).MinBy(sound => sound.StartPlayingTime)?.StopWithOwnFade();
        return true;
    }

    IEnumerator PlayFurtherVariants(SoundItem item, Vector3 worldPosition, Transform? parentObj)
    {
        bool hasParent = parentObj != null;
        for (int i = 1; i < item.subItems.Length; i++)
        {
            if (item.delayBetweenSubItemsInSequence >= 0) yield return Wait.Seconds(item.delayBetweenSubItemsInSequence);
            if (hasParent && parentObj == null || audioDisabled) yield break;
            PlayAudioItem(item, worldPosition, parentObj);
        }
    }

    SoundObject Spawn(SoundObject template, SoundItem item, Vector3 worldPosition, Transform? parentObj)
    {
        var instance = ObjectPoolController.Instantiate(template.SceneObject, worldPosition, Quaternion.Identity);
        if (!item.DestroyOnLoad) instance.KeepAcrossScenes();
        instance.Transform.SetParent(parentObj == null ? Transform : parentObj);
        return instance.GetComponent<SoundObject>()!;
    }

    void SendListenerPosition()
    {
        if (FindListener() is not { } listener || listener.Transform.Position == listenerLastPosition) return;
        listenerLastPosition = listener.Transform.Position;
        QvSoundManager.SetListenerPosition(listenerLastPosition);
    }

    SoundListener? FindListener()
    {
        if (currentAudioListener == null)
            currentAudioListener = AudioListenerReference == null ? SoundListener.Current : AudioListenerReference;
        return currentAudioListener;
    }

    static Vector3? PositionAtListener()
    {
        if (GetCurrentAudioListener() is { } listener) return listener.Transform.Position + listener.Transform.Forward;
        CustomDebug.LogWarning("No AudioListener found in the scene");
        return null;
    }

    static bool StopWhere(string audioID, Func<SoundObject, bool> filter, float fadeOut)
    {
        if (Current?.FindItemOrWarn(audioID) == null) return false;
        var playing = GetPlayingAudioObjects(audioID);
        foreach (var sound in playing.Where(filter)) sound.Stop(fadeOut);
        return playing.Length > 0;
    }

    static SoundsCategory? FindCategoryOrWarn(string categoryName)
    {
        var category = Current?.GetCategory(categoryName);
        if (category == null) CustomDebug.LogWarning($"No audio category with name {categoryName}");
        return category;
    }
}
