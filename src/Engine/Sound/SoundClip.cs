namespace Engine.Sound;

/// <summary>
/// A sound that can be played. It is made, or read from disk, on another thread when it is first wanted; until then its
/// length is a good guess. A clip may have several versions, so that a repeated sound is never twice the same.
/// </summary>
public sealed class SoundClip : EngineObject
{
    /// <summary>Longer ones, which means music, leave the memory again when nobody plays them.</summary>
    const float LongSeconds = 12;

    readonly Func<Samples> make;
    readonly Lock gate = new();
    readonly WeakReference<Task<Samples>> unused = new(null!);

    Task<Samples>? kept;
    float seconds;
    int lastVersion = -1;

    internal SoundClip(string name, string category, float roughSeconds, bool loops, Func<Samples> make)
    {
        Name = name;
        Category = category;
        Loops = loops;
        Versions = [this];
        this.make = make;
        seconds = roughSeconds;
    }

    internal SoundClip(string name, SoundClip[] versions)
        : this(name, versions[0].Category, versions[0].seconds, versions[0].Loops, () => Samples.Silence) => Versions = versions;

    /// <summary>A sound that code has worked out, from -1 to 1 at 44,100 values a second for one or two channels.</summary>
    public SoundClip(string name, params float[][] channels)
        : this(name, "", (float)channels[0].Length / Samples.Rate, false, () => Samples.Silence) =>
        kept = Task.FromResult(Samples.From(channels));

    /// <summary>Decodes the bytes of an OGG Vorbis file. That takes a while, and may be done on any thread.</summary>
    /// <param name="name">For messages.</param>
    /// <param name="file">The whole file.</param>
    /// <param name="isStreamed">Keeps only the file's bytes while nobody plays the clip, and decodes them again when somebody does.</param>
    /// <exception cref="InvalidDataException">The file is no OGG Vorbis, or is damaged.</exception>
    public static SoundClip FromOgg(string name, byte[] file, bool isStreamed)
    {
        var decoded = Task.FromResult(OggDecoder.Decode(file));
        var clip = new SoundClip(name, "", decoded.Result.Seconds, false, () => OggDecoder.Decode(file)) { IsStreamed = isStreamed };
        if (isStreamed) clip.unused.SetTarget(decoded);
        else clip.kept = decoded;
        return clip;
    }

    /// <summary>Its samples leave the memory whenever nobody plays it, however short it is.</summary>
    public bool IsStreamed { get; private init; }

    /// <summary>What its recipe counts it among, such as "music".</summary>
    public string Category { get; }

    /// <summary>Made to be repeated without a seam.</summary>
    public bool Loops { get; }

    public float Seconds => Versions[0] == this ? seconds : Versions[0].Seconds;

    public IReadOnlyList<SoundClip> Versions { get; }

    /// <summary>Starts to make what is not there yet, all versions. The task ends when they can be heard at once.</summary>
    public Task Prepare() => Versions.Count == 1 ? Load() : Task.WhenAll(Versions.Select(version => version.Load()));

    /// <summary>Whoever holds the task keeps the samples in memory.</summary>
    internal Task<Samples> Load()
    {
        lock (gate)
        {
            if (kept != null) return kept;
            if (unused.TryGetTarget(out var task)) return task;
            task = Task.Run(Make);
            if (IsStreamed || seconds > LongSeconds) unused.SetTarget(task);
            else kept = task;
            return task;
        }
    }

    /// <summary>One of the versions by chance, but not the last one again.</summary>
    internal SoundClip Pick(Random chance)
    {
        if (Versions.Count == 1) return Versions[0];
        int next = chance.Next(lastVersion < 0 ? Versions.Count : Versions.Count - 1);
        if (lastVersion >= 0 && next >= lastVersion) next++;
        lastVersion = next;
        return Versions[next];
    }

    Samples Make()
    {
        var samples = Samples.Silence;
        try
        {
            samples = make();
        }
        catch (Exception error)
        {
            Log.Error($"\"{Name}\" stays silent. {(error is FormatException ? error.Message : error)}", this);
        }
        seconds = samples.Seconds;
        return samples;
    }
}
