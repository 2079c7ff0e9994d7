namespace Engine.Sound;

/// <summary>
/// One of the mixer's fixed channels. The main thread sets its parameters and the audio thread plays it, without locks. Every
/// gain change is ramped over a few milliseconds to avoid clicks.
/// </summary>
sealed class Track
{
    const int Free = 0, Playing = 1, Ending = 2;

    volatile int state;

    // Set by the main thread: the first group while the track is free, the second one at any time.
    Samples samples = Samples.Silence;
    OggStream? stream;
    double position;
    volatile float left, right, pitch;
    volatile bool loops, held;

    // State of the audio thread.
    float nowLeft, nowRight;

    public bool IsFree => state == Free;

    /// <summary>The voice that owns the track, or null. Main thread only.</summary>
    public Voice? Owner { get; set; }

    /// <param name="stream">The stream whose ring the samples are; null if they are the whole clip.</param>
    /// <param name="from">The start position in seconds; a start in mid-sound fades in.</param>
    public void Start(Samples samples, OggStream? stream, double from, float left, float right, float pitch, bool loops)
    {
        this.samples = samples;
        this.stream = stream;
        position = from * Samples.Rate;
        Set(left, right, pitch, loops, false);
        (nowLeft, nowRight) = from > 0 ? (0, 0) : (left, right);
        state = Playing;
    }

    public void Set(float left, float right, float pitch, bool loops, bool held)
    {
        this.left = left;
        this.right = right;
        this.pitch = pitch;
        this.loops = loops;
        this.held = held;
    }

    /// <summary>Frees the track at once. Only for a mixer that nobody reads.</summary>
    public void Clear()
    {
        if (Owner?.Track == this) Owner.Track = null;
        stream = null;
        state = Free;
    }

    /// <summary>Fades out quickly and then frees the track.</summary>
    public void End() => Interlocked.CompareExchange(ref state, Ending, Playing);

    /// <summary>Lets the track play its remaining samples without an owner.</summary>
    public void RunOut()
    {
        loops = false;
        held = false;
    }

    /// <summary>Mixes the next samples into a buffer. Called on the audio thread.</summary>
    public void AddTo(Span<float> stereo)
    {
        int now = state;
        if (now == Free) return;
        // An underrun is treated like a pause: the sound fades out, and goes on from there.
        bool isStarved = stream != null && !stream.Request((int)position);
        bool isWaitingToStart = isStarved && position == 0;
        bool silent = now == Ending || held || isStarved;
        var (toLeft, toRight) = silent ? (0, 0) : (left, right);
        bool isOver = false;
        if (!isWaitingToStart && (!silent || nowLeft != 0 || nowRight != 0))
        {
            float fraction = 2f / stereo.Length;
            isOver = !Play(stereo, (toLeft - nowLeft) * fraction, (toRight - nowRight) * fraction);
            nowLeft = toLeft;
            nowRight = toRight;
        }
        if (!isOver && now != Ending) return;
        stream = null;
        state = Free;
    }

    /// <summary>False when the sound has ended.</summary>
    bool Play(Span<float> stereo, float leftStep, float rightStep)
    {
        int length = stream?.Length ?? samples.Length;
        bool isWide = samples.Channels == 2;
        float nowLeft = this.nowLeft;
        float nowRight = this.nowRight;
        double step = (double)pitch;
        bool loops = this.loops;
        for (int i = 0; i < stereo.Length; i += 2)
        {
            if (position >= length)
            {
                if (!loops || length == 0) return false;
                stream?.AdvanceLaps((int)(position / length));
                position %= length;
            }
            int at = (int)position;
            float fraction = (float)(position - at);
            float one = Value(at, fraction, length, 0, loops);
            float two = isWide ? Value(at, fraction, length, 1, loops) : one;
            nowLeft += leftStep;
            nowRight += rightStep;
            stereo[i] += one * nowLeft;
            stereo[i + 1] += two * nowRight;
            position += step;
        }
        return true;
    }

    /// <summary>Cubic interpolation between two samples, from the four around the position.</summary>
    float Value(int at, float fraction, int length, int channel, bool loops)
    {
        const float scale = 1f / 32768;
        float b = Sample(at, channel);
        if (fraction == 0) return b * scale;
        float a = Neighbour(at - 1), c = Neighbour(at + 1), d = Neighbour(at + 2);
        float bend = c - a;
        return (b + .5f * fraction * (bend + fraction * (2 * a - 5 * b + 4 * c - d + fraction * (3 * (b - c) + d - a)))) * scale;

        float Neighbour(int index)
        {
            if ((uint)index >= (uint)length)
            {
                if (!loops) return 0;
                // In a stream's ring the laps follow each other.
                if (stream == null) index = (index + length) % length;
            }
            return Sample(index, channel);
        }
    }

    short Sample(int frame, int channel) => samples.Values[(stream?.RingIndexOf(frame) ?? frame) * samples.Channels + channel];
}
