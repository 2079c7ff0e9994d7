namespace Engine.Animation;

/// <summary>
/// A cut-out animation player: plays clips by name on its descendants, on several layered tracks, each with a queue. Every
/// descendant is a bone; a slot is a bone whose children are attachments, one of which is visible. Objects tagged with a skin's
/// name are visible only with that skin.
/// </summary>
public sealed class Skeleton : Component, IAnimated
{
    readonly List<TrackEntry?> tracks = [];
    readonly Pose pose = new();
    ObjectPoser? poser;

    [Authored] public ClipSet? Clips { get; set; }

    /// <summary>The animation that loops on the first track from the start.</summary>
    [Authored] public string StartAnimation { get; set; } = "";

    [Authored] public bool IsUnscaled { get; set; }

    /// <summary>The names of the skins; <see cref="SetSkin"/> ignores others.</summary>
    [Authored] public List<string> Skins { get; set; } = [];

    /// <summary>The speed factor of all tracks.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Raised for each event of every clip as its time passes.</summary>
    public event Action<TrackEntry, ClipEvent>? EventFired;

    /// <summary>The entry playing on a track, or null.</summary>
    public TrackEntry? this[int track] => track < tracks.Count ? tracks[track] : null;

    /// <summary>The duration of an animation in seconds; 0 if it doesn't exist.</summary>
    public float LengthOf(string animation) => Clips?.Find(animation)?.Length ?? 0;

    public bool Has(string animation) => Clips?.Find(animation) != null;

    /// <summary>Replaces a track's current and queued animations; null if the animation doesn't exist.</summary>
    public TrackEntry? Set(string animation, bool loops = false, int track = 0)
    {
        if (Clips?.Find(animation) is not { } clip) return null;
        var entry = new TrackEntry(clip, loops, 0);
        SetEntry(track, entry);
        return entry;
    }

    /// <summary>Queues an animation on a track; null if it doesn't exist.</summary>
    /// <param name="animation">The animation's name.</param>
    /// <param name="loops">Whether it loops until the next one starts.</param>
    /// <param name="track">The track index; higher tracks override lower ones.</param>
    /// <param name="delay">Seconds after the start of the previous entry; 0 or less waits until that has played once.</param>
    public TrackEntry? Add(string animation, bool loops = false, int track = 0, float delay = 0)
    {
        if (this[track] is not { } last) return Set(animation, loops, track);
        if (Clips?.Find(animation) is not { } clip) return null;
        while (last.Next != null) last = last.Next;
        return last.Next = new(clip, loops, delay);
    }

    /// <summary>Clears all tracks; the bones keep their current pose.</summary>
    public void Clear()
    {
        for (int i = 0; i < tracks.Count; i++) SetEntry(i, null);
    }

    /// <summary>Restores the setup pose of all bones.</summary>
    public void ResetToSetupPose() => poser?.Restore();

    /// <summary>Finds a descendant by name; null if there is no such bone.</summary>
    public Transform? Bone(string name) => FindDescendant(Transform, name);

    /// <summary>Shows one child of a slot, or hides all for null. Does nothing if the slot has no such child.</summary>
    public void SetAttachment(string slot, string? attachment)
    {
        if (Bone(slot) is not { } at || attachment != null && at.Find(attachment) == null) return;
        foreach (var child in at.Children) child.SceneObject.SetActive(child.Name == attachment);
    }

    public void SetSkin(string skin)
    {
        if (Skins.Contains(skin)) ApplySkin(Transform, skin);
    }

    public void Advance(float seconds)
    {
        if (Clips == null) return;
        bool plays = false;
        for (int i = 0; i < tracks.Count; i++)
        {
            if (tracks[i] is not { } entry) continue;
            AdvanceEntry(i, entry, seconds * Speed);
            plays = true;
        }
        if (!plays) return;
        pose.Clear();
        foreach (var entry in tracks) entry?.Clip.Sample(entry.ClipTimeAt(entry.Time), pose);
        (poser ??= new(Transform, Clips.Name, Clips.Clips)).ApplyPose(pose, seconds);
    }

    protected internal override void OnCreated()
    {
        if (this[0] == null) Set(StartAnimation, loops: true);
    }

    protected internal override void OnEnabled() => AnimationRunner.Add(this);

    protected internal override void OnDisabled() => AnimationRunner.Remove(this);

    void SetEntry(int track, TrackEntry? entry)
    {
        while (tracks.Count <= track) tracks.Add(null);
        var last = tracks[track];
        tracks[track] = entry;
        last?.End();
    }

    void AdvanceEntry(int track, TrackEntry entry, float seconds)
    {
        float from = entry.Time, to = from + seconds * entry.Speed;
        entry.Time = to;
        RaiseEvents(entry, from, to);
        for (int loop = entry.LoopsAt(from); loop < entry.LoopsAt(to); loop++) entry.Complete();
        if (!ReferenceEquals(this[track], entry) || entry.Next is not { } next) return;
        float start = next.Delay > 0 ? next.Delay : entry.Clip.Length;
        if (to < start) return;
        SetEntry(track, next);
        // The remainder of this time step belongs to the next entry.
        if (ReferenceEquals(this[track], next)) AdvanceEntry(track, next, to - start);
    }

    void RaiseEvents(TrackEntry entry, float from, float to)
    {
        if (EventFired == null || to <= from) return;
        foreach (var e in entry.Clip.Events)
        {
            float first = entry.Loops ? MathF.Ceiling((from - e.Time) / entry.Clip.Length) * entry.Clip.Length + e.Time : e.Time;
            if (first >= from && first < to) EventFired(entry, e);
        }
    }

    void ApplySkin(Transform at, string skin)
    {
        foreach (var child in at.Children)
        {
            if (Skins.Contains(child.SceneObject.Tag)) child.SceneObject.SetActive(child.SceneObject.Tag == skin);
            ApplySkin(child, skin);
        }
    }

    static Transform? FindDescendant(Transform at, string name)
    {
        foreach (var child in at.Children)
        {
            if (child.Name == name) return child;
            if (FindDescendant(child, name) is { } found) return found;
        }
        return null;
    }
}
