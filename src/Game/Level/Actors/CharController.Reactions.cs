using Engine;
using Engine.Physics;
using Faces;
using Gameplay.Construction;
using static Gameplay.Character.TransportController;

namespace Gameplay.Character;

// The reactions to the ride and the fall: animations, lean, faces and sounds.
public sealed partial class CharController
{
    const float KeyReachHeight = .34f, GroundShake = .25f, FallShake = .2f, FallShakeDuration = 2.4f;

    /// <summary>Degrees below which the lean snaps to its target.</summary>
    const float LeanPrecision = .1f;

    float lastStepTime;
    bool hasHitWater, hasHitGround;

    static SoundHelper Sound => Env.Instance.Sound;

    /// <summary>
    /// The point that touches keys while the hero rides over a point of the road. It is the same on every transport: his real
    /// position would pass above a key on a high seat or in a hop, and below it on foot.
    /// </summary>
    public static Vector3 KeyReachAt(Vector2 roadPoint) => new(roadPoint.X, roadPoint.Y + KeyReachHeight, 0);

    /// <summary>
    /// Reacts to the transport's state. The transport calls it in every frame, and scenes call it for a single transition.
    /// </summary>
    /// <param name="state">The transport's state.</param>
    /// <param name="stage">The stage; null in scenes without a road.</param>
    /// <param name="pathNode">The path point under the transport; required while it moves.</param>
    /// <param name="isTransition">Whether the state has just begun.</param>
    /// <param name="isMinigame">Whether a win is that of a bonus level, which has no announcer.</param>
    public void DoUpdate(State state, ConstructionStage? stage, in ConstructionPathPointInfo? pathNode, bool isTransition, bool isMinigame)
    {
        bool isOnRoad = state == State.Movement && pathNode != null;
        stage?.CheckNearestKeys(isOnRoad ? KeyReachAt(pathNode!.Value.WorldPosition) : Transform.Position);
        UpdateAnimation(state, stage, pathNode, isTransition);
        if (!isFaceOverriden) UpdateFace(state, pathNode, isTransition);
        if (state == State.Movement && transportConfig.ProducesStepSounds) PlayFootsteps(pathNode?.ConstructionItem);
        if (isTransition) EnterState(state, isMinigame);
    }

    public void OnChildCollisionEnter(Contact contact)
    {
        if (hasHitGround || contact.Other.SceneObject.Layer != Layers.Find("GameplayGround")) return;
        hasHitGround = true;
        GameplayRoom.Current?.Controller?.CameraController.Shaker?.Shake(GroundShake);
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        ShowDeadFace();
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
        ShowDeadFace();
        DoWaterVfx(collisionPoint);
    }

    void UpdateAnimation(State state, ConstructionStage? stage, in ConstructionPathPointInfo? pathNode, bool isTransition)
    {
        if (isTransition || state == State.Idle && animator.State?.Has("Idle") != true)
        {
            if (!StartAnimation(state, stage, pathNode)) return;
        }
        if (state is State.Movement or State.InterStage) Lean(pathNode?.TiltAngle ?? 0);
    }

    /// <summary>Triggers a state's animation; false if the transport animates the movement, so that the lean is skipped once.</summary>
    bool StartAnimation(State state, ConstructionStage? stage, in ConstructionPathPointInfo? pathNode)
    {
        switch (state)
        {
            case State.Idle:
                animator.SetTrigger(IdleKey);
                if (!ShouldScratchOnIdle) break;
                ShouldScratchOnIdle = false;
                animator.SetTrigger(ScratchKey);
                break;
            case State.Movement or State.InterStage:
                isLookingIntoAbyss = false;
                if (!transportConfig.HandlesMovementAnimations) return false;
                animator.SetTrigger(WalkKey);
                break;
            case State.Win:
                animator.SetTrigger(WinKey);
                if (stage != null) Cheer(stage);
                break;
            case State.Fall:
                isLookingIntoAbyss = false;
                animator.SetNumber(FallVariantKey, Env.Instance.Overrides.FallVariantOverride ?? GameRandom.Range(0, FallVariantsCount));
                animator.SetTrigger(FallKey);
                animationEvents.AddListener(StartRagdoll);
                break;
            case State.Stop:
                LookIntoAbyss(stage, pathNode);
                break;
        }
        return true;
    }

    void StartRagdoll()
    {
        if (UsesFunnyDeadVisuals) headBone.SceneObject.SetLayer(Layers.Find("GameplayWater"), withChildren: false);
        body.GoLimp(-Vector3.UnitY * config.FallImpulse);
    }

