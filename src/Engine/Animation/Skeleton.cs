namespace Engine.Animation;

/// <summary>
/// Plays clips by name on the objects below, as cartoons of flat parts do: several tracks over each other, each with a
/// queue. An object below is a bone; a slot is one whose children are its attachments, of which one shows. Objects tagged
/// with the name of a skin show only with that skin.
/// </summary>
public sealed class Skeleton : Component, IMoving
{
    readonly List<TrackEntry?> tracks = [];
    readonly Pose pose = new();
    ObjectPoser? poser;

    [Authored] public ClipSet? Clips { get; set; }

    /// <summary>Played on the first track from the beginning, again and again.</summary>
    [Authored] public string StartAnimation { get; set; } = "";

    [Authored] public bool IsUnscaled { get; set; }

    /// <summary>Names of the skins; others change nothing.</summary>
    [Authored] public List<string> Skins { get; set; } = [];

    /// <summary>Tempo of everything.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The events of all clips as their moments pass.</summary>
    public event Action<TrackEntry, ClipEvent>? EventFired;

    /// <summary>What plays on a track now.</summary>
    public TrackEntry? this[int track] => track < tracks.Count ? tracks[track] : null;

    /// <summary>Seconds, or 0 if there is no such animation.</summary>
    public float LengthOf(string animation) => Clips?.Find(animation)?.Length ?? 0;

    public bool Has(string animation) => Clips?.Find(animation) != null;

    /// <summary>Replaces all that a track plays and has queued; none if there is no such animation.</summary>
    public TrackEntry? Set(string animation, bool loops = false, int track = 0)
    {
        if (Clips?.Find(animation) is not { } clip) return null;
        var entry = new TrackEntry(clip, loops, 0);
        Put(track, entry);
        return entry;
    }

    /// <summary>Plays it after what the track has queued so far.</summary>
    /// <param name="animation">Its name.</param>
    /// <param name="loops">Again and again, until the next one.</param>
    /// <param name="track">Later tracks move what earlier ones move too.</param>
    /// <param name="delay">Seconds after the start of the entry before; 0 or less for when that has been shown once.</param>
    public TrackEntry? Add(string animation, bool loops = false, int track = 0, float delay = 0)
    {
        if (this[track] is not { } last) return Set(animation, loops, track);
        if (Clips?.Find(animation) is not { } clip) return null;
        while (last.Next != null) last = last.Next;
        return last.Next = new(clip, loops, delay);
    }

    public void Clear(int track) => Put(track, null);

    /// <summary>Ends everything; the parts stay as they are until something moves them.</summary>
    public void Clear()
    {
        for (int i = 0; i < tracks.Count; i++) Put(i, null);
    }

    /// <summary>Puts all parts back to where they stood at first.</summary>
    public void Rest() => poser?.Release();

    /// <summary>A part anywhere below, by its name.</summary>
    public Transform? Bone(string name) => Below(Transform, name);

    /// <summary>Shows one child of a slot, or none; nothing happens if the slot has no such child.</summary>
    public void SetAttachment(string slot, string? attachment)
    {
        if (Bone(slot) is not { } at || attachment != null && at.Find(attachment) == null) return;
        foreach (var child in at.Children) child.SceneObject.SetActive(child.Name == attachment);
    }

    public void SetSkin(string skin)
    {
        if (Skins.Contains(skin)) Dress(Transform, skin);
    }

    public void Advance(float seconds)
    {
        if (Clips == null) return;
        bool plays = false;
        for (int i = 0; i < tracks.Count; i++)
        {
            if (tracks[i] is not { } entry) continue;
            Move(i, entry, seconds * Speed);
            plays = true;
        }
        if (!plays) return;
        pose.Clear();
        foreach (var entry in tracks) entry?.Clip.Sample(entry.MomentAt(entry.Time), pose);
        (poser ??= new(Transform, Clips.Name, Clips.Clips)).Take(pose, seconds);
    }

    protected internal override void OnCreated()
    {
        if (this[0] == null) Set(StartAnimation, loops: true);
    }

    protected internal override void OnEnabled() => AnimationRunner.Add(this);

    protected internal override void OnDisabled() => AnimationRunner.Remove(this);

    void Put(int track, TrackEntry? entry)
    {
        while (tracks.Count <= track) tracks.Add(null);
        var last = tracks[track];
        tracks[track] = entry;
        last?.End();
    }

    void Move(int track, TrackEntry entry, float seconds)
    {
        float from = entry.Time, to = from + seconds * entry.Speed;
        entry.Time = to;
        Tell(entry, from, to);
        for (int round = entry.RoundsAt(from); round < entry.RoundsAt(to); round++) entry.Complete();
        if (!ReferenceEquals(this[track], entry) || entry.Next is not { } next) return;
        float start = next.Delay > 0 ? next.Delay : entry.Clip.Length;
        if (to < start) return;
        Put(track, next);
        // What is left of this step belongs to the next one.
        if (ReferenceEquals(this[track], next)) Move(track, next, to - start);
    }

    void Tell(TrackEntry entry, float from, float to)
    {
        if (EventFired == null || to <= from) return;
        foreach (var e in entry.Clip.Events)
        {
            float first = entry.Loops ? MathF.Ceiling((from - e.Time) / entry.Clip.Length) * entry.Clip.Length + e.Time : e.Time;
            if (first >= from && first < to) EventFired(entry, e);
        }
    }

    void Dress(Transform at, string skin)
    {
        foreach (var child in at.Children)
        {
            if (Skins.Contains(child.SceneObject.Tag)) child.SceneObject.SetActive(child.SceneObject.Tag == skin);
            Dress(child, skin);
        }
    }

    static Transform? Below(Transform at, string name)
    {
        foreach (var child in at.Children)
        {
            if (child.Name == name) return child;
            if (Below(child, name) is { } found) return found;
        }
        return null;
    }
}
