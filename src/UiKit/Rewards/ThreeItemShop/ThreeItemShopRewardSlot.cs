/*
 * Takes one offer from its setup to its opening. Initialize chooses between price and video mode;
 * a price slot opens from its button or the whole card, a video slot only after a successful
 * video. Both ways end in Open, which switches the visible parts and hands RewardInfo to the
 * callback. When the balance changes, RefreshLabels compares it with the price again and may turn
 * a price slot into a video slot, which it then stays until the next Initialize.
 */
using Engine;
using Engine.Interface;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>One offer of the shop, opened once: for its price or for a video.</summary>
public class ThreeItemShopRewardSlot : Component
{
    public enum Mode { Price = 0, Ads = 1 }

    [Authored] public Image rewardImage = null!;

    /// <summary>The whole card.</summary>
    [Authored] public Button commonButton = null!;
    [Authored] public SceneObject priceOpened = null!, priceButtonRoot = null!, priceOutline = null!;
    [Authored] public Button priceButton = null!;
    [Authored] public SceneObject adsOpened = null!, adsButtonRoot = null!, adsOutline = null!;
    [Authored] public RewardedVideoAdvertisingButton rewardVideoButton = null!;
    [Authored] public List<Label> textPriceLabels = [];

    /// <summary>The amount of a currency reward.</summary>
    [Authored] public Label textTicketsReward = null!;
    [Authored] public SceneObject notEnoughTicketsRoot = null!, ticketsRoot = null!, inventoryItemRoot = null!;

    Mode currentMode;
    /// <summary>
    /// Written only when Initialize chooses price mode, so it means nothing for a slot that began
    /// as a video slot.
    /// </summary>
    int price;
    Action<ThreeItemShopRewardInfo> onOpen = null!;
    Func<int> getMoney = null!;
    Action<int> spendMoney = null!;
    string placement = "";
    bool canUseAdsAgainstInactive;

    public ThreeItemShopRewardInfo RewardInfo { get; private set; } = null!;

    public bool IsOpened { get; private set; }

    /// <summary>
    /// Leaves IsOpened out, so callers must test that too. A balance equal to the price is enough:
    /// 50 for a price of 50 gives true. Video mode gives true without asking whether a video is
    /// ready.
    /// </summary>
    public bool CanBeOpened => currentMode switch
    {
        Mode.Ads => true,
        Mode.Price => getMoney() >= price,
        _ => throw new InvalidOperationException($"Unknown mode {currentMode}."),
    };

    public virtual void Initialize(ThreeItemShopRewardInfo slotInfo, Action<ThreeItemShopRewardInfo> onOpenSlot, Func<int> getMoney,
        Action<int> spendMoney, bool useAdsButtonAgainstInactive, string placement)
    {
        RewardInfo = slotInfo;
        onOpen = onOpenSlot;
        this.getMoney = getMoney;
        this.spendMoney = spendMoney;
        this.placement = placement;
        canUseAdsAgainstInactive = useAdsButtonAgainstInactive;
        // A currency reward gets video mode even if isAds is false.
        currentMode = slotInfo.isAds || slotInfo.reward.Type == RewardType.Currency ? Mode.Ads : Mode.Price;
        IsOpened = false;
        // The slot may be set up again after an earlier showing, so the parts of both modes go off
        // before one set comes on. The "not enough" notice is missing here because both branches
        // below set it.
        SetActive(false, priceOpened, priceButton.SceneObject, priceButtonRoot, priceOutline);
        SetActive(false, adsOpened, rewardVideoButton.SceneObject, adsButtonRoot, adsOutline);
        if (currentMode == Mode.Price)
        {
            price = slotInfo.price;
            foreach (var label in textPriceLabels) label.Text = price.ToString();
            SetActive(true, priceButtonRoot, priceButton.SceneObject, priceOutline);
            // Must follow the activation above, since it may hide the price button's root again or
            // change the slot to video mode.
            UpdatePriceLabels();
        }
        else InitializeButtonAsRewarded();
        UpdateRewardView();
    }

