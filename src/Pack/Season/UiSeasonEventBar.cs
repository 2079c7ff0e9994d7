using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The points towards the next level. On each opening it fills once for every level that the new points will buy.</summary>
public sealed class UiSeasonEventBar : Component
{
    const float TrailDepthOffset = -10;

    /// <summary>A glint that runs along with the end of the fill.</summary>
    [Authored] public RectTransform shineRoot = null!;
    [Authored] public Image shineImage = null!, levelBackImage = null!, barFillImage = null!;

    /// <summary>The number of the next level, and the points.</summary>
    [Authored] public Label lapsNumberText = null!, totalKeysNumberText = null!;
    [Authored] public Animator animatorBar = null!;

    /// <summary>The label of happy hours.</summary>
    [Authored] public SpineAnimationSequencePlayer.Data sequenceAnimationData = new();
    [Authored] public Follower[] boneFollowerGraphics = [];
    [Authored] public SeasonEventStateData.LevelElement[] uiLevelElementsData = [];
    [Authored] public ColorAnimation shineAlfaAnimation = new();
    [Authored] public FactorAnimation fillBarAnimation = new();
    [Authored] public VectorAnimation trailAnimation = new();
    [Authored] public Particles levelUpEffect = null!, trailEffect = null!;
    [Authored] public SoundSettings fullBarSound = new(), growBarSound = new(), trailSound = new();

    readonly List<BarAnimationData> barAnimations = [];
    SeasonEventSettings settings = null!;
    SeasonEventRewardsController rewardController = null!;
    Action? callbackOnFinishLevelUps;
    Transform? effectTrailTarget;
    int carrentAnimationIndex;
    bool isLevelUp, shouldUpdateAppearanceAfterLockLineMoved, shouldShowTrail;

    public Image LevelBackImage => levelBackImage;

    int Points => rewardController.GetSeasonEventPointsAmount();
    int NextLevel => rewardController.GetLevelReachIndex();

    public void Initialize(SeasonEventSettings settings, SeasonEventRewardsController rewardController)
    {
        this.settings = settings;
        this.rewardController = rewardController;
        shouldUpdateAppearanceAfterLockLineMoved = false;
        shineRoot.SceneObject.SetActive(false);
        trailEffect.SceneObject.SetActive(false);
        ToggleHappyHoursLabel(SeasonEventService.IsHappyHours);
    }

    public void Deinitialize()
    {
        Scheduler.Instance.UnscheduleAllMethodForTarget(this);
        Tweens.Kill(this);
        ResetTempData();
    }

    public void ToggleHappyHoursLabel(bool isShown)
    {
        sequenceAnimationData.skeletonGraphic.SceneObject.SetActive(isShown);
        if (isShown) sequenceAnimationData.PlayWithFollowers(boneFollowerGraphics);
    }

    public void SetEffectTrailTarget(Transform target) => effectTrailTarget = target;

    /// <summary>Animates the points won since the last opening and then calls back. Without any it shows the bar at rest.</summary>
    public void OnEventsScreenShow(Action? callbackOnFinishLevelUps)
    {
        this.callbackOnFinishLevelUps = callbackOnFinishLevelUps;
        ResetTempData();
        int pointsBefore = rewardController.GetSeasonEventPointsAmountOnLastTimeOpenScreen(), points = Points, level = NextLevel;
        isLevelUp = points >= TargetOf(level);
        shouldShowTrail = isLevelUp;
        if (pointsBefore == points)
        {
            UpdateAppearance();
            return;
        }

        do
        {
            int target = TargetOf(level), spent = Math.Clamp(points, 0, target);
            barAnimations.Add(new(ShareOf(pointsBefore, target), ShareOf(points, target), $"{spent}/{target}", level));
            pointsBefore = 0;
            points -= spent;
            level++;
        }
        while (points >= TargetOf(level) && !IsNextLevelBonus(level));

        // On the way into the bonus stage the lock line leaves the track, so no trail can follow it.
        shouldShowTrail &= !IsNextLevelBonus(level);
        shouldUpdateAppearanceAfterLockLineMoved = isLevelUp && !IsNextLevelBonus(level);
        PlayBarAnimation();
    }

    /// <summary>Plays the next fill segment.</summary>
    public void PlayBarAnimation()
    {
        var segment = barAnimations[carrentAnimationIndex++];
        growBarSound.Play();
        totalKeysNumberText.Text = segment.points;
        UpdateLevelPanelAppearance(segment.level);
        shineRoot.SceneObject.SetActive(true);
        shineImage.Color = shineAlfaAnimation.beginValue;
        SetFill(segment.startSliderValue);
        fillBarAnimation.SetupBeginValue(segment.startSliderValue);
        fillBarAnimation.SetupEndValue(segment.finishSliderValue);
        fillBarAnimation.Play(SetFill, this, callback: OnBarAnimationFinish);
    }

