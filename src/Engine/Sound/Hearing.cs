namespace Engine.Sound;

/// <summary>What place and movement do to a sound on its way to the listener.</summary>
readonly record struct Hearing(float Level, float Pan, float Pitch)
{
    public static readonly Hearing Plain = new(1, 0, 1);
}
