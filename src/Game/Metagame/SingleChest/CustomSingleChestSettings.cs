using Engine;
using Gameplay;
using Metagame;
using Modules.General.Abstraction;
using Modules.UiKit;

/// <summary>The gift of the single chest. It isn't reserved, so one that the player leaves behind is offered again.</summary>
public sealed class CustomSingleChestSettings : ISingleChestSettings
{
    public bool ShouldUseUnlockPopup => true;
    public string[] RewardPoolLists { get; } = [PrizeLists.SingleChest];
    public string? GiftName => "PRIZE";
    public Func<Reward> GetCurrencyForReward => GetCoinGift;
    public Action<Reward>? OnClaimedCallback => OnClaimedHandler;
    public Action<bool>? OnScreenHide => static _ => Env.Instance.Taptic.Make(HapticPreset.LightImpact);
    public Action? OnGiftOpenStart => static () => { };
    public string? Placement =>
        Unpaid.HasFreeChest ? AbTestADSettingsData.UnopenedChestRVSetting : RewardedVideoPlacements.SingleChest;
    public bool ShouldSkipReservedReward => true;
    public bool ShouldReserveReward => false;

    static UnpaidRewards Unpaid => Env.Instance.Inventory.Unpaid;

    static Reward GetCoinGift() => Prizes.Coins((int)Env.Instance.CustomRVSettingsAbTestData
        .GetRvPlacementAbTestData(RewardedVideoPlacements.SingleChest)!.RvSettings.RewardValue);

    static void OnClaimedHandler(Reward reward)
    {
        Unpaid.TakeFreeChest();
        Prizes.CreditAndSave(reward);
        Env.Instance.Taptic.Make(HapticPreset.MediumImpact);
    }
}
