using NVorbis;

namespace Engine.Sound;

/// <summary>Turns an OGG Vorbis file into samples of the mixer's rate, with one or two channels.</summary>
static class OggDecoder
{
    const int FramesPerRead = 4096;

    /// <exception cref="InvalidDataException">The file is no OGG Vorbis, or is damaged.</exception>
    public static Samples Decode(byte[] file)
    {
        try
        {
            using var reader = new VorbisReader(new MemoryStream(file), closeOnDispose: true);
            var interleaved = new List<float>();
            float[] block = new float[FramesPerRead * reader.Channels];
            while (reader.ReadSamples(block, 0, block.Length) is > 0 and var count) interleaved.AddRange(block.AsSpan(0, count));
            // The library skips a page whose checksum is wrong or whose end is missing, and counts it as waste.
            if (reader.ContainerWasteBits > 0 || interleaved.Count == 0) throw new InvalidDataException("Parts of the sound are missing.");
            // Of surround sound, the first channel is the left one and the third the right.
            int[] channels = reader.Channels switch { 1 => [0], 2 or 4 => [0, 1], _ => [0, 2] };
            return Samples.From([.. channels.Select(channel => Resample(interleaved, channel, reader.Channels, reader.SampleRate))]);
        }
        catch (Exception error) when (error is not InvalidDataException)
        {
            throw new InvalidDataException($"It is no OGG Vorbis sound. {error.Message}", error);
        }
    }

    /// <summary>One channel at the mixer's rate, by linear interpolation.</summary>
    static float[] Resample(List<float> interleaved, int channel, int channelCount, int rate)
    {
        int frames = interleaved.Count / channelCount;
        float[] result = new float[(long)frames * Samples.Rate / rate];
        for (int i = 0; i < result.Length; i++)
        {
            double position = (double)i * rate / Samples.Rate;
            int before = (int)position;
            int after = Math.Min(before + 1, frames - 1);
            result[i] = float.Lerp(interleaved[before * channelCount + channel], interleaved[after * channelCount + channel],
                (float)(position - before));
        }
        return result;
    }
}
