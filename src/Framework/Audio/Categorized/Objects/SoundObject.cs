using System.Collections;
using Engine;
using Modules.General.HelperClasses;

/// <summary>
/// One play of a variant in the <see cref="SoundsManager"/>, which the game doesn't use: it waits out its delay, fades, pauses by named sources, and returns to its pool when it has finished. So
/// hold it in a <see cref="PoolableReference{T}"/>. Delays are in real seconds, fades in seconds of game time.
/// </summary>
public class SoundObject : RegisteredComponent
{
    [Authored] bool mute;
    [Authored] bool loop;
    [Authored] float volume = 1;
    [Authored] float masterVolume = 1;
    [Authored] float pitch = 1;
    [Authored] float pan;
    [Authored] float spread;
    [Authored] float spatialBlend;
    [Authored] float minDistance = 1;
    [Authored] float maxDistance = 500;
    [Authored] bool overrideZAxis;
    [Authored] float zAxisPosition;
    [Authored] int priority = 128;

    readonly HashSet<string> pauseSources = [];
    readonly SoundFader fader = new();

    Routine? fading;
    bool isPaused;
    bool scheduledNextItem;
    float totalPlayingTime;

    /// <summary>The variant; null until the manager has given it one.</summary>
    public SoundSubItem? SubItem
    {
        get;
        internal set
        {
            field = value;
            ApplySubItem();
        }
    }

    /// <summary>The name of the variant's item.</summary>
    public string? SoundID => SubItem?.Item?.Name;

    /// <summary>Also while it waits for its start.</summary>
    public bool IsPlaying { get; protected set; } = true;

    public bool IsPaused
    {
        get => isPaused;
        internal set
        {
            if (isPaused == value) return;
            isPaused = value;
            ApplyPause();
        }
    }

    /// <summary>Played as the manager's music.</summary>
    public bool IsMusic { get; set; }

    /// <summary>Unscaled seconds played since the start.</summary>
    public float PlayingTime { get; private set; }

    /// <summary>Real seconds since the program's start at which the play was requested.</summary>
    public float StartPlayingTime { get; internal set; }

    /// <summary>Above 0, the sound ends after so many unscaled seconds of play.</summary>
    public float PlayingDuration { get; set; }

    /// <summary>Called when a native or streaming sound ends.</summary>
    public Action? Callback { get; set; }

    public Transform CachedTransfrom => Transform;

    /// <summary>It was told to stop; it may still be fading out.</summary>
    internal bool IsStopped { get; private set; }

    /// <summary>It is paused by a source, or fading out for that.</summary>
    internal bool HasPauseSources => pauseSources.Count > 0;

    /// <summary>Between the request to play and the start. Nothing sounds yet, but the object has not finished.</summary>
    protected bool IsWaitingToStart { get; private set; }

    public bool Mute
    {
        get => mute;
        set { if (Change(ref mute, value)) ApplyMuteChange(); }
    }

    public bool Loop
    {
        get => loop;
        set { if (Change(ref loop, value)) ApplyLoopChange(); }
    }

    /// <summary>The variant's own volume; see <see cref="TotalVolume"/>.</summary>
    public float Volume
    {
        get => volume;
        set { if (Change(ref volume, value)) ApplyVolumeChange(); }
    }

    /// <summary>The product of the manager's, the category's and the item's volumes.</summary>
    public float MasterVolume
    {
        get => masterVolume;
        set { if (Change(ref masterVolume, value)) ApplyVolumeChange(); }
    }

    /// <summary>A factor: 2 is an octave higher.</summary>
    public float Pitch
    {
        get => pitch;
        set { if (Change(ref pitch, value)) ApplyPitchChange(); }
    }

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan
    {
        get => pan;
        set { if (Change(ref pan, value)) ApplyPanChange(); }
    }

    /// <summary>In degrees.</summary>
    public float Spread
    {
        get => spread;
        set { if (Change(ref spread, value)) ApplySpreadChange(); }
    }

    /// <summary>0 is heard the same everywhere, 1 only from its place.</summary>
    public float SpatialBlend
    {
        get => spatialBlend;
        set { if (Change(ref spatialBlend, value)) ApplySpatialBlendChange(); }
    }

    public float MinDistance
    {
        get => minDistance;
        set { if (Change(ref minDistance, value)) ApplyMinDistanceChange(); }
    }

