/*
 * Drives one reward cell from the state its owner sets. The owner supplies the settings,
 * controller, reward and index, then calls Initialize and InitializeButtons, and from then on
 * SetState, which redraws the cell; the reward must be set first, because drawing reads it. A
 * click on the claim button in ReadyToClaim leads to ReceiveReward, which plays the effects, calls
 * the record hook, raises the event and hands the reward out. It does not change the state itself,
 * so the claimed look appears only on a later SetState. Animations run with the cell as their
 * owner, which lets them be finished or killed together.
 */
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using static Modules.UiKit.FlowKit.Tessel.SeasonEventRewardState;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>One reward on the season's track. It shows the state that the screen gives it, and hands the reward out on a claim.</summary>
public abstract class UiSeasonEventRewardElement : Component, IScrollButton
{
    /// <summary>
    /// Skins are drawn smaller than other rewards in the same slot; RefreshVisual applies this to
    /// the types listed below.
    /// </summary>
    const float SkinIconScale = .76f;

    /// <summary>For a claimed reward that has no inactive icon.</summary>
    const float ClaimedIconAlpha = .5f;

    /// <summary>Counted from the screen's own order.</summary>
    const int TutorialSortingOrder = 16;

    /// <summary>Cells whose index is a multiple of this play the idle effect.</summary>
    const int IdleEffectPeriod = 5;

    static readonly HashSet<SeasonEventRewardType> ScaleIconMultiplierTypes =
        [SeasonEventRewardType.CharacterSkin, SeasonEventRewardType.PetSkin];

    [Authored] public Button receiveRewardButton = null!, notReachedRewardButton = null!;
    [Authored] public Image icon = null!, backImage = null!;
    [Authored] public Label textInfo = null!;
    [Authored] public CanvasGroup claimedIconCanvasGroup = null!, lockIconCanvasGroup = null!;
    [Authored] public Animator animator = null!;

    /// <summary>Null on the free track, whose cells have no idle effects.</summary>
    [Authored] public Particles? backIdleNotReachedEffect, backIdleReadyEffect, rewardIdleEffect;
    [Authored] public Particles unlockEffect = null!, claimEffect = null!;
    [Authored] public SceneObject overlayTutorialObject = null!, tutorialRoot = null!;
    [Authored] public UiSeasonEventRewardElementReachedPlank reachedPlank = null!;
    [Authored] public MonopolyCurrencyAnnouncer announcer = null!;
    [Authored] public Sprite backActive = null!, backClaimed = null!;
    [Authored] public Sprite? powerMeterActive, powerMeterClaimed, spinRouletteWeaponSkinActive, spinRouletteWeaponSkinClaimed;
    [Authored] public Sprite? spinSpinRouletteGemsActive, spinSpinRouletteGemsClaimed;
    [Authored] public Sprite? spinRouletteCharacterSkinActive, spinRouletteCharacterSkinClaimed;
    [Authored] public Color textOutlineColorActive, textOutlineColorClaimed;
    [Authored] public FactorAnimation iconHideAlphaAnimation = new(), iconShowAlphaAnimation = new();
    [Authored] public VectorAnimation iconShowScaleAnimationIn = new(), iconShowScaleAnimationOut = new();
    [Authored] public SoundSettings claimSound = new();

    /// <summary>In unscaled seconds.</summary>
    [Authored] public float updateBackEffectDelay = .2f;

    public ISeasonEventSettings settings = null!;
    public SeasonEventRewardsController rewardController = null!;

    /// <summary>Its index in its own track, from 0.</summary>
    public int localIndex;

    readonly SortingOverride tutorialSorting = new();

    /// <summary>Raised on a claim, before the reward is handed out.</summary>
    public event Action<UiSeasonEventRewardElement>? OnShouldReceiveReward;

    public abstract SeasonEventRewardCategory SeasonEventRewardCategory { get; }

    /// <summary>The size of its unlock effect in relation to that of a track's cell, for templates that share one.</summary>
    public abstract Vector3 UnlockFxScale { get; }

    public SeasonEventRewardState CurrentSeasonEventRewardState { get; private set; }
    /// <summary>
    /// Null until SetupReward is called. RefreshVisual and HandOut read it without a check.
    /// </summary>
    public SeasonEventReward Reward { get; private set; } = null!;
    public bool IsClaimed => CurrentSeasonEventRewardState == Claimed;
    public bool IsReachedCanNotClaim => CurrentSeasonEventRewardState == ReachedCanNotClaim;
    public RectTransform ButtonRectTransform => receiveRewardButton.Rect;
    public SceneObject OverlayTutorialObject => overlayTutorialObject;