    public void OnBarAnimationFinish()
    {
        fullBarSound.Play();
        animatorBar.SetTrigger("FillBar");
        levelUpEffect.Play();
        if (carrentAnimationIndex < barAnimations.Count) PlayBarAnimation();
        else OnAllBarAnimationsFinish();
    }

    public void OnAllBarAnimationsFinish()
    {
        shineAlfaAnimation.Play(color => shineImage.Color = color, this);
        if (shouldShowTrail)
        {
            PlayTrailEffect();
            trailSound.Play();
        }
        ResetTempData();
        callbackOnFinishLevelUps?.Invoke();
    }

    /// <summary>Flies from the next level's badge to the trail target.</summary>
    public void PlayTrailEffect()
    {
        if (effectTrailTarget == null) return;
        var nearer = new Vector3(0, 0, TrailDepthOffset);
        trailAnimation.SetupBeginValue(lapsNumberText.Transform.Position + nearer);
        trailAnimation.SetupEndValue(effectTrailTarget.Position + nearer);
        trailEffect.Transform.Position = trailAnimation.beginValue;
        trailEffect.SceneObject.SetActive(true);
        trailAnimation.Play(position => trailEffect.Transform.Position = position, this, () => trailEffect.SceneObject.SetActive(false));
    }

    public void ResetTempData()
    {
        barAnimations.Clear();
        carrentAnimationIndex = 0;
        isLevelUp = false;
    }

    /// <summary>After a level-up: fills with the points that are left over.</summary>
    public void OnFinishLockLineAnimation()
    {
        if (!shouldUpdateAppearanceAfterLockLineMoved)
        {
            // The level-up may have led into the bonus stage, which has another price and badge.
            UpdateAppearance();
            return;
        }
        animatorBar.SetTrigger("NextLevel");
        int target = TargetOf(NextLevel);
        callbackOnFinishLevelUps = null;
        shouldShowTrail = false;
        ResetTempData();
        barAnimations.Add(new(0, ShareOf(Points, target), $"{Points}/{target}", NextLevel));
        PlayBarAnimation();
    }

    /// <summary>Shows the saved points and level at once. Running segments are left to finish.</summary>
    public void UpdateAppearance()
    {
        if (barAnimations.Count > 0) return;
        int target = TargetOf(NextLevel);
        SetFill(ShareOf(Points, target));
        totalKeysNumberText.Text = $"{Math.Clamp(Points, 0, target)}/{target}";
        UpdateLevelPanelAppearance(NextLevel);
    }

    public void UpdateLevelPanelAppearance(int nextLevelIndex)
    {
        levelBackImage.ShowNative(IsNextLevelBonus(nextLevelIndex) ? settings.BonusRewardBarIcon
            : IsNextLevelMainReward(nextLevelIndex) ? settings.MainRewardBarIcon
            : FindLevelElementSprite(nextLevelIndex));
        lapsNumberText.Text = IsNextLevelMainReward(nextLevelIndex) ? "" : nextLevelIndex.ToString();
        lapsNumberText.OutlineColor = FindLevelElementOutlineColor(nextLevelIndex);
    }

    public bool IsNextLevelBonus(int index) => index > settings.MaxLevel + 1;

    public bool IsNextLevelMainReward(int index) => index > settings.MaxLevel;

    /// <summary>Null for a level below every style.</summary>
    public Sprite? FindLevelElementSprite(int index) => SeasonEventStateData.LevelElement.Find(uiLevelElementsData, index)?.sprite;

    /// <summary>Transparent black for a level below every style.</summary>
    public Color FindLevelElementOutlineColor(int index) =>
        SeasonEventStateData.LevelElement.Find(uiLevelElementsData, index)?.outlineColor ?? default;

    static float ShareOf(int points, int target) => target > 0 ? Math.Clamp((float)points / target, 0, 1) : 0;

    int TargetOf(int nextLevel) => IsNextLevelBonus(nextLevel) ? settings.PointsPerBonus : settings.PointsPerLevel;

    void SetFill(float share)
    {
        barFillImage.Fill = share;
        shineRoot.AnchoredPosition = shineRoot.AnchoredPosition with { X = share * barFillImage.Rect.Width };
    }

    /// <summary>One fill segment: two shares from 0 to 1, the text of the points, and the level whose badge shows meanwhile.</summary>
    public sealed record BarAnimationData(float startSliderValue, float finishSliderValue, string points, int level);
}
