using Engine;

namespace Gameplay.Character;

/// <summary>Receiver of a jumping transport's landing event, which plays its haptic and sound.</summary>
public sealed class JumperFeedbackEvents : Component
{
    public void HitTheGround()
    {
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        Env.Instance.Sound.JumperHit.Play(Transform.Position);
    }
}
