/// <summary>A linear fade between silence (0) and full volume (1). Its owner moves <see cref="Elapsed"/> on.</summary>
public sealed class SoundFader
{
    float fadeDuration;
    float initialValue = 1;
    float targetValue = 1;

    /// <summary>Seconds since the fade began.</summary>
    public float Elapsed { get; set; }

    public bool IsFading => Elapsed < fadeDuration;

    public float Fade => fadeDuration <= 0 ? targetValue : float.Lerp(initialValue, targetValue, Math.Clamp(Elapsed / fadeDuration, 0, 1));

    /// <summary>From where a running fade stands, or else from silence.</summary>
    public void FadeIn(float time) => Begin(IsFading ? Fade : 0, 1, time);

    /// <summary>From where a running fade stands, or else from full volume.</summary>
    public void FadeOut(float time) => Begin(IsFading ? Fade : 1, 0, time);

    /// <summary>Full volume, and no fade.</summary>
    public void Reset() => Begin(1, 1, 0);

    void Begin(float from, float to, float time)
    {
        fadeDuration = time;
        initialValue = from;
        targetValue = to;
        Elapsed = 0;
    }
}
