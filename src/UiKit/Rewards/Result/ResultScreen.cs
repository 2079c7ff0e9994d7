/*
 * Fills itself from its settings in Initialize and then waits for one of three buttons. The normal
 * and the video button pay through Claim, which goes on to Hide; the skip button calls Hide
 * directly. Hide closes the screen at once, unless the bar is full and the pool yields a reward:
 * then the screen fades and the item popup opens, and the popup's OnScreenHide leads back to
 * HideScreen. The flag isLeaving is shared by these paths and lets just the first press through.
 */
using Engine;
using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>
/// The kit's plain end-of-level screen: earnings, progress towards an item, and a bigger reward for a video. The game doesn't use it;
/// its result screen is <see cref="UiScreenResultUnlock"/>.
/// </summary>
public class ResultScreen : UiScreen
{
    public const string RewardsPoolMeta = "result";

    const float FullTolerance = 1e-6f;

    [Authored] public ResultCurrency currencyPrefab = null!;
    [Authored] public Transform currencyRoot = null!;
    [Authored] public CanvasGroup screenCanvasGroup = null!;
    [Authored] public float screenFadeDuration = .2f;
    [Authored] public Label fullSizeHeader = null!, partSizeHeader = null!, levelNumber = null!;
    [Authored] public SceneObject rewardRoot = null!;
    [Authored] public Image progressBar = null!;
    [Authored] public Label progressBarText = null!;
    [Authored] public float progressBarFillDuration;
    [Authored] public SingleRewardedVideoButton rewardedVideoButton = null!;
    [Authored] public Button normalButton = null!, skipButton = null!;
    [Authored] public Label rewardedButtonAmount = null!, normalButtonAmount = null!;
    [Authored] public Image rewardedButtonImage = null!, normalButtonImage = null!;
    [Authored] public SceneObject rewardButtonsRoot = null!, skipButtonRoot = null!;
    [Authored] public SoundSettings openScreenSound = new(), idleMusic = new();

    /// <summary>Active only while the screen is enabled.</summary>
    [Authored] public List<SceneObject> objectsToHide = [];

    protected IResultScreenSettings screenSettings = null!;
    protected Reward? poolReward;
    protected bool isProgressFull;
    protected Action? onScreenHide;
    protected Action<Reward>? onClaimedCallback;

    /// <summary>
    /// Rows made in Initialize and destroyed in OnDisabled, so that a later showing doesn't add its
    /// rows to the old ones.
    /// </summary>
    readonly List<ResultCurrency> currencyRows = [];
    IAudioSourceWrapper? music;

    /// <summary>A button has been pressed. The buttons stay visible while the screen fades, but must not pay again.</summary>
    bool isLeaving;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        var settings = (IResultScreenSettings)screenSettings!;
        this.screenSettings = settings;
        // Hide may have faded the group to 0 and set isLeaving at an earlier showing, so both are
        // put back here.
        screenCanvasGroup.Alpha = 1;
        isLeaving = false;
        foreach (var reward in settings.CurrencyRewards) AddCurrencyRow(reward);
        SetupHeader();

        // Without a registered pool the comparison gives false, and the progress part stays
        // hidden, as it does when the pool has nothing to offer from these lists.
        bool hasProgress = RewardsPool.Service?.HasRewardFor(RewardsPoolMeta, settings.GetRewardPoolLists()) == true
            && !settings.ShouldHideProgressBar;
        rewardRoot.SetActive(hasProgress);
        // Allows for float rounding: .9999999 counts as full, .99 doesn't. A hidden bar isn't
        // full, so Hide then draws nothing from the pool.
        isProgressFull = hasProgress && MathF.Abs(settings.EndProgress - 1) < FullTolerance;
        RunBarFill(settings.StartProgress, settings.EndProgress);

