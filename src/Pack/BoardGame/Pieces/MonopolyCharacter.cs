/*
 * Moves the hero between anchored positions and plays his skeleton animations. Initialize creates
 * the idle timer and subscribes to the frame event; Deinitialize unsubscribes and stops the timer
 * and the tweens. An animated MoveToPosition stops the timer and restarts it at the end of the
 * hop, and in between the frame handler compares the timer with a limit to decide when he fidgets.
 * The jump animations are separate calls that MoveToPosition doesn't make, so its caller has to
 * time them.
 */
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The hero who hops from cell to cell, and fidgets when he has stood still for a while.</summary>
public sealed class MonopolyCharacter : Component
{
    /// <summary><see cref="None"/> is a hop downwards and <see cref="Vectical"/> one upwards.</summary>
    public enum JumpDirection { None = 0, Horizontal = 1, Vectical = 2 }

    const float SecondsBetweenEmotions = 4;

    /// <summary>
    /// Holds null while nobody listens, hence the null check in OnFrame.
    /// </summary>
    static readonly PerWorld<Action<float>?> listeners = new(static () => null);

    [Authored] public Skeleton skeletonGraphic = null!;
    [Authored] public string idleAnimation = "", jumpStartAnimation = "", jumpFinishAnimation = "";
    [Authored] public string[] idleEmotionAnimations = [];
    [Authored] public Curve characterMoveHorizontalCurveY = Curve.Linear, characterMoveHorizontalCurveX = Curve.Linear;
    [Authored] public Curve characterMoveVerticalCurveY = Curve.Linear, characterMoveVerticalCurveX = Curve.Linear;
    [Authored] public Curve characterMoveVerticalCurveYUp = Curve.Linear;

    /// <summary>Only its duration is used.</summary>
    [Authored] public VectorAnimation characterMoveAnimation = new();

    /// <summary>
    /// Made at the first animated hop from characterMoveAnimation, then reused for later hops.
    /// </summary>
    VectorAnimation? moveAnimation;
    Timer? emotionAnimationTimer;

    /// <summary>Raised by each active character with the frame's delta time.</summary>
    public static event Action<float>? OnUpdate
    {
        add => listeners.Value += value;
        remove => listeners.Value -= value;
    }

    RectTransform Rect => (RectTransform)Transform;

    public void Initialize()
    {
        emotionAnimationTimer = SceneObject.GetOrAddComponent<Timer>();
        RestartEmotionTimer();
        SpineUtility.InitializeSkeletonAnimation(skeletonGraphic, overwrite: true);
        PlayIdleAnimation();
        // Removing the handler first keeps a repeated Initialize from subscribing it twice.
        OnUpdate -= Character_OnUpdate;
        OnUpdate += Character_OnUpdate;
    }

    public void Deinitialize()
    {
        OnUpdate -= Character_OnUpdate;
        emotionAnimationTimer?.StopTimer();
        Tweens.Kill(this);
    }

    /// <summary>Hops to an anchored position. A hop that is under way snaps to its end first, and its callback runs.</summary>
    public void MoveToPosition(Vector2 position, JumpDirection jumpDirection, Action? callback, bool isImmediately)
    {
        // This has to come before the start position is read, so that the new hop begins where the
        // earlier one ends.
        Tweens.Complete(this);
        if (isImmediately)
        {
            // This path doesn't touch the timer itself, and the callback runs before the method
            // returns.
            Rect.AnchoredPosition = position;
            callback?.Invoke();
            return;
        }
        emotionAnimationTimer?.StopTimer();
        if (moveAnimation == null)
        {
            moveAnimation = new();
            moveAnimation.SetupData(characterMoveAnimation);
        }
        var start = Rect.AnchoredPosition;
        // For a hop up or down, the curve leads from the start at 0 to the target at 1: from Y
        // -100 to 20 the amplitude is 120, and a value of 0.5 gives -40. Along a row at Y -200 the
        // amplitude is 200, so a value of 0.25 lifts him by 50. There position.Y isn't used, so
        // the curve must end at 0 for him to land on the row.
        var curveY = FindCharacterCurveY(jumpDirection);
        // Along a row the arc is as high as a share of the row's distance from the board's middle.
        float amplitude = jumpDirection == JumpDirection.Horizontal ? MathF.Abs(start.Y) : position.Y - start.Y;
        // Both tweens run together and write one coordinate each, so neither undoes the other. The
        // timer restarts before the callback, so a callback that begins the next hop stops it
        // again. A null callback adds nothing to the combined delegate.
        new Sequence()
            .Append(Tween.Value(0f, 1f, moveAnimation.duration, share => MoveY(start.Y + amplitude * curveY.Evaluate(share))))
            .Join(Tween.Value(start.X, position.X, moveAnimation.duration, MoveX).Eased(FindCharacterCurveX(jumpDirection)))
            .WithId(this).OnComplete(RestartEmotionTimer + callback);
    }

    public void PlayStartJumpAnimation() => SpineUtility.SafeSetAnimation(skeletonGraphic, jumpStartAnimation);

    /// <summary>
    /// The looping idle animation takes over through the callback once the finish has played.
    /// </summary>
    public void PlayFinishJumpAnimation() =>
        SpineUtility.SafeSetAnimation(skeletonGraphic, jumpFinishAnimation, callback: PlayIdleAnimation);

    public void PlayIdleAnimation() => SpineUtility.SafeSetAnimation(skeletonGraphic, idleAnimation, loop: true);

    public void PlayIdleEmotionAnimation()
    {
        if (idleEmotionAnimations.Length > 0)
            SpineUtility.SafeSetAnimation(skeletonGraphic, idleEmotionAnimations[GameRandom.Range(0, idleEmotionAnimations.Length)]);
    }

    /// <summary>
    /// Hops up and down share one X curve; only their Y curves differ.
    /// </summary>
    public Curve FindCharacterCurveX(JumpDirection direction) =>
        direction == JumpDirection.Horizontal ? characterMoveHorizontalCurveX : characterMoveVerticalCurveX;

    public Curve FindCharacterCurveY(JumpDirection direction) => direction switch
    {
        JumpDirection.Vectical => characterMoveVerticalCurveYUp,
        JumpDirection.Horizontal => characterMoveHorizontalCurveY,
        _ => characterMoveVerticalCurveY,
    };

    protected override void OnFrame() => listeners.Value?.Invoke(Time.Delta);

    void MoveX(float x) => Rect.AnchoredPosition = Rect.AnchoredPosition with { X = x };

    void MoveY(float y) => Rect.AnchoredPosition = Rect.AnchoredPosition with { Y = y };

    /// <summary>
    /// A hop has stopped the timer, so it needs a start as well as a reset. The null checks let a
    /// hop run before Initialize has made the timer.
    /// </summary>
    void RestartEmotionTimer()
    {
        emotionAnimationTimer?.ResetTimer();
        emotionAnimationTimer?.StartTimer();
    }

    void Character_OnUpdate(float deltaTime)
    {
        // Initialize creates the timer before it subscribes this handler, so it isn't null here.
        // Time is read from the timer and not summed from deltaTime, so several calls in one frame
        // don't hasten the emotion. A reading of exactly 4 still waits.
        if (emotionAnimationTimer!.RoundedValue <= SecondsBetweenEmotions) return;
        PlayIdleEmotionAnimation();
        emotionAnimationTimer.ResetTimer();
    }
}
