/*
 * Reacts to the contacts that the bones' listeners forward here. Ground and water each have a
 * flag, so whichever bone arrives first sets off the sound, vibration and face, and later bones
 * change nothing. The two are independent: a fall can hit ground and then water, and both
 * reactions play.
 */
using Engine;
using Engine.Physics;

namespace Gameplay.Character;

/// <summary>How the hero falls, and what he meets on his way down.</summary>
public sealed partial class CharController
{
    const float GroundShake = .25f;

    bool hasHitWater, hasHitGround;

    public void OnChildCollisionEnter(Contact contact)
    {
        // The flag is set only after the layer matches, so brushing other objects does not use up
        // the one reaction.
        if (hasHitGround || contact.Other.SceneObject.Layer != Layers.Find("GameplayGround")) return;
        hasHitGround = true;
        GameplayRoom.Current?.Controller?.CameraController.Shaker?.Shake(GroundShake);
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        LoseConsciousness();
        if (UsesFunnyDeadVisuals && Env.Instance.Overrides.IngameParticlesEnabled) config.StarsVfx?.SetActive(true);
        if (contact.Other.SceneObject.Tag == "Spike") Sound.CharBodyFallDownOnSpike.Play(Transform.Position);
        else Sound.CharBodyHit.Play(Transform.Position);
    }

    public void OnChildTriggerEnter(Collider other, Vector3 collisionPoint)
    {
        if (hasHitWater || other.SceneObject.Tag != "Water") return;
        hasHitWater = true;
        Sound.CharWaterHit.Play(Transform.Position);
        Env.Instance.Taptic.Make(HapticPreset.MediumImpact);
        LoseConsciousness();
        DoWaterVfx(collisionPoint);
    }

    /// <summary>The movement has done its part; from here on he is a rag doll.</summary>
    void GoLimp()
    {
        if (UsesFunnyDeadVisuals) headBone.SceneObject.SetLayer(Layers.Find("GameplayWater"), withChildren: false);
        // The impulse points down for a positive FallImpulse.
        body.GoLimp(-Vector3.UnitY * config.FallImpulse);
    }

    void LoseConsciousness() => face.SetState(UsesFunnyDeadVisuals ? faces.FunnyDead : faces.Dead);
}
