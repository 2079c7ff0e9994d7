using Engine.Sound;

namespace Modules.General.Abstraction;

/// <summary>One playing sound as its caller holds it.</summary>
public interface IAudioSourceWrapper
{
    /// <summary>Its source still exists.</summary>
    bool IsValid { get; }

    /// <summary>It has played to its end. One that loops never has.</summary>
    bool IsDone { get; }

    Action<IAudioSourceWrapper>? FinishPlayCallback { get; }

    SoundSource Source { get; }

    /// <summary>Seconds into the sound.</summary>
    float Time { get; }

    /// <summary>The source's own switch, whatever reasons there are.</summary>
    bool IsMuted { get; set; }

    float Volume { get; set; }

    bool Loop { get; set; }
}
