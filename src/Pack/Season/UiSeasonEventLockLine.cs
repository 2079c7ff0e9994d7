using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The barrier across the track at the first level that is not reached. Its animator's events call the Play methods.</summary>
public sealed class UiSeasonEventLockLine : Component
{
    /// <summary>Below the first level the line stands this many top offsets under zero.</summary>
    const float FirstLevelOffsets = 1.2f;

    /// <summary>They move together.</summary>
    [Authored] public RectTransform[] lockLineRoots = [];
    [Authored] public RectTransform lockBackground = null!;
    [Authored] public float lockBackgroundAdditionalHeight;
    [Authored] public Animator animator = null!;
    [Authored] public Skeleton lockSkeletonAnimation = null!;
    [Authored] public Particles lineLockTrailShineEffect = null!, lineDisappearEffect = null!, lineAppearEffect = null!;

    /// <summary>In seconds: from the start of "Hide" to the move, and what a tutorial adds to that.</summary>
    [Authored] public float lockLineMoveDelayAfterAnimation, tutorialDelayOffset;
    [Authored] public VectorAnimation lockLineMoveAnimation = new();
    [Authored] public SoundSettings lockOpenSound = new(), lockCloseSound = new(), lockMoveSound = new();

    /// <summary>In canvas units: the height of a level, and the line's distance from a level's lower edge.</summary>
    public float elementsHeight, topOffset;

    public RectTransform IconLockRoot => (RectTransform)lockSkeletonAnimation.Transform;

    public void Initialize(float elementsHeight, float topOffset)
    {
        this.elementsHeight = elementsHeight;
        this.topOffset = topOffset;
    }

    public void Deinitialize() => Tweens.Kill(this);

    public void SetPosition(float targetPositionY, bool isImmediately, bool tutorial)
    {
        if (isImmediately)
        {
            animator.SetTrigger("ForceShow");
            foreach (var root in lockLineRoots) root.AnchoredPosition = root.AnchoredPosition with { Y = targetPositionY };
            return;
        }
        Tweens.Complete(this);
        animator.ResetTrigger("ForceShow");
        animator.ResetTrigger("Show");
        animator.SetTrigger(tutorial ? "ShortHide" : "Hide");
        float delay = GetLockLineMoveDelayAfterAnimation(tutorial);
        lockLineMoveAnimation.SetupDelay(delay);
        foreach (var root in lockLineRoots)
        {
            lockLineMoveAnimation.SetupBeginValue(new(root.AnchoredPosition, 0));
            lockLineMoveAnimation.SetupEndValue(new(root.AnchoredPosition.X, targetPositionY, 0));
            lockLineMoveAnimation.Play(position => root.AnchoredPosition = position.AsVector2(), this, () => animator.SetTrigger("Show"));
        }
        this.CallAfter(delay, lockMoveSound.Play);
    }

    public void SetPositionByIndex(int index, bool isImmediately) => SetPosition(CalculateTargetPositionY(index), isImmediately, false);

    public float CalculateTargetPositionY(int index) => elementsHeight * index + (index != 0 ? topOffset : -FirstLevelOffsets * topOffset);

    /// <summary>Never lower than the screen.</summary>
    public void SetupLockBackgroundHeight(float height) =>
        lockBackground.Height = MathF.Max(height, Canvas.ScreenSize.Y) + lockBackgroundAdditionalHeight;

    public float GetLockLineMoveDelayAfterAnimation(bool isTutorial) => GetDelayWithOffset(lockLineMoveDelayAfterAnimation, isTutorial);

    public float GetDelayWithOffset(float delay, bool isTutorial) => isTutorial ? delay + tutorialDelayOffset : delay;

    public void PlayAnimation(string animationName) => SpineUtility.SafeSetAnimation(lockSkeletonAnimation, animationName);

    public void PlayUnlockFx() => lineLockTrailShineEffect.Play();

    public void PlayFx(string fxKey)
    {
        if (fxKey == "FxGUISeasonPassLineDisappear") lineDisappearEffect.Play();
        else if (fxKey == "FxGUISeasonPassLineAppear") lineAppearEffect.Play();
    }

    public void PlaySfx(string key)
    {
        if (key == "challenge_lock_open") lockOpenSound.Play();
        else if (key == "challenge_lock_close") lockCloseSound.Play();
    }
}
