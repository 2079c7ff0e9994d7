using Engine;
using Engine.Interface;
using Modules.General;
using Modules.UiKit.FlowKit.Tessel;

namespace Modules.UiKit;

/// <summary>Three slots beside a shopkeeper: a shop for currency and videos, or a lottery whose first chest is free.</summary>
public class ShopScreen : UiScreen
{
    public const string RewardsPoolMetaPrefix = "shop_", HideButtonStartText = "NO THANKS", HideButtonContinueText = "CONTINUE";

    const int BestSlot = 2, LotteryCurrencyPrizes = 2;

    [Authored] public SceneObject shopViewPrefab = null!;
    [Authored] public Button hideButton = null!;
    [Authored] public CanvasGroup hideCanvasGroup = null!;
    [Authored] public float buttonShowDuration = .3f;
    [Authored] public Label hideButtonText = null!;
    [Authored] public List<ShopScreenSlot> slots = [];

    /// <summary>For subclasses that present a currency reward without the bar's trail.</summary>
    [Authored] public SceneObject? currencyRewardObject;
    [Authored] public Transform? currencyRoot;
    [Authored] public SceneObject shopTextRoot = null!, bestPrizeRoot = null!;
    [Authored] public Image bestPrizeImage = null!;
    [Authored] public UiCurrencyHud hud = null!;
    [Authored] public SoundSettings openScreenSound = new();

    protected Action? onScreenHide;
    protected Action<Reward>? onClaimedCallback;
    protected Action<int> onSpendMoney = null!;
    protected IShopScreenSettings screenSettings = null!;
    protected SceneObject? shopView;
    protected ShopScreenType screenType;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        ArgumentNullException.ThrowIfNull(screenSettings);
        base.Initialize(screenSettings, stateEvents);
        var settings = (IShopScreenSettings)screenSettings;
        this.screenSettings = settings;
        onClaimedCallback = settings.OnClaimedCallback;
        onScreenHide = settings.OnScreenHide;
        screenType = settings.ShopScreenType;
        onSpendMoney = settings.SpendMoney;
        hideButtonText.Text = HideButtonStartText;

        bool isLottery = screenType == ShopScreenType.Lottery;
        if (isLottery) SetLotterySlots(settings);
        else SetSlots(settings);
        shopTextRoot.SetActive(!isLottery);
        bestPrizeRoot.SetActive(isLottery);
        if (shopView == null)
        {
            shopView = Instantiate(shopViewPrefab, settings.Root ?? Transform);
            shopView.GetComponent<ShopCharacterInitializer>()?.Initialize(settings.CharacterSkinName, settings.CharacterAnimationName);
        }
        hideCanvasGroup.Alpha = 0;
        hideCanvasGroup.FadeTo(1, buttonShowDuration).Unscaled().WithId(this);
        openScreenSound.PlayBy(Services.SoundManager);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        hideButton.Clicked += HideButton_OnClick;
        foreach (var slot in slots) slot.Opened += Credit;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        hideButton.Clicked -= HideButton_OnClick;
        foreach (var slot in slots) slot.Opened -= Credit;
        if (shopView != null && screenSettings.ShouldDestroyView(shopView)) Destroy(shopView);
        shopView = null;
    }

    protected override void OnShown()
    {
        base.OnShown();
        ShowState_OnShowEnd();
    }

    protected virtual void SetSlots(IShopScreenSettings settings) =>
        InitializeSlots(settings, [.. new RewardDraw(settings.ShouldSkipReservedReward, shouldReserve: true)
            .FillThreeSlots(RewardsPoolMetaPrefix, settings.GetRewardsPoolListsSlot, settings.GetRewardForSlot)]);

    protected virtual void SetLotterySlots(IShopScreenSettings settings)
    {
        List<Reward> rewards = [.. settings.GetCurrencyRewards().Take(LotteryCurrencyPrizes)];
        var best = Reward.CreateFromPool(RewardsPoolMetaPrefix + 1, settings.GetRewardsPoolListsSlot(BestSlot),
            settings.ShouldSkipReservedReward, shouldReserve: true) ?? settings.GetRewardForSlot(BestSlot);
        rewards.Add(best);
        bestPrizeImage.Sprite = best.FlatIcon;
        rewards.Shuffle();
        InitializeSlots(settings, rewards);
    }

    /// <summary>Slots for which there is no reward are hidden.</summary>
    protected virtual void InitializeSlots(IShopScreenSettings settings, List<Reward> rewards)
    {
        for (int i = 0; i < slots.Count; i++)
        {
            slots[i].SceneObject.SetActive(i < rewards.Count);
            if (i >= rewards.Count) continue;
            var reward = rewards[i];
            var info = new ThreeItemShopRewardInfo { reward = reward, isAds = reward.Type == RewardType.Currency || i == slots.Count - 1 };
            if (!info.isAds && screenType != ShopScreenType.Lottery)
            {
                info.price = settings.GetSlotPrice(reward);
                info.currencyIcon = settings.GetSlotCurrencyIcon(reward);
            }
            slots[i].Initialize(info, settings.GetCurrencyCount, onSpendMoney, OnRewardGet, screenType, OnFreeLotteryOpened, settings,
                settings.Placement!);
        }
    }

    protected virtual void HideButton_OnClick()
    {
        UiManager?.ScreenManager.HideCurrent(null, null);
        onScreenHide?.Invoke();
    }

    /// <summary>Presents a reward, which was credited when its slot was opened.</summary>
    protected virtual void OnRewardGet(Reward reward, Transform fxStartRoot)
    {
        if (reward.Type == RewardType.Currency) hud.Present(reward, fxStartRoot.Position);
        hideButtonText.Text = HideButtonContinueText;
    }

    protected virtual void OnFreeLotteryOpened()
    {
        foreach (var slot in slots) slot.MoveLotteryChests();
    }

    protected virtual void ShowState_OnShowEnd() { }

    void Credit(Reward reward) => hud.GrantUnseen(reward, onClaimedCallback);
}
