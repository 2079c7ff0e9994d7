namespace Engine.Sound;

/// <summary>Voices whose loudness is set together.</summary>
public sealed class MixerGroup : EngineObject
{
    public float Volume { get; set; } = 1;
}
