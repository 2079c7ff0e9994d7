using Engine.Sound;

namespace Modules.General.Abstraction;

/// <summary>The handle of one playing sound.</summary>
public interface IAudioSourceWrapper
{
    /// <summary>Whether its audio source still exists.</summary>
    bool IsValid { get; }

    /// <summary>Whether it has played to its end; never true for a loop.</summary>
    bool IsDone { get; }

    Action<IAudioSourceWrapper>? FinishPlayCallback { get; }

    SoundSource Source { get; }

    /// <summary>The playback position in seconds.</summary>
    float Time { get; }

    /// <summary>The source's mute flag. Setting it bypasses the mute reasons.</summary>
    bool IsMuted { get; set; }

    float Volume { get; set; }

    bool Loop { get; set; }
}
