using Engine;
using Engine.Sound;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>A clip and the name under which it is registered when it is first played.</summary>
[Authored]
public sealed class SoundSettings
{
    public string soundKey = "";
    public SoundClip? soundClip;

    public void PlayBy(ISoundManager? sounds)
    {
        if (soundKey != "") sounds?.AddSoundAndPlay(soundKey, soundClip);
    }
}
