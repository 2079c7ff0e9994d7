using Engine;
using Engine.Sound;

namespace Modules.Sound;

/// <summary>The sound service and what it plays: a key for every recipe, so that a new one needs nothing else.</summary>
public sealed class SoundManagerContent : ContentModule
{
    public const string Manager = "Services/SoundManager", Wrapper = "Services/AudioSourceWrapper";

    const string Music = "music";

    public override void Register()
    {
        Assets.Register(Manager, root => root.AddComponent<SoundManager>(Fill));
        Assets.Register(Wrapper, root =>
        {
            var source = root.AddComponent<SoundSource>();
            root.AddComponent<AudioSourceWrapper>(wrapper => wrapper.source = source);
        });
    }

    static void Fill(SoundManager manager)
    {
        manager.audioSourceWrapperTemplate = Assets.Load<AudioSourceWrapper>(Wrapper)!;
        // A missing sound is no reason to stop what the player is doing.
        manager.silenceNoSoundExceptions = true;
        foreach (var (name, clip) in SoundContent.Bank.Clips) manager.AddSound(name, ConfigOf(clip));
    }

    static SoundConfig ConfigOf(SoundClip clip)
    {
        bool isMusic = clip.Category == Music;
        return new SoundConfig
        {
            Name = clip.Name,
            Clip = clip,
            Loop = clip.Loops,
            TypeOfSound = isMusic ? SoundType.Music : SoundType.Common,
            Priority = isMusic ? 0 : 128,
        };
    }
}
