namespace Engine.Sound;

/// <summary>The attenuation, pan and Doppler pitch that position and velocity give a sound.</summary>
readonly record struct Spatializer(float Level, float Pan, float Pitch)
{
    public static readonly Spatializer Plain = new(1, 0, 1);
}
