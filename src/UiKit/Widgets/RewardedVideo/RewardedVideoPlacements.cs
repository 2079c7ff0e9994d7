namespace Modules.UiKit;

/// <summary>The kit's own places for rewarded videos.</summary>
public static class RewardedVideoPlacements
{
    public const string BuilderUnlock = "BuilderUnlock";
    public const string BuilderDecor = "BuilderDecor";
    public const string NineChest = "9ChestsReward";
    public const string SingleChest = "SingleChestReward";
    public const string ResultStars = "ResultStarsReward";
    public const string ResultCoins = "ResultCoinsReward";
    public const string Gallery = "GalleryReward";

    /// <summary>Shares the gallery's.</summary>
    public const string Collections = "GalleryReward";
    public const string PowerMeter = "PowerMeterReward";
    public const string Roulette = "RouletteReward";
    public const string ThreeItemShop = "ThreeItemShopReward";
    public const string InGameSkipLevel = "InGameSkipLevel";
    public const string Lottery = "Lottery";
    public const string VipShop = "VipShop";
    public const string Lose = "Lose";
    public const string ResultUnlockItem = "ResultUnlockItem";
    public const string ResultScreen = "ResultScreen";
    public const string ResultScreenProgressReward = "ResultScreenProgressReward";
    public const string Monopoly = "Monopoly";
    public const string SeasonEvent = "SeasonEvent";
}
