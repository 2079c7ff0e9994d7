public static class SoundUtility
{
    const float SemitonesPerOctave = 12;

    /// <summary>The pitch factor of so many semitones.</summary>
    public static float TransformPitch(float semitones) => MathF.Pow(2, semitones / SemitonesPerOctave);
}
