namespace Engine.Animation;

/// <summary>An animation event at a time in seconds. If IsCall, it calls the method of that name, with Text as its argument.</summary>
public readonly record struct ClipEvent(float Time, string Name, bool IsCall = false, string? Text = null);

readonly record struct StringKey(float Time, int Channel, string? Value);

/// <summary>An animation clip: a track per channel, string keys (such as the facial expression) and named events.</summary>
public sealed class Clip
{
    public required string Name { get; init; }

    public required float Length { get; init; }

    public required bool Loops { get; init; }

    /// <summary>The ground speed at which the feet don't slide, in units per second.</summary>
    public float Speed { get; init; }

    public required IReadOnlyList<ClipEvent> Events { get; init; }

    internal (int Channel, Track Track)[] Tracks { get; init; } = [];

    internal StringKey[] StringKeys { get; init; } = [];

    public void Sample(float time, Pose pose)
    {
        foreach (var (channel, track) in Tracks) pose[channel] = track.Evaluate(time);
        float now = Loops ? time % Length : time;
        foreach (var key in StringKeys) if (key.Time <= now + 1e-4f) pose.SetString(key.Channel, key.Value);
    }

    /// <summary>A copy of the clip, mirrored left to right.</summary>
    internal Clip Mirror(string name) => Copy(name, 1, [.. Tracks.Select(t =>
        (Channel.Mirrored(t.Channel), t.Track.WithKeys(Length, key => key with { Value = Flip(t.Channel, key.Value) })))]);

    /// <summary>A copy of the clip at another speed: above 1 is faster.</summary>
    internal Clip Retime(string name, float rate) => Copy(name, rate, [.. Tracks.Select(t =>
        (t.Channel, t.Track.WithKeys(Length / rate, key => key with { Time = key.Time / rate })))]);

    Clip Copy(string name, float rate, (int, Track)[] tracks) => new()
    {
        Name = name, Length = Length / rate, Loops = Loops, Speed = Speed * rate, Tracks = tracks,
        StringKeys = [.. StringKeys.Select(key => key with { Time = key.Time / rate })],
        Events = [.. Events.Select(e => e with { Time = e.Time / rate })],
    };

    /// <summary>Limb values are relative to their own side, so only central bones change sign.</summary>
    static Vector3 Flip(int channel, Vector3 v) =>
        Channel.IsSided(channel) || Channel.PropertyOf(Channel.Name(channel)) is not ("" or "at") ? v
        : Channel.IsRotation(channel) ? new(v.X, -v.Y, -v.Z) : new(-v.X, v.Y, v.Z);
}