    void ShowDeadFace() => face.SetState(UsesFunnyDeadVisuals ? faces.FunnyDead : faces.Dead);

    void Cheer(ConstructionStage stage)
    {
        IsAnimationInProgress = true;
        animationEvents.AddListener(() => EndCheering(stage));
    }

    void EndCheering(ConstructionStage stage)
    {
        IsAnimationInProgress = false;
        bubble.Hide();
        if (stage.Controller is { } level && level.GetStage(level.GetStagesCount() - 1) != stage) animator.SetTrigger(IdleKey);
    }

    void LookIntoAbyss(ConstructionStage? stage, ConstructionPathPointInfo? pathNode)
    {
        isLookingIntoAbyss = true;
        animator.SetTrigger(AbyssKey);
        animationEvents.AddListener(() => TurnFromAbyss(stage, pathNode));
    }

    void TurnFromAbyss(ConstructionStage? stage, in ConstructionPathPointInfo? pathNode)
    {
        // The player may have finished the road and sent him over it by now.
        if (!isLookingIntoAbyss) return;
        bubble.Hide();
        DoUpdate(State.Idle, stage, pathNode, isTransition: true, isMinigame: false);
    }

    void Lean(float tilt)
    {
        float target = Math.Clamp(tilt, -MaxAngleDelta, MaxAngleDelta), delta = target - currentAngle;
        float maxStep = config.AngleSpeed * Time.Delta;
        currentAngle = MathF.Abs(delta) < LeanPrecision ? target : currentAngle + Math.Clamp(delta, -maxStep, maxStep);
        animator.SetNumber(AngleKey, currentAngle);
    }

    void UpdateFace(State state, in ConstructionPathPointInfo? pathNode, bool isTransition)
    {
        switch (state)
        {
            case State.Idle when isTransition:
                face.SetState(faces.Idle);
                animator.SetNumber(FearKey, 0);
                break;
            case State.Movement:
                UpdateFear(pathNode?.Tension ?? 0);
                break;
            case State.InterStage or State.Win:
                animator.SetNumber(FearKey, 0);
                if (face.SetState(faces.Happy)) Sound.CharHappy.Play(Transform.Position);
                break;
            case State.Fall when isTransition:
                face.SetState(faces.Panic);
                Sound.CharFallDown.Play(Transform.Position);
                GameplayRoom.Current?.Controller?.GameplayCamera.Transform.ShakePosition(new(FallShake), FallShakeDuration);
                break;
            case State.Stop:
                face.SetState(isLookingIntoAbyss ? faces.Abyss : faces.Alarm);
                break;
        }
    }

    /// <summary>Picks the face for the road's tension. Each is kept for a minimum time, so that it doesn't flicker.</summary>
    void UpdateFear(float tension)
    {
        bool isMovingEmotion = face.CurrentFace == faces.Feared || face.CurrentFace == faces.Alarm || face.CurrentFace == faces.Alerted;
        if (isMovingEmotion && face.Timer < MinMovingEmotionsDuration) return;
        if (tension >= config.PreFallTension) Feel(faces.Alarm, 2, Sound.CharScaryBig);
        else if (tension >= config.FearTension) Feel(faces.Feared, 1, Sound.CharDoubts);
        else Feel(faces.Alerted, 0, Sound.CharScarySmall);

        void Feel(FaceState emotion, int fear, SoundTrackBunch sound)
        {
            if (!face.SetState(emotion)) return;
            animator.SetNumber(FearKey, fear);
            sound.Play(Transform.Position);
        }
    }

    void PlayFootsteps(ConstructionItem? ground)
    {
        if (ground == null || (float)Time.Game - lastStepTime < config.StepSoundPeriod) return;
        lastStepTime = (float)Time.Game;
        (ground is ConstructionBlock ? Sound.CharFootstapWood : Sound.CharFootstapRock).Play(Transform.Position);
    }

    void EnterState(State state, bool isMinigame)
    {
        bubble.Hide();
        if (state == State.Win && !isMinigame) ShowAnnouncer();
        if (state == State.Fall) Items.Drop();
        if (state == State.Stop) bubble.Show(false, 0);
    }

    static void ShowAnnouncer()
    {
        if (GameplayRoom.Current is not { Session: { } session } room) return;
        if (room.Controller?.Construction?.CurrentStage?.shouldIgnoreAnnouncerShowing == true) return;
        room.UI?.ShowLevelCompleteAnnouncer(session.CurrentQuality);
    }
}