    public float MaxDistance
    {
        get => maxDistance;
        set { if (Change(ref maxDistance, value)) ApplyMaxDistanceChange(); }
    }

    /// <summary>Native playback takes <see cref="ZAxisPosition"/> in place of the object's own z.</summary>
    public bool OverrideZAxis
    {
        get => overrideZAxis;
        set { if (Change(ref overrideZAxis, value)) ApplyOverrideZAxisChange(); }
    }

    public float ZAxisPosition
    {
        get => zAxisPosition;
        set { if (Change(ref zAxisPosition, value)) ApplyZAxisPositionChange(); }
    }

    /// <summary>When there are too many sounds, larger numbers fall silent first. It takes effect at the next start.</summary>
    public int Priority { get => priority; set => priority = value; }

    /// <summary>What is heard: both volumes and the fade.</summary>
    public float TotalVolume => volume * masterVolume * fader.Fade;

    /// <summary>A parameter has changed in this frame.</summary>
    protected bool IsDirty { get; set; }

    /// <summary>Starts the sound after a delay, and not while it is paused. An inactive object does nothing.</summary>
    public virtual void Play(float delay, float fadeIn = 0)
    {
        if (BeginWaiting()) StartAfter(delay, fadeIn);
    }

    /// <summary>Pauses at once, without a source.</summary>
    public void Pause() => IsPaused = true;

    /// <summary>Adds or removes a source of pause. The sound resumes at the end of the fade that follows the removal of the last.</summary>
    public void Pause(bool pause, string pauseSource, float fadeTime = 0)
    {
        if (IsStopped) return;
        if (pause)
        {
            pauseSources.Add(pauseSource);
            fader.FadeOut(fadeTime);
        }
        else
        {
            if (!pauseSources.Remove(pauseSource) || HasPauseSources) return;
            fader.FadeIn(fadeTime);
        }
        RunFade(fadeTime, () => IsPaused = pause);
    }

    /// <summary>Stops after the fade; a paused sound stops at once. A second call does nothing.</summary>
    public virtual void Stop(float fadeOut = 0)
    {
        if (IsStopped) return;
        IsStopped = true;
        StopRoutines();
        fader.FadeOut(fadeOut);
        if (fadeOut > 0 && IsActive && !isPaused && !IsWaitingToStart) RunFade(fadeOut, StopSound);
        else StopSound();
    }

    /// <summary>Copies another object's parameters, all but <see cref="Loop"/>.</summary>
    public virtual void ApplySettings(SoundObject source)
    {
        Mute = source.Mute;
        priority = source.priority;
        Volume = source.Volume;
        masterVolume = source.masterVolume;
        Pitch = source.Pitch;
        Pan = source.Pan;
        SpatialBlend = source.SpatialBlend;
        Spread = source.Spread;
        MinDistance = source.MinDistance;
        MaxDistance = source.MaxDistance;
        OverrideZAxis = source.OverrideZAxis;
        ZAxisPosition = source.ZAxisPosition;
    }

    /// <summary>Returns the object to its pool, or destroys it if it has none.</summary>
    public virtual void DestroyAudioObject()
    {
        StopAtOnce();
        // These belong to one play, and must not reach the object's next one.
        IsMusic = false;
        Callback = null;
        PlayingDuration = 0;
        totalPlayingTime = 0;
        ObjectPoolController.Destroy(SceneObject);
    }

    public virtual bool IsFinish() => !IsPlaying && !isPaused;

    internal void StopWithOwnFade() => Stop(SubItem?.FadeOut ?? 0);

    /// <summary>Whether the item's category, or one above it, has that name.</summary>
    internal bool DoesBelongToCategory(string categoryName)
    {
        for (var category = SubItem?.Item?.Category; category != null; category = category.ParentCategory)
            if (category.Name == categoryName) return true;
        return false;
    }

    internal void RefreshMasterVolume()
    {
        if (SubItem?.Item is { Category: { SoundsManager: { } manager } category } item)
            MasterVolume = manager.Volume * item.Volume * category.VolumeTotal;
    }

