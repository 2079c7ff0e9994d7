using Engine;
using Metagame;
using Modules.General.Abstraction;
using Modules.UiKit;

/// <summary>The gift of the single chest. It isn't reserved, so one that the player leaves behind is offered again.</summary>
public sealed class CustomSingleChestSettings : ISingleChestSettings
{
    /// <summary>The preference key of a free chest that was won and is still to be opened.</summary>
    const string UnopenedKey = "unopened_free_chest";

    public bool ShouldUseUnlockPopup => true;
    public string[] RewardPoolLists { get; } = [PrizeLists.SingleChest];
    public string? GiftName => "PRIZE";
    public Func<Reward> GetCurrencyForReward => GetCoinGift;
    public Action<Reward>? OnClaimedCallback => OnClaimedHandler;
    public Action<bool>? OnScreenHide => static _ => Env.Instance.Taptic.Make(HapticPreset.LightImpact);
    public Action? OnGiftOpenStart => static () => { };
    public string? Placement =>
        Preferences.HasKey(UnopenedKey) ? AbTestADSettingsData.UnopenedChestRVSetting : RewardedVideoPlacements.SingleChest;
    public bool ShouldSkipReservedReward => true;
    public bool ShouldReserveReward => false;

    /// <summary>Records a won level's free chest. If the game ends before it is opened, it comes after the next win.</summary>
    public static void RecordFreeChest()
    {
        var offer = RewardedVideoPlacements.SettingsOf(RewardedVideoPlacements.SingleChest).showAdsState;
        if (offer == RewardedVideoShowingAdsState.FreeReward) Preferences.SetInt(UnopenedKey, 1);
    }

    static Reward GetCoinGift() => Prizes.Coins((int)Env.Instance.CustomRVSettingsAbTestData
        .GetRvPlacementAbTestData(RewardedVideoPlacements.SingleChest)!.RvSettings.RewardValue);

    static void OnClaimedHandler(Reward reward)
    {
        Preferences.DeleteKey(UnopenedKey);
        Prizes.CreditAndSave(reward);
        Env.Instance.Taptic.Make(HapticPreset.MediumImpact);
    }
}