    protected abstract bool ShouldSetBackNativeSize { get; }

    /// <summary>The state icons, of which one is visible.</summary>
    protected virtual CanvasGroup[] AllIconsGraphic => [claimedIconCanvasGroup, lockIconCanvasGroup, reachedPlank.canvasGroup];

    protected bool IsMainRewardClaimed => rewardController.GetLastClaimedRewardIndex(SeasonEventRewardCategory.Main) > 0;

    public void SetSettings(ISeasonEventSettings settings) => this.settings = settings;

    public void SetRewardController(SeasonEventRewardsController controller) => rewardController = controller;

    public void SetupReward(SeasonEventReward reward) => Reward = reward;

    public void SetupIndex(int localIndex) => this.localIndex = localIndex;

    public virtual void Initialize() => reachedPlank.Initialize();

    /// <summary>
    /// Does not unsubscribe the buttons; DeinitializeButtons has to be called for that.
    /// </summary>
    public virtual void Deinitialize()
    {
        TurnOffTutorialMode();
        reachedPlank.Deinitialize();
        announcer.Deinitialize();
        Tweens.Kill(this);
        // Resetting to None makes the next real state count as a change, so a reused cell shows
        // its state icon again.
        CurrentSeasonEventRewardState = None;
    }

    /// <summary>
    /// Must be paired with DeinitializeButtons. A second call without it would subscribe the
    /// handlers twice, and one click would then run them twice.
    /// </summary>
    public virtual void InitializeButtons()
    {
        notReachedRewardButton.Clicked += NotReachedRewardButton_OnClick;
        receiveRewardButton.Clicked += ReceiveRewardButton_OnClick;
    }

    public virtual void DeinitializeButtons()
    {
        notReachedRewardButton.Clicked -= NotReachedRewardButton_OnClick;
        receiveRewardButton.Clicked -= ReceiveRewardButton_OnClick;
    }

    /// <summary>Only a change of state animates.</summary>
    public virtual void SetState(SeasonEventRewardState state, bool isImmediately)
    {
        // From NotReached to ReadyToClaim is a change; ReadyToClaim twice in a row is not. None
        // never counts as one, so it leaves the state icons as they are.
        bool changed = state != CurrentSeasonEventRewardState && state != None;
        // Stored before drawing, because RefreshVisual and IsClaimed read the property and not the
        // argument.
        CurrentSeasonEventRewardState = state;
        SetVisualState(state, isImmediately, changed);
    }

    /// <summary>
    /// The flag is a lock, so it is the inverse of the argument.
    /// </summary>
    public virtual void SetButtonAnimationEnabled(bool enabled) => animator.SetFlag("AnimationLock", !enabled);

    /// <summary>Shows the hand, and lets the cell draw and take input above the screen's fade.</summary>
    public void TurnOnTutorialMode()
    {
        tutorialRoot.SetActive(true);
        tutorialSorting.Raise(overlayTutorialObject, TutorialSortingOrder);
    }

    /// <summary>
    /// Deinitialize calls this whether or not the tutorial was on, so it can run without a Raise
    /// before it.
    /// </summary>
    public void TurnOffTutorialMode()
    {
        tutorialRoot.SetActive(false);
        tutorialSorting.Restore();
    }

    public Rect GetButtonWorldRect(Vector3 scale) => CommonUtility.GetWorldRect(ButtonRectTransform, scale.AsVector2());

    public void OnPointerUp(PointerEvent pointerEventData) => PressButtonUtility.ImmitateButtonUp(receiveRewardButton, pointerEventData);

    /// <summary>
    /// ScrollRectButtonsHolder calls this on all its buttons when a drag ends inside the one it
    /// began on, so the cell may get it without having been pressed.
    /// </summary>
    public void OnShouldClick(PointerEvent pointerEventData) =>
        PressButtonUtility.ImmitateButtonClick(receiveRewardButton, pointerEventData);

    /// <summary>Ends a press of the claim button without a click.</summary>
    public void SimulateOnPointerUp()
    {
        // With the button neither pressed nor selected there is no press to end.
        if (!receiveRewardButton.IsPressed && !receiveRewardButton.IsSelected) return;
        var pointer = EventSystemController.CurrentPointerEventData;
        EventSystemController.SetSelectedObject(receiveRewardButton.SceneObject, pointer);
        OnPointerUp(pointer);
    }

    /// <summary>Claims the reward whatever the state; the claim button checks that.</summary>
    public void ReceiveReward(bool isRewardedVideo)
    {
        claimEffect.Play();
        claimSound.Play();
        // The record is made first, then the listeners run, and the reward is handed out last.
        // Only the record hook learns whether a video was watched.
        MarkRewardReceived(isRewardedVideo);
        OnShouldReceiveReward?.Invoke(this);
        HandOut();
    }