        // Exactly one of the two button groups is shown. Without a reward the skip button is the
        // way out, and the offers aren't read at all.
        rewardButtonsRoot.SetActive(!settings.IsWithoutReward);
        skipButtonRoot.SetActive(settings.IsWithoutReward);
        if (!settings.IsWithoutReward)
        {
            rewardedVideoButton.Initialize(settings.Placement);
            ShowOffer(settings.RewardButtonReward, rewardedButtonAmount, rewardedButtonImage);
            ShowOffer(settings.NormalButtonReward, normalButtonAmount, normalButtonImage);
        }
        onClaimedCallback = settings.OnClaimedCallback;
        onScreenHide = settings.OnScreenHide;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        normalButton.Clicked += NormalButton_OnClick;
        skipButton.Clicked += SkipButton_OnClick;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        rewardedVideoButton.OnRewardedVideoShown += RewardedVideoButton_OnRewardedVideoShown;
        foreach (var part in objectsToHide) part.SetActive(true);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        rewardedVideoButton.OnRewardedVideoShown -= RewardedVideoButton_OnRewardedVideoShown;
        foreach (var part in objectsToHide) part.SetActive(false);
        foreach (var row in currencyRows) Destroy(row.SceneObject);
        currencyRows.Clear();
    }

    protected override void OnShow()
    {
        base.OnShow();
        openScreenSound.PlayBy(Services.SoundManager);
        // The wrapper is kept so that OnHide can stop this very sound; without a clip nothing is
        // played and the field isn't set.
        if (idleMusic.soundClip != null) music = idleMusic.PlayBy(Services.SoundManager);
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (music != null) Services.SoundManager?.Stop(music);
        music = null;
    }

    protected virtual void SetupHeader()
    {
        // With a level number the header moves to the smaller label beside it; the full-size label
        // is used otherwise, and the unused ones are switched off.
        bool hasLevel = screenSettings.ShouldIncludeLevelInHeader;
        (hasLevel ? partSizeHeader : fullSizeHeader).Text = screenSettings.HeaderText;
        levelNumber.Text = screenSettings.LevelNumber.ToString();
        fullSizeHeader.SceneObject.SetActive(!hasLevel);
        partSizeHeader.SceneObject.SetActive(hasLevel);
        levelNumber.SceneObject.SetActive(hasLevel);
    }

    /// <summary>Leaves the screen, by way of the item's popup if the bar is full.</summary>
    protected virtual void Hide()
    {
        if (isLeaving) return;
        isLeaving = true;
        // A video that is still awaited must not start over the popup.
        rewardedVideoButton.ResetButtonCondition();
        // The pool is asked just when the bar is full, after isLeaving is set, so repeated presses
        // can't draw a second reward. A null result, from a bar that isn't full or a pool with
        // nothing left, closes the screen without a popup.
        poolReward = isProgressFull ? Reward.CreateFromPool(RewardsPoolMeta, screenSettings.GetRewardPoolLists(), true, true) : null;
        if (poolReward == null)
        {
            HideScreen();
            return;
        }
        // The screen turns transparent but stays open beneath the popup. HideScreen, given to the
        // popup as OnScreenHide, closes it later.
        screenCanvasGroup.FadeTo(0, screenFadeDuration).Unscaled().WithId(this);
        UiManager?.Show(UiPopupType.ResultItemUnlock, new ResultItemUnlockSettings
        {
            Placement = screenSettings.GetProgressRewardPlacement,
            OnClaimedCallback = onClaimedCallback,
            Reward = poolReward,
            OnScreenHide = HideScreen,
        }, null);
    }

    protected virtual void RunBarFill(float from, float to)
    {
        // Shows the starting value at once, so the bar doesn't display an old one before the
        // tween's first step.
        ShowProgress(from);
        Tween.Value(from, to, progressBarFillDuration, ShowProgress).Eased(Ease.Linear).Unscaled().WithId(this);
    }

    protected virtual void RewardedVideoButton_OnRewardedVideoShown(AdActionResultType result)
    {
        // Any other result pays nothing and leaves the screen open, so the player can try again or
        // take the normal reward.
        if (result == AdActionResultType.Success) Claim(screenSettings.RewardButtonReward);
    }

    protected virtual void NormalButton_OnClick() => Claim(screenSettings.NormalButtonReward);

    /// <summary>
    /// Leaves without a grant, though a full bar still leads to the item popup.
    /// </summary>
    protected virtual void SkipButton_OnClick() => Hide();

    /// <summary>
    /// The plus sign marks the amount as a gain: a reward of 50 reads "+50".
    /// </summary>
    static void ShowOffer(Reward reward, Label amount, Image image)
    {
        amount.Text = $"+{reward.Amount}";
        image.Sprite = reward.FlatIcon;
    }

    void AddCurrencyRow(Reward reward)
    {
        var row = Instantiate(currencyPrefab, currencyRoot);
        row.Amount.Text = reward.Amount.ToString();
        row.Image.Sprite = reward.FlatIcon;
        currencyRows.Add(row);
    }

    void ShowProgress(float progress)
    {
        progressBar.Fill = progress;
        // The cast cuts off the fraction, so .999 reads 99% and 100% doesn't appear before the bar
        // is full.
        progressBarText.Text = $"{(int)(progress * 100)}%";
    }

    void Claim(Reward reward)
    {
        // Hide has the same check, but it comes after the grant: without this one, a second press
        // during the fade would pay again.
        if (isLeaving) return;
        reward.Grant(onClaimedCallback);
        Hide();
    }

    /// <summary>
    /// Runs directly from Hide, or from the popup when that one closes. The screen closes itself
    /// before the callback, so whatever the callback opens comes after the request to close.
    /// </summary>
    void HideScreen()
    {
        CloseItself();
        onScreenHide?.Invoke();
    }
}
