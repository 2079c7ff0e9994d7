using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit;

namespace Game.Tests.Metagame;

/// <summary>
/// The expected balances, tallied from what the reward screens display and never from the inventory. It outlives restarts.
/// </summary>
sealed class RewardAuditor(int firstCoins)
{
    readonly HashSet<UiScreen> watched = [];

    public int Coins { get; set; } = firstCoins;

    public int Keys { get; set; }

    /// <summary>An item that was presented twice is in here twice.</summary>
    public List<string> Items { get; } = ["skin_00", "transport_00"];

    /// <summary>By screen type: how many levels were won before it was first seen.</summary>
    public Dictionary<string, int> FirstVisits { get; } = [];

    static UiScreen? Screen => UiManager.Instance.ScreenManager.GetActiveScreen<UiScreen>();

    /// <summary>Begins to watch the game of the current world.</summary>
    public void Watch()
    {
        EventDispatcher.Subscribe<UiBaseItemShowStarted<UiScreenType.ScreenDefinition>>(_ => NoteScreen());
        EventDispatcher.Subscribe<UiBaseItemHideStarted<UiScreenType.ScreenDefinition>>(_ => SettleScreen());
        EventDispatcher.Subscribe<UiBaseItemShowStarted<UiPopupType.PopupDefinition>>(_ => NotePopup());
    }

    static int AmountOn(Label label) => int.Parse(label.Text);

    static void OnVideo(RewardedVideoAdvertisingButton button, Action note) => button.OnRewardedVideoButtonShow += result =>
    {
        if (result == AdActionResultType.Success) note();
    };

    void NoteScreen()
    {
        if (Screen is not { } screen || !watched.Add(screen)) return;
        FirstVisits.TryAdd(screen.ItemType.screenType!, Env.Instance.Inventory.Level - 1);
        if (screen is CustomResultUnlock result) result.coinsRewardedButton.OnRewardedVideoButtonShow += NoteMultipliedCoins;
        if (screen is UiScreenChestRoom room) OnVideo(room.rewardVideoAdvertisingButton, () => Keys += UiScreenChestRoom.MaxKeysValue);
        if (screen is GalleryScreenBase gallery)
            OnVideo(gallery.rewardedVideoAdvertisingButton, () => Coins += AmountOn(gallery.rewardedVideoPrice));
    }

    /// <summary>The level's own coins are booked when it is won.</summary>
    void NoteMultipliedCoins(RewardedVideoShowingAdsState offer, AdActionResultType result, float multiplier)
    {
        if (result == AdActionResultType.Success) Coins += (int)(GameplayRoom.Current!.Session!.Coins * (multiplier - 1));
    }

    void NotePopup()
    {
        if (Env.Instance.UIKitPopups.ActiveItems is not [.., RewardScreen popup]) return;
        if (!popup.rewardSprite.IsActive) Items.Add(popup.rewardRoot.Children[^1].GetComponent<ContentAsset>()!.Info.AssetID);
        // A chest shows its coins itself.
        else if (Screen is not UiScreenChestRoom) Coins += AmountOn(popup.rewardAmountText);
        if (Screen is GalleryScreenBase gallery) Coins -= AmountOn(gallery.randomRewardPrice);
    }

    void SettleScreen()
    {
        if (Screen is ThreeItemShopScreenBase shop)
            Coins -= shop.slots.Where(static slot => slot.priceOpened.ActiveSelf).Sum(static slot => AmountOn(slot.textPriceLabels[0]));
        if (Screen is not UiScreenChestRoom room) return;
        var opened = room.Chests.Where(static chest => chest.State != ChestItemState.Closed).ToList();
        Keys -= opened.Count;
        Coins += opened.Sum(static chest => AmountOn(chest.coinsAmount));
    }
}
