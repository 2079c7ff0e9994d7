using Engine;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>The names of the kit's rewarded-video placements.</summary>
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

    /// <summary>False if the advertising manager has no rewarded videos at all, so that none would ever come.</summary>
    public static bool HasVideos => Services.AdvertisingManager?.HasModule(AdModule.RewardedVideo) ?? true;

    /// <summary>
    /// What a placement offers at the player's level. One that the downloaded settings lack is logged and offers nothing, so
    /// that its screen still opens and the player can go on.
    /// </summary>
    public static RewardedVideoPlacementSettings SettingsOf(string? placement)
    {
        try
        {
            if (Services.AdvertisingManager is { } ads) return ads.GetPlacementSettings(placement!);
        }
        catch (ArgumentException error)
        {
            Log.Exception(error);
        }
        return new() { showAdsState = RewardedVideoShowingAdsState.None };
    }

    /// <summary>Whether a placement has a video or a free reward at the player's level.</summary>
    public static bool IsOffered(string? placement) => SettingsOf(placement).showAdsState != RewardedVideoShowingAdsState.None;
}
