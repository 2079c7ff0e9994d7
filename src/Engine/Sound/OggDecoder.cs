using NVorbis;

namespace Engine.Sound;

/// <summary>Decoder of an OGG Vorbis file, from its start on, into samples of the mixer's rate with one or two channels.</summary>
sealed class OggDecoder
{
    const int FramesPerRead = 2048;

    // It reads from memory, so there is nothing to dispose.
    readonly VorbisReader reader;

    /// <summary>The file's channels that are played.</summary>
    readonly int[] channels;

    /// <summary>The file's frames from <see cref="windowStart"/> on, interleaved. Reads overlap by one, for the interpolation.</summary>
    readonly float[] window;

    long windowStart = -FramesPerRead;

    /// <exception cref="InvalidDataException">The file is no OGG Vorbis, or is damaged.</exception>
    public OggDecoder(byte[] file)
    {
        try
        {
            reader = new VorbisReader(new MemoryStream(file), closeOnDispose: true);
            // Finding the length visits every page. One whose checksum is wrong or whose end is missing counts as waste.
            Length = checked((int)(reader.TotalSamples * Samples.Rate / reader.SampleRate));
            if (reader.ContainerWasteBits > 0 || Length <= 0) throw new InvalidDataException("Parts of the sound are missing.");
            // Of surround sound, the first channel is the left one and the third the right.
            channels = reader.Channels switch { 1 => [0], 2 or 4 => [0, 1], _ => [0, 2] };
            window = new float[(FramesPerRead + 1) * reader.Channels];
            reader.ReadSamples(window, FramesPerRead * reader.Channels, reader.Channels);
        }
        catch (Exception error) when (error is not InvalidDataException)
        {
            throw Damaged(error);
        }
    }

    public int Channels => channels.Length;

    /// <summary>The length in sample frames, at the mixer's rate.</summary>
    public int Length { get; }

    /// <summary>Decodes the whole sound.</summary>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public Samples ReadAll()
    {
        short[] values = new short[Length * Channels];
        for (int frame = 0; frame < Length; frame++) Read(frame, values.AsSpan(frame * Channels));
        return new(values, Channels);
    }

    /// <summary>Decodes one frame, resampled by linear interpolation. Frames may be skipped, but must come in rising order.</summary>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public void Read(int frame, Span<short> values)
    {
        double position = (double)frame * reader.SampleRate / Samples.Rate;
        long before = (long)position;
        while (before >= windowStart + FramesPerRead) AdvanceWindow();
        int stride = reader.Channels;
        for (int i = 0; i < channels.Length; i++)
        {
            int index = (int)(before - windowStart) * stride + channels[i];
            values[i] = Samples.Quantize(float.Lerp(window[index], window[index + stride], (float)(position - before)));
        }
    }

    static InvalidDataException Damaged(Exception error) => new($"It is no OGG Vorbis sound. {error.Message}", error);

    void AdvanceWindow()
    {
        int filled = reader.Channels;
        window.AsSpan(window.Length - filled).CopyTo(window);
        windowStart += FramesPerRead;
        try
        {
            while (filled < window.Length && reader.ReadSamples(window, filled, window.Length - filled) is > 0 and var count)
                filled += count;
        }
        catch (Exception error) when (error is not InvalidDataException)
        {
            throw Damaged(error);
        }
        window.AsSpan(filled).Clear();
    }
}
