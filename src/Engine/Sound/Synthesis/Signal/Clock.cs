/*
 * Converts seconds to whole samples, dropping fractions: 0.5 gives 22050.
 */
namespace Engine.Sound.Synthesis;

/// <summary>Time in samples.</summary>
static class Clock
{
    public const int Rate = 44100;

    public static int Samples(float seconds) => (int)(seconds * Rate);
}
