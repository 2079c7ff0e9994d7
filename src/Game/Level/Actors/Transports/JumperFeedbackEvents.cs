using Engine;

namespace Gameplay.Character;

/// <summary>Called by the clips of a transport that jumps, when it lands.</summary>
public sealed class JumperFeedbackEvents : Component
{
    public void HitTheGround()
    {
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        Env.Instance.Sound.JumperHit.Play(Transform.Position);
    }
}
