namespace Engine.Sound;

/// <summary>
/// A ring buffer for one playback of a streamed clip. A worker thread decodes into it and the audio thread reads from it, without
/// locks. The worker always goes on into the next lap, so a loop has no gap and may be switched on at any time.
/// </summary>
sealed class OggStream : IThreadPoolWorkItem
{
    /// <summary>The ring's length in frames, a power of two: three quarters of a second.</summary>
    const int Capacity = 1 << 15;

    /// <summary>Frames that must be decoded ahead: at the highest pitch, more than one block to play and one to fade out.</summary>
    const int Reserve = 4096;

    /// <summary>The worker is started when this many frames of the ring are free.</summary>
    const int RefillSize = Capacity / 4;

    readonly string name;
    readonly byte[] file;
    readonly Action<IThreadPoolWorkItem> startWorker;

    // Frames, counted on through all laps. The ring holds those from the first number up to the second.
    long oldestNeeded, decoded;
    volatile bool isDecoding;

    /// <summary>The frame at which the current lap began. Audio thread only.</summary>
    long lapStart;

    // State of the worker.
    OggDecoder? decoder;
    bool hasFailed;

    /// <param name="name">The clip's name, for messages.</param>
    /// <param name="file">The whole OGG file.</param>
    /// <param name="channels">The decoded channels, 1 or 2.</param>
    /// <param name="length">The frames of one lap.</param>
    /// <param name="startWorker">Runs a work item on another thread.</param>
    public OggStream(string name, byte[] file, int channels, int length, Action<IThreadPoolWorkItem> startWorker)
    {
        this.name = name;
        this.file = file;
        this.startWorker = startWorker;
        Length = length;
        Ring = new(new short[Capacity * channels], channels);
    }

    public Samples Ring { get; }

    /// <summary>The clip's length in frames.</summary>
    public int Length { get; }

    /// <summary>The frame of <see cref="Ring"/> that holds a frame of the current lap, or one just outside it.</summary>
    public int RingIndexOf(int frame) => (int)((lapStart + frame) & (Capacity - 1));

    public void AdvanceLaps(int count) => lapStart += (long)count * Length;

    /// <summary>Frees what lies before a frame of the current lap, and has the ring refilled. False on an underrun.</summary>
    public bool Request(int frame)
    {
        // The interpolation looks back by one frame.
        long oldest = Math.Max(lapStart + frame - 1, 0);
        Volatile.Write(ref oldestNeeded, oldest);
        if (!isDecoding && Volatile.Read(ref decoded) - oldest <= Capacity - RefillSize)
        {
            isDecoding = true;
            startWorker(this);
        }
        return Volatile.Read(ref decoded) - oldest >= Reserve;
    }

    /// <summary>Fills the free part of the ring.</summary>
    void IThreadPoolWorkItem.Execute()
    {
        long oldest = Volatile.Read(ref oldestNeeded);
        for (long frame = Math.Max(decoded, oldest); frame < oldest + Capacity; frame++)
        {
            Decode((int)(frame % Length), Ring.Values.AsSpan((int)(frame % Capacity) * Ring.Channels, Ring.Channels));
            Volatile.Write(ref decoded, frame + 1);
        }
        isDecoding = false;
    }

    void Decode(int frame, Span<short> values)
    {
        values.Clear();
        if (hasFailed) return;
        try
        {
            if (decoder == null || frame == 0) decoder = new(file);
            decoder.Read(frame, values);
        }
        catch (InvalidDataException error)
        {
            hasFailed = true;
            Log.Error($"The rest of \"{name}\" stays silent. {error.Message}");
        }
    }
}
