using Engine;
using Engine.Physics;

namespace Gameplay.Character;

/// <summary>The hero's fall as a ragdoll. Only his first contact with the ground, and with the water, has effects.</summary>
sealed class CharFall(CharController hero)
{
    const float GroundShake = .25f;

    Vector3? splashPoint;
    bool hasHitGround;

    static SoundHelper Sound => Env.Instance.Sound;

    /// <summary>Where he lies or, once the water has swallowed him, where he went under; null unless he has fallen.</summary>
    public Vector3? LastSeenAt => splashPoint ?? (hero.body.IsLimp ? hero.body.Bodies[0].Transform.Position : null);

    /// <summary>Ends the ragdoll, and gets ready for the next fall.</summary>
    public void Reset()
    {
        splashPoint = null;
        hasHitGround = false;
        foreach (var bone in hero.body.Bodies) bone.SceneObject.GetOrAddComponent<CharCollisionEventListener>().Controller = hero;
        hero.body.Recover();
    }

    public void StartRagdoll()
    {
        if (hero.UsesFunnyDeadVisuals) hero.headBone.SceneObject.SetLayer(Layers.Find("GameplayWater"), withChildren: false);
        hero.body.GoLimp(-Vector3.UnitY * hero.config.FallImpulse);
    }

    public void OnCollision(Contact contact)
    {
        if (hasHitGround || contact.Other.SceneObject.Layer != Layers.Find("GameplayGround")) return;
        hasHitGround = true;
        GameplayRoom.Current?.Controller?.CameraController.Shaker?.Shake(GroundShake);
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        ShowDeadFace();
        if (hero.UsesFunnyDeadVisuals && Env.Instance.Overrides.IngameParticlesEnabled) hero.config.StarsVfx?.SetActive(true);
        if (contact.Other.SceneObject.Tag == "Spike") Sound.CharBodyFallDownOnSpike.Play(hero.Transform.Position);
        else Sound.CharBodyHit.Play(hero.Transform.Position);
    }

    public void OnTrigger(Collider other, Vector3 collisionPoint)
    {
        if (splashPoint != null || other.SceneObject.Tag != "Water") return;
        splashPoint = collisionPoint;
        Sound.CharWaterHit.Play(hero.Transform.Position);
        Env.Instance.Taptic.Make(HapticPreset.MediumImpact);
        ShowDeadFace();
        hero.DoWaterVfx(collisionPoint);
    }

    void ShowDeadFace() => hero.face.SetState(hero.UsesFunnyDeadVisuals ? hero.faces.FunnyDead : hero.faces.Dead);
}
