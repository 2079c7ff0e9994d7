using Engine;
using Metagame;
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
    public string? Placement => RewardedVideoPlacements.SingleChest;
    public bool ShouldSkipReservedReward => true;
    public bool ShouldReserveReward => false;

    /// <summary>A manifest may leave the placement out; its built-in preset counts then.</summary>
    static Reward GetCoinGift()
    {
        var preset = Env.Instance.CustomRVSettingsAbTestData.GetRvPlacementAbTestData(RewardedVideoPlacements.SingleChest)
            ?? CustomRVSettingsAbTestData.SingleChestAbTestData;
        return Prizes.Coins((int)preset.RvSettings.RewardValue);
    }

    static void OnClaimedHandler(Reward reward)
    {
        Prizes.CreditAndSave(reward);
        Env.Instance.Taptic.Make(HapticPreset.MediumImpact);
    }
}