    public void RefreshVisual()
    {
        if (Reward.type == SeasonEventRewardType.None) CustomDebug.Log($"Not implemented logic for {Reward}");
        // The pattern also proves that the reward is not null, which the next line depends on.
        bool isCurrency = HasOwnReward(Reward) && Reward.reward is { Type: RewardType.Currency };
        // An amount of 50 reads "+50". Skins, wheels and power meters show no text.
        textInfo.Text = isCurrency ? $"+{Reward.reward!.Amount}" : "";

        var sprite = GetRewardIconSprite(Reward, CurrentSeasonEventRewardState);
        // A claimed reward with no inactive icon falls back to the icon of the ready state, and
        // the next line then draws it at half alpha.
        icon.ShowNative(sprite ?? GetRewardIconSprite(Reward, ReadyToClaim));
        icon.Alpha = sprite == null ? ClaimedIconAlpha : 1;
        // Written on every refresh, back to 1 where needed, so a cell that is given another reward
        // does not keep a skin's scale.
        icon.Transform.LocalScale = new(!isCurrency && ScaleIconMultiplierTypes.Contains(Reward.type) ? SkinIconScale : 1);
    }

    /// <summary>Null if the reward has no icon for that state.</summary>
    public Sprite? GetRewardIconSprite(SeasonEventReward reward, SeasonEventRewardState state)
    {
        // The first arm is a guard and has to stay first: currencies and skins use the reward's
        // own icons, and the other types use the sprites authored on the cell. A missing reward
        // object or an unlisted type gives null for both.
        var (active, claimed) = reward.type switch
        {
            _ when HasOwnReward(reward) => (reward.reward?.Icon, reward.reward?.InactiveIcon),
            SeasonEventRewardType.PowerMeter => (powerMeterActive, powerMeterClaimed),
            SeasonEventRewardType.SpinRouletteWeaponSkin => (spinRouletteWeaponSkinActive, spinRouletteWeaponSkinClaimed),
            SeasonEventRewardType.SpinRouletteGems => (spinSpinRouletteGemsActive, spinSpinRouletteGemsClaimed),
            SeasonEventRewardType.SpinRouletteCharacterSkin => (spinRouletteCharacterSkinActive, spinRouletteCharacterSkinClaimed),
            _ => (null, null),
        };
        return state == Claimed ? claimed : active;
    }

    protected override void OnCreated()
    {
        animator.KeepsState = true;
        // The button's own animator is optional, unlike the cell's, which the template must have
        // assigned.
        if (receiveRewardButton.GetComponent<Animator>() is { } buttonAnimator) buttonAnimator.KeepsState = true;
    }

    /// <summary>The icon of a state; null for <see cref="SeasonEventRewardState.None"/>.</summary>
    protected virtual CanvasGroup? GetIconsGraphic(SeasonEventRewardState state) => state switch
    {
        None => null,
        Claimed => claimedIconCanvasGroup,
        NotReached => lockIconCanvasGroup,
        _ => reachedPlank.canvasGroup,
    };

    /// <summary>A hook for kinds that keep a record of their own.</summary>
    protected virtual void MarkRewardReceived(bool isRewardedVideo) { }

    /// <summary>Whether the prize is known in advance, unlike that of a wheel or a power meter.</summary>
    static bool HasOwnReward(SeasonEventReward reward) => reward.type == SeasonEventRewardType.Currency || reward.IsSkin;

    /// <summary>
    /// Runs on every SetState, even without a change. Colours, sprites and buttons are written each
    /// time, while the icon switch and the unlock burst wait for a change.
    /// </summary>
    void SetVisualState(SeasonEventRewardState state, bool isImmediately, bool changed)
    {
        // ReachedCanNotClaim stays interactable so that a press can bring up the announcer's tip.
        receiveRewardButton.Interactable = state is ReadyToClaim or ReachedCanNotClaim;
        // A trigger that an inactive cell has not used yet would outlast this one.
        animator.ResetTrigger(state == ReadyToClaim ? "Idle" : "CanClaim");
        animator.SetTrigger(state == ReadyToClaim ? "CanClaim" : "Idle");
        notReachedRewardButton.SceneObject.SetActive(state == NotReached);
        notReachedRewardButton.Interactable = state == NotReached;
        RefreshVisual();
        if (changed) ShowStateIcon(GetIconsGraphic(state), isImmediately);

        backImage.Sprite = IsClaimed ? backClaimed : backActive;
        // Must follow the sprite, because the native size is that of the sprite just set.
        if (ShouldSetBackNativeSize) backImage.SetNativeSize();
        // Plays on an immediate change as well; isImmediately affects only the state icons and the
        // plank.
        if (changed && state == ReadyToClaim) unlockEffect.Play();
        if (SeasonEventRewardCategory != SeasonEventRewardCategory.Simple)
        {
            // Cells 0, 5, 10 and so on play it until they are claimed. On other cells it is left
            // alone.
            if (localIndex % IdleEffectPeriod == 0) rewardIdleEffect.SetPlaying(!IsClaimed);
            // UpdateBackEffects reads the state when it runs, not now, so after two quick changes
            // it shows the later one.
            this.CallAfter(updateBackEffectDelay, UpdateBackEffects);
        }
        textInfo.OutlineColor = IsClaimed ? textOutlineColorClaimed : textOutlineColorActive;
        reachedPlank.SetState(state, isImmediately, changed);
    }

