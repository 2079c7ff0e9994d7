namespace Engine.Sound;

/// <summary>The playing voices: advances their clocks each frame and then updates the mixer.</summary>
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

    /// <summary>A separate random generator, so that audio doesn't disturb the game's sequence.</summary>
    public Random Random { get; } = new();

    public void Add(Voice voice)
    {
        if (voice.IsListed) return;
        voice.IsListed = true;
        voices.Add(voice);
    }

    void Advance()
    {
        // The unclamped frame time: the device keeps playing during a long frame.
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
