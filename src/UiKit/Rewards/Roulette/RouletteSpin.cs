using Engine;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>The motion, particles and sound of a wheel's spins. Its tweens have the owning screen or popup as their id.</summary>
public sealed class RouletteSpin(Component owner)
{
    /// <summary>In seconds: how long before the wheel stops its particles end, and how long the wheel then rests.</summary>
    public const float EffectLead = 1, RestTime = 1;

    IAudioSourceWrapper? playingSound;

    /// <summary>Turns the wheel to an absolute angle in degrees, past whole turns, in unscaled time.</summary>
    public Tween Rotate(Transform wheel, float angle, float duration, Curve ease) =>
        wheel.SpinTo(new(0, 0, angle), duration).Eased(ease).Unscaled().WithId(owner);

    public void PlayEffect(Particles effect, float duration)
    {
        effect.Play();
        owner.CallAfter(duration, () => effect.Stop());
    }

    /// <summary>Replaces the sound of the previous spin, if that is still playing.</summary>
    public void PlaySound(SoundSettings sound)
    {
        StopSound();
        playingSound = sound.PlayBy(Services.SoundManager, ended =>
        {
            if (ended == playingSound) playingSound = null;
        });
    }

    public void StopSound()
    {
        if (playingSound != null) Services.SoundManager?.Stop(playingSound);
        playingSound = null;
    }
}
