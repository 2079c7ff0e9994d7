namespace Engine.Sound;

/// <summary>What place and movement do to a sound on its way to the listener.</summary>
readonly record struct Spatializer(float Level, float Pan, float Pitch)
{
    public static readonly Spatializer Plain = new(1, 0, 1);
}
