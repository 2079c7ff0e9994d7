namespace Engine.Sound;

/// <summary>The voices that are playing: moves their clocks on each frame, then tells the mixer about them.</summary>
sealed class Playback
{
    static readonly PerWorld<Playback> current = new(() => new Playback());

    readonly List<Voice> voices = [];
    readonly Mixer mixer = Mixer.Current;
    double last = Time.Real;

    Playback()
    {
        World.Current.At(FramePhase.Input, Advance);
        World.Current.At(FramePhase.Late, Send);
    }

    public static Playback Current => current.Value;

    /// <summary>Its own, so that sounds don't change what the game draws by chance.</summary>
    public Random Chance { get; } = new();

    public void Add(Voice voice)
    {
        if (voice.IsListed) return;
        voice.IsListed = true;
        voices.Add(voice);
    }

    void Advance()
    {
        // The whole time, also of a frame that took too long for the game: the device has played on.
        float seconds = (float)(Time.Real - last);
        last = Time.Real;
        int left = 0;
        for (int i = 0; i < voices.Count; i++)
        {
            var voice = voices[i];
            if (voice.Advance(seconds)) voices[left++] = voice;
            else voice.IsListed = false;
        }
        voices.RemoveRange(left, voices.Count - left);
    }

    void Send()
    {
        for (int i = 0; i < voices.Count; i++) voices[i].Send(mixer);
    }
}
