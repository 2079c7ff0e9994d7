using Engine;
using Engine.Sound;

namespace Modules.Sound;

/// <summary>The templates of the sound service. Every clip of the sound bank is registered under its name.</summary>
public sealed class SoundManagerContent : ContentModule
{
    public const string Manager = "Services/SoundManager";
    public const string Wrapper = "Services/AudioSourceWrapper";

    const string MusicCategory = "music";
    const int MusicPriority = 0;
    const int EffectPriority = 128;

    /// <summary>Below the mixer's number of tracks, and enough for a breaking bridge: what doesn't fit is cut off after a moment.</summary>
    const int MaxSounds = 24;

    public override void Register()
    {
        Assets.Register(Manager, root => root.AddComponent<SoundManager>(Configure));
        Assets.Register(Wrapper, root =>
        {
            var source = root.AddComponent<SoundSource>();
            root.AddComponent<AudioSourceWrapper>(wrapper => wrapper.source = source);
        });
    }

    static void Configure(SoundManager manager)
    {
        manager.audioSourceWrapperTemplate = Assets.Load<AudioSourceWrapper>(Wrapper)!;
        manager.maxSoundsCount = MaxSounds;
        // A missing sound is no reason to stop what the player is doing.
        manager.silenceNoSoundExceptions = true;
        foreach (var (name, clip) in SoundContent.Bank.Clips) manager.AddSound(name, ConfigOf(clip));
    }

    static SoundConfig ConfigOf(SoundClip clip)
    {
        bool isMusic = clip.Category == MusicCategory;
        return new SoundConfig
        {
            Name = clip.Name,
            Clip = clip,
            Loop = clip.Loops,
            TypeOfSound = isMusic ? SoundType.Music : SoundType.Common,
            Priority = isMusic ? MusicPriority : EffectPriority,
        };
    }
}
