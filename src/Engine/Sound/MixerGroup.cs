namespace Engine.Sound;

/// <summary>A mixer bus: a group of voices with a common volume.</summary>
public sealed class MixerGroup : EngineObject
{
    public float Volume { get; set; } = 1;
}
