/*
 * Draws the rewards at each Initialize, deals them out to the slots and follows what the player
 * opens. An opened slot calls RewardSlot_OnOpen, which credits the reward, refreshes the balance
 * views and shows the unlock popup. Closing the popup leads to ReactOnUnlock, which swaps the
 * slots for the continue panel once nothing more can be opened. The close and continue buttons
 * share one handler.
 */
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>The item store: three offers, for currency or a video. The last one always costs a video.</summary>
public class ThreeItemShopScreenBase : UiScreen
{
    public const string RewardsPoolMetaPrefix = "three_item_shop_";

    const float FadeSeconds = .3f;

    [Authored] public ThreeItemShopView shopViewPrefab = null!;
    [Authored] public Button buttonClose = null!;
    [Authored] public MoneyWidget moneyWidget = null!;
    [Authored] public ThreeItemShopRewardSlot[] slots = [];
    [Authored] public CanvasGroup slotsCanvasGroup = null!;
    [Authored] public Button continueButton = null!;
    [Authored] public CanvasGroup continueCanvasGroup = null!;

    /// <summary>It may live outside the screen, and is then destroyed with its scene.</summary>
    protected ThreeItemShopView? shopView;
    protected IThreeItemShopScreenSettings? settings;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (IThreeItemShopScreenSettings?)screenSettings;
        // Without settings nothing is drawn and no scene view is made, which is why later code
        // tests shopView for null.
        if (settings == null) return;
        moneyWidget.Initialize(settings.GetMoney());
        var rewards = new RewardDraw(settings)
            .FillThreeSlots(RewardsPoolMetaPrefix, settings.GetRewardsPoolListsSlot, settings.GetRewardForSlot);
        // RewardInfos and the drawn rewards are read by slot index, so both need at least as many
        // entries as there are slots.
        for (int i = 0; i < slots.Length; i++)
        {
            var info = settings.RewardInfos[i];
            info.reward = rewards[i];
            // With three slots, index 2 costs a video whatever its reward; the others do so only
            // for a currency reward.
            info.isAds = info.reward.Type == RewardType.Currency || i == slots.Length - 1;
            slots[i].Initialize(info, RewardSlot_OnOpen, settings.GetMoney, settings.SpendMoney,
                settings.CanUseAdsButtonAgainstInactive, settings.Placement!);
        }
        // Created at the first showing and kept for later ones; OnEnabled and OnDisabled switch
        // it, as it needn't be a child of the screen.
        if (shopView == null) shopView = Instantiate(shopViewPrefab, settings.Root);
        // An earlier showing may have ended on the continue panel with the slots faded out.
        ShowSlots();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ShowSlots();
        buttonClose.Clicked += ButtonClose_OnClick;
        continueButton.Clicked += ButtonClose_OnClick;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (shopView != null) shopView.SceneObject.SetActive(true);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (shopView != null) shopView.SceneObject.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (shopView != null) Destroy(shopView.SceneObject);
    }

    /// <summary>The actors cheer; when nothing more can be opened, the slots give way to the continue panel.</summary>
    protected virtual void ReactOnUnlock()
    {
        if (shopView != null) shopView.PlayBuyingAnimation();
        // A video slot can be opened at any balance, so the continue panel waits until each of
        // them is open. A price slot the player can't afford doesn't hold it back.
        if (!IsActive || slots.Any(static slot => !slot.IsOpened && slot.CanBeOpened)) return;
        // Turned off before the fade, so that no offer can be clicked while it disappears.
        slotsCanvasGroup.Interactable = false;
        slotsCanvasGroup.FadeTo(0, FadeSeconds).Unscaled().WithId(this).OnComplete(() =>
        {
            slotsCanvasGroup.SceneObject.SetActive(false);
            continueCanvasGroup.Interactable = true;
            continueCanvasGroup.SceneObject.SetActive(true);
            // Fades in from the zero alpha that ShowSlots gave the panel.
            continueCanvasGroup.FadeTo(1, FadeSeconds).Unscaled().WithId(this);
        });
    }

    protected virtual void RewardSlot_OnOpen(ThreeItemShopRewardInfo slotInfo)
    {
        // Credited before the refresh, so that currency just won counts towards the prices of the
        // other slots and appears in the counter.
        slotInfo.reward.Grant(settings!.OnOpen);
        foreach (var slot in slots) slot.RefreshLabels();
        moneyWidget.MoneyCount = settings.GetMoney();
        CreatePopupUnlock(new() { Reward = slotInfo.reward, OnScreenHide = OnNewItemUnlockPanelClose });
    }

    protected virtual void CreatePopupUnlock(PopupUnlockSettings popupSettings) => UiManager?.Show(UiPopupType.Unlock, popupSettings, null);

    protected virtual void ButtonClose_OnClick()
    {
        CloseItself();
        settings?.OnClose?.Invoke();
    }

    protected virtual void OnNewItemUnlockPanelClose() => ReactOnUnlock();

    /// <summary>
    /// Sets alpha, interaction and activity together, undoing each change that ReactOnUnlock makes
    /// to the two panels.
    /// </summary>
    void ShowSlots()
    {
        SetPanel(slotsCanvasGroup, isShown: true);
        SetPanel(continueCanvasGroup, isShown: false);

        static void SetPanel(CanvasGroup panel, bool isShown)
        {
            panel.Alpha = isShown ? 1 : 0;
            panel.Interactable = isShown;
            panel.SceneObject.SetActive(isShown);
        }
    }
}
