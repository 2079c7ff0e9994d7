using Engine;
using Engine.Animation;
using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Plays the sound that an event "@0 Sound(Key)" names, in the clips of the animator or the skeleton on its object.</summary>
public sealed class ClipSounds : Component
{
    /// <summary>Makes an object of a template play a sound whenever it is activated.</summary>
    public static void AddOnEnable(SceneObject target, string key) => target.AddComponent<UiSoundPlayer>(player =>
    {
        player.customSoundKey = key;
        player.trigger = UiSoundTriggerType.OnEnable;
    });

    protected override void OnCreated() => GetComponent<Skeleton>()?.EventFired += (_, cue) =>
    {
        if (cue.Name == nameof(Sound)) Sound(cue.Text!);
    };

    /// <summary>An animator calls it by its name.</summary>
    public void Sound(string key) => Services.SoundManager?.Play(key);
}
