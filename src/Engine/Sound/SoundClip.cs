namespace Engine.Sound;

/// <summary>
/// An audio clip. It is synthesized or loaded on a worker thread on first use; until then its length is an estimate. A clip may
/// have several variations, so that repeats don't sound the same.
/// </summary>
public sealed class SoundClip : EngineObject
{
    /// <summary>Clips longer than this, in seconds, are unloaded while they are not playing.</summary>
    const float LongSeconds = 12;

    readonly Func<Samples> make;
    readonly Lock gate = new();
    readonly WeakReference<Task<Samples>> unused = new(null!);

    Task<Samples>? kept;
    float seconds;
    int lastVariation = -1;
    double lastStart = double.NegativeInfinity;

    internal SoundClip(string name, string category, float roughSeconds, bool loops, Func<Samples> make)
    {
        Name = name;
        Category = category;
        Loops = loops;
        Variations = [this];
        this.make = make;
        seconds = roughSeconds;
    }

    internal SoundClip(string name, SoundClip[] versions)
        : this(name, versions[0].Category, versions[0].seconds, versions[0].Loops, () => Samples.Silence)
    {
        Variations = versions;
        MinInterval = versions[0].MinInterval;
    }

    /// <summary>Creates a clip from one or two channels of samples, from -1 to 1, at 44,100 Hz.</summary>
    public SoundClip(string name, params float[][] channels)
        : this(name, "", (float)channels[0].Length / Samples.Rate, false, () => Samples.Silence) =>
        kept = Task.FromResult(Samples.From(channels));

    /// <summary>Creates a clip from the bytes of an OGG Vorbis file. That takes a while, and may be done on any thread.</summary>
    /// <param name="name">The clip's name, for messages.</param>
    /// <param name="file">The whole file.</param>
    /// <param name="isStreamed">Whether the file is decoded piece by piece while it plays, instead of whole and now.</param>
    /// <exception cref="InvalidDataException">The file is no OGG Vorbis, or is damaged.</exception>
    public static SoundClip FromOgg(string name, byte[] file, bool isStreamed)
    {
        var decoder = new OggDecoder(file);
        int channels = decoder.Channels;
        int length = decoder.Length;
        var clip = new SoundClip(name, "", (float)length / Samples.Rate, false, () => Samples.Silence);
        if (isStreamed) clip.OpenStream = mixer => new OggStream(name, file, channels, length, mixer.StartDecoding);
        else clip.kept = Task.FromResult(decoder.ReadAll());
        return clip;
    }

    /// <summary>Opens a stream for one playback, in place of <see cref="Load"/>; null unless the clip is streamed.</summary>
    internal Func<Mixer, OggStream>? OpenStream { get; private set; }

    /// <summary>The category of its recipe, such as "music".</summary>
    public string Category { get; }

    /// <summary>Whether the clip is a seamless loop.</summary>
    public bool Loops { get; }

    public float Seconds => Variations[0] == this ? seconds : Variations[0].Seconds;

    public IReadOnlyList<SoundClip> Variations { get; }

    /// <summary>
    /// The shortest time between two starts, in seconds. A bridge breaks at many joints at once; all their cracks together would be one
    /// bang, and drown the rest of the mix.
    /// </summary>
    internal float MinInterval { get; init; }

    /// <summary>Loads the samples, which stay in memory while the task is referenced.</summary>
    internal Task<Samples> Load()
    {
        lock (gate)
        {
            if (kept != null) return kept;
            if (unused.TryGetTarget(out var task)) return task;
            task = Task.Run(Make);
            if (seconds > LongSeconds) unused.SetTarget(task);
            else kept = task;
            return task;
        }
    }

    /// <summary>Whether the clip may start now. If so, the next <see cref="MinInterval"/> begins.</summary>
    internal bool TryStart()
    {
        if (Time.Real - lastStart < MinInterval) return false;
        lastStart = Time.Real;
        return true;
    }

    /// <summary>A random variation other than the previous one.</summary>
    internal SoundClip Pick(Random random)
    {
        if (Variations.Count == 1) return Variations[0];
        int next = random.Next(lastVariation < 0 ? Variations.Count : Variations.Count - 1);
        if (lastVariation >= 0 && next >= lastVariation) next++;
        lastVariation = next;
        return Variations[next];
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
