/*
 * Holds the clip and the playback values of one sound as plain settable properties, so that
 * ISoundManager.AddSound can register them together under a key.
 */
using Engine.Sound;

namespace Modules.General.Abstraction;

/// <summary>One sound's clip and playback settings.</summary>
public interface ISoundConfig
{
    SoundClip? Clip { get; set; }
    MixerGroup? OutputGroup { get; set; }
    bool Loop { get; set; }
    int Priority { get; set; }
    float Volume { get; set; }
    float Pitch { get; set; }
    float StereoPan { get; set; }
    float SpatialBlend { get; set; }
    float DopplerLevel { get; set; }
    int Spread { get; set; }
    RolloffMode RolloffMode { get; set; }
    float MinDistance { get; set; }
    float MaxDistance { get; set; }

    /// <summary>
    /// Takes null as well, just as Clip may be null.
    /// </summary>
    void Initialize(SoundClip? currentClip);
}