    /// <summary>Called when the balance has changed.</summary>
    public virtual void RefreshLabels()
    {
        // An opened slot is passed over, or the price button's root that Open has hidden could
        // come back. Video slots are passed over because UpdatePriceLabels throws for them.
        if (currentMode == Mode.Price && !IsOpened) UpdatePriceLabels();
    }

    protected override void OnCreated()
    {
        priceButton.Clicked += PriceButton_OnClick;
        commonButton.Clicked += CommonButton_OnClick;
    }

    protected override void OnEnabled() => rewardVideoButton.OnRewardedVideoButtonShow += RewardVideoButton_OnRewardedVideoButtonShow;

    protected override void OnDisabled() => rewardVideoButton.OnRewardedVideoButtonShow -= RewardVideoButton_OnRewardedVideoButtonShow;

    protected virtual void UpdateRewardView()
    {
        var reward = RewardInfo.reward;
        bool isItem = reward.Type == RewardType.Content;
        if (isItem) rewardImage.Sprite = reward.FlatIcon;
        else textTicketsReward.Text = reward.Amount.ToString();
        SetActive(isItem, inventoryItemRoot);
        SetActive(!isItem, textTicketsReward.SceneObject, ticketsRoot);
    }

    /// <summary>
    /// With a price of 50 and a balance of 30 the slot is short: it becomes a video slot if the
    /// settings allow that, otherwise it shows the notice. The mode may therefore have changed when
    /// this returns.
    /// </summary>
    protected virtual void UpdatePriceLabels()
    {
        RequirePriceMode();
        bool isShort = getMoney() < price;
        priceButtonRoot.SetActive(!isShort);
        if (isShort && canUseAdsAgainstInactive) InitializeButtonAsRewarded();
        else notEnoughTicketsRoot.SetActive(isShort);
    }

    protected virtual void Open()
    {
        if (currentMode == Mode.Ads)
        {
            adsOpened.SetActive(true);
            rewardVideoButton.SceneObject.SetActive(false);
        }
        else
        {
            priceOpened.SetActive(true);
            priceButton.SceneObject.SetActive(false);
        }
        SetActive(false, priceButtonRoot, adsButtonRoot, notEnoughTicketsRoot);
        // Must be set before the callback, because the screen answers by refreshing every slot,
        // this one included.
        IsOpened = true;
        onOpen(RewardInfo);
    }

    protected virtual void OpenForMoney()
    {
        RequirePriceMode();
        // The card still takes clicks when the slot is open or the balance is short, so both are
        // checked before any money is spent.
        if (IsOpened || getMoney() < price) return;
        // Paid before Open, whose callback reads the balance again for the counter and the other
        // slots.
        spendMoney(price);
        Open();
    }

    /// <summary>
    /// Serves both a slot that starts with a video and a price slot the player can't afford; the
    /// notice goes off because the price no longer applies.
    /// </summary>
    protected virtual void InitializeButtonAsRewarded()
    {
        currentMode = Mode.Ads;
        SetActive(true, adsButtonRoot, rewardVideoButton.SceneObject, adsOutline);
        notEnoughTicketsRoot.SetActive(false);
        rewardVideoButton.Initialize(placement);
    }

    protected virtual void PriceButton_OnClick() => OpenForMoney();

    protected virtual void RewardVideoButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result == AdActionResultType.Success && !IsOpened) Open();
    }

    /// <summary>
    /// On a video slot a click on the card does nothing; only the video button leads to the
    /// opening.
    /// </summary>
    protected virtual void CommonButton_OnClick()
    {
        if (currentMode == Mode.Price) OpenForMoney();
    }

    static void SetActive(bool active, params ReadOnlySpan<SceneObject> parts)
    {
        foreach (var part in parts) part.SetActive(active);
    }

    void RequirePriceMode()
    {
        if (currentMode != Mode.Price) throw new InvalidOperationException("A video slot has no price.");
    }
}