    /// <summary>
    /// A null argument hides every icon. The plank stands for both ReadyToClaim and
    /// ReachedCanNotClaim, so a move between these two leaves a visible plank in place and does not
    /// pop it up again.
    /// </summary>
    void ShowStateIcon(CanvasGroup? shown, bool isImmediately)
    {
        // A fade of the state before must not end after this one.
        Tweens.Complete(this);
        // An icon that an override of GetIconsGraphic returns must also be in this list, or it
        // would never be shown.
        foreach (var group in AllIconsGraphic)
        {
            if (isImmediately)
            {
                group.Alpha = group == shown ? 1 : 0;
                // The scale is reset too, since a pop may have left it at another value.
                group.Transform.LocalScale = Vector3.One;
            }
            else if (group != shown)
            {
                // Reversed, the fade takes alpha from 1 to 0. An icon already at 0 is skipped, as
                // the fade would make it flash up first.
                if (group.Alpha > 0) iconHideAlphaAnimation.Play(alpha => group.Alpha = alpha, this, isReversed: true);
            }
            else if (group != reachedPlank.canvasGroup || group.Alpha == 0) PopUp(group);
        }
    }

    void PopUp(CanvasGroup group)
    {
        iconShowAlphaAnimation.Play(alpha => group.Alpha = alpha, this);
        // Grows to the peak while the fade runs, then plays the second animation backwards to
        // settle at 1. Both belong to this cell, so Tweens.Complete and Tweens.Kill reach them.
        iconShowScaleAnimationIn.Play(Scale, this, () => iconShowScaleAnimationOut.Play(Scale, this, isReversed: true));

        void Scale(Vector3 scale) => group.Transform.LocalScale = scale;
    }

    void UpdateBackEffects()
    {
        backIdleReadyEffect.SetPlaying(CurrentSeasonEventRewardState == ReadyToClaim);
        // Everything but ReadyToClaim and Claimed gets the faint effect, including
        // ReachedCanNotClaim. A claimed cell has neither effect.
        backIdleNotReachedEffect.SetPlaying(CurrentSeasonEventRewardState is not (ReadyToClaim or Claimed));
    }

    /// <summary>
    /// Wheels and power meters give a ticket, a currency goes through the settings, and any other
    /// item is granted directly. A type of None, or a reward object that is null where one is
    /// expected, gives nothing.
    /// </summary>
    void HandOut()
    {
        if (Reward.type == SeasonEventRewardType.None) return;
        if (!HasOwnReward(Reward)) SeasonPrizeTickets.Issue(Reward.type, settings);
        else if (Reward.reward is { Type: RewardType.Currency } currency) settings.OnGetCurrencyReaward(currency);
        else if (Reward.reward is { } item)
        {
            // Granted before the popup, so the item is already owned when the popup opens.
            item.Grant(null);
            RewardPresentation.ShowUnlockPopup(item);
        }
    }

    /// <summary>
    /// The check of the state lives here and not in ReceiveReward, so other callers of that method
    /// must make their own. States other than the two handled do nothing.
    /// </summary>
    void ReceiveRewardButton_OnClick()
    {
        if (CurrentSeasonEventRewardState == ReadyToClaim) ReceiveReward(false);
        else if (IsReachedCanNotClaim)
        {
            // A tip that is still moving is not restarted by further presses.
            if (!announcer.IsTweenActive) announcer.PlayLocal();
            SimulateOnPointerUp();
        }
    }

    /// <summary>
    /// Only animates a refusal; the state and the reward are not touched.
    /// </summary>
    void NotReachedRewardButton_OnClick() => animator.SetTrigger("Lock");
}
