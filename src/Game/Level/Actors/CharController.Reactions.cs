using Engine;
using Faces;
using Gameplay.Construction;
using static Gameplay.Character.TransportController;

namespace Gameplay.Character;

/// <summary>What the hero makes of the ride: movements, leaning, faces and sounds.</summary>
public sealed partial class CharController
{
    const float KeyReachHeight = .34f;

    float lastStepTime;

    static SoundHelper Sound => Env.Instance.Sound;

    /// <summary>
    /// The point that touches keys while the hero rides over a point of the road. It is the same on every transport: his real
    /// position would pass above a key on a high seat or in a hop, and below it on foot.
    /// </summary>
    public static Vector3 KeyReachAt(Vector2 roadPoint) => new(roadPoint.X, roadPoint.Y + KeyReachHeight, 0);

    /// <summary>Called each frame by whoever carries him.</summary>
    /// <param name="state">What the transport does.</param>
    /// <param name="stage">None in scenes without a road.</param>
    /// <param name="pathNode">Where he is on the road; needed on the way.</param>
    /// <param name="isTransition">The state has just begun.</param>
    /// <param name="isMinigame">No sub-level is won by it.</param>
    public void DoUpdate(State state, ConstructionStage? stage, in ConstructionPathPointInfo? pathNode, bool isTransition, bool isMinigame)
    {
        bool isOnRoad = state == State.Movement && pathNode != null;
        stage?.CheckNearestKeys(isOnRoad ? KeyReachAt(pathNode!.Value.WorldPosition) : Transform.Position);
        UpdateMovement(state, stage, pathNode, isTransition);
        if (!isFaceOverriden) UpdateFace(state, pathNode, isTransition);
        if (state == State.Movement && transportConfig.ProducesStepSounds) PlayFootsteps(pathNode?.ConstructionItem);
        if (isTransition) EnterState(state, isMinigame);
    }

    void UpdateMovement(State state, ConstructionStage? stage, in ConstructionPathPointInfo? pathNode, bool isTransition)
    {
        if (isTransition || state == State.Idle && animator.State?.Has("Idle") != true)
        {
            if (!StartMovement(state, stage, pathNode)) return;
        }
        if (state is State.Movement or State.InterStage) Lean(pathNode?.TiltAngle ?? 0);
    }

    /// <summary>False if the transport moves him, so that he has nothing more to do in this frame.</summary>
    bool StartMovement(State state, ConstructionStage? stage, in ConstructionPathPointInfo? pathNode)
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
                animationEvents.AddListener(GoLimp);
                break;
            case State.Stop:
                LookIntoAbyss(stage, pathNode);
                break;
        }
        return true;
    }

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
        float target = Math.Clamp(tilt, -MaxAngleDelta, MaxAngleDelta), away = target - currentAngle;
        float most = config.AngleSpeed * Time.Delta;
        currentAngle = MathF.Abs(away) < .1f ? target : currentAngle + Math.Clamp(away, -most, most);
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
                GameplayRoom.Current?.Controller?.GameplayCamera.Transform.ShakePosition(new(.2f), 2.4f);
                break;
            case State.Stop:
                face.SetState(isLookingIntoAbyss ? faces.Abyss : faces.Alarm);
                break;
        }
    }

    /// <summary>He minds how hard the road works, and keeps each feeling for a while.</summary>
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
        if (state == State.Fall) DropItems();
        if (state == State.Stop) bubble.Show(false, 0);
    }

    static void ShowAnnouncer()
    {
        if (GameplayRoom.Current is not { Session: { } session } room) return;
        if (room.Controller?.Construction?.CurrentStage?.shouldIgnoreAnnouncerShowing == true) return;
        room.UI?.ShowLevelCompleteAnnouncer(session.CurrentQuality);
    }
}