    // Each parameter's setter calls its hook, where a subclass passes the new value to whatever plays the sound.
    protected virtual void ApplyMuteChange() { }
    protected virtual void ApplyLoopChange() { }
    protected virtual void ApplyPriorityChange() { }
    protected virtual void ApplyVolumeChange() { }
    protected virtual void ApplyPitchChange() { }
    protected virtual void ApplyPanChange() { }
    protected virtual void ApplySpatialBlendChange() { }
    protected virtual void ApplySpreadChange() { }
    protected virtual void ApplyMinDistanceChange() { }
    protected virtual void ApplyMaxDistanceChange() { }
    protected virtual void ApplyOverrideZAxisChange() { }
    protected virtual void ApplyZAxisPositionChange() { }

    protected virtual void ApplySubItem() { }

    protected virtual void ApplyPause() { }

    /// <summary>Makes the sound heard, after the delay.</summary>
    protected virtual void OnPlay() { }

    /// <summary>Silences the sound, after the fade. Overrides call the base.</summary>
    protected virtual void StopSound()
    {
        PlayingTime = 0;
        isPaused = false;
        IsPlaying = false;
        IsWaitingToStart = false;
        scheduledNextItem = false;
        pauseSources.Clear();
    }

    /// <summary>The first half of <see cref="Play"/>.</summary>
    /// <param name="isHeld">Counts as paused until the start.</param>
    /// <returns>False for an inactive object.</returns>
    protected bool BeginWaiting(bool isHeld = false)
    {
        StopRoutines();
        IsPlaying = SceneObject.IsActive;
        if (!IsPlaying) return false;
        Enabled = true;
        IsStopped = false;
        isPaused = isHeld;
        IsWaitingToStart = true;
        StartPlayingTime = (float)Time.Real;
        pauseSources.Clear();
        return true;
    }

    /// <summary>The second half of <see cref="Play"/>.</summary>
    protected void StartAfter(float delay, float fadeIn) => StartRoutine(WaitAndStart(delay, fadeIn));

    protected override void OnFrame()
    {
        if (!IsPlaying || isPaused) return;
        RefreshMasterVolume();
        if (IsWaitingToStart) return;
        PlayingTime += Time.UnscaledDelta;
        totalPlayingTime += Time.UnscaledDelta;
        if (PlayingDuration > 0 && totalPlayingTime > PlayingDuration) DestroyAudioObject();
    }

    protected override void OnLateFrame()
    {
        if (SubItem?.Item is { OverlapTime: > 0 } item && !IsStopped && !scheduledNextItem && PlayingTime > item.OverlapTime)
            HandOverTo(item);
        if (IsFinish()) DestroyAudioObject();
        IsDirty = false;
    }

    /// <summary>A parameter set has no variant, and stays.</summary>
    protected override void OnDisabled()
    {
        if (SubItem != null) DestroyAudioObject();
    }

    protected override void OnDestroyed()
    {
        StopAtOnce();
        base.OnDestroyed();
    }

    IEnumerator WaitAndStart(float delay, float fadeIn)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        while (HasPauseSources) yield return null;
        PlayingTime = 0;
        isPaused = false;
        IsWaitingToStart = false;
        fader.Reset();
        fader.FadeIn(fadeIn);
        OnPlay();
        RunFade(fadeIn, null);
    }

    void HandOverTo(SoundItem item)
    {
        scheduledNextItem = true;
        if (IsMusic) SoundsManager.PlayMusic(item.Name);
        else SoundsManager.Play(item.Name, Transform.Position, Transform.Parent, 1);
        StopWithOwnFade();
    }

    /// <summary>Also cuts short a stop that is still fading.</summary>
    void StopAtOnce()
    {
        IsStopped = true;
        StopRoutines();
        StopSound();
    }

    void RunFade(float time, Action? action)
    {
        fading?.Stop();
        fading = IsActive ? StartRoutine(ElapseFader(time, action)) : null;
    }

    /// <summary>Ends exactly on the target. A fade of no length does so inside the call, even while game time stands still.</summary>
    IEnumerator ElapseFader(float time, Action? action)
    {
        for (float elapsed = 0; elapsed < time; elapsed += Time.Delta)
        {
            SetFadeElapsed(elapsed);
            yield return null;
        }
        SetFadeElapsed(time);
        action?.Invoke();
    }

    void SetFadeElapsed(float seconds)
    {
        fader.Elapsed = seconds;
        IsDirty = true;
        ApplyVolumeChange();
    }

    /// <returns>False if the parameter had that value already.</returns>
    bool Change<T>(ref T parameter, T value) where T : IEquatable<T>
    {
        if (parameter.Equals(value)) return false;
        parameter = value;
        IsDirty = true;
        return true;
    }
}
