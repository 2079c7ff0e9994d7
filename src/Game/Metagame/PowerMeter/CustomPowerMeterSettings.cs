/*
 * Tells the power meter what each slot pays and how a reward is credited. The constructor reads
 * three coin amounts from the tuning once, and the later lookups turn them into rewards. A reward
 * that the player gets goes through Prizes.CreditAndSave.
 */
using Engine;
using Metagame;
using Modules.UiKit;

/// <summary>The prizes of the power meter. The coin amounts are fixed when the game starts.</summary>
public sealed class CustomPowerMeterSettings : IPowerMeterSettings
{
    readonly int[] rewardCoinsPrizes;

    public CustomPowerMeterSettings()
    {
        var tuning = Env.Instance.ABTestData;
        rewardCoinsPrizes = [tuning.PowerMeterRewardCoinsPrize1, tuning.PowerMeterRewardCoinsPrize2, tuning.PowerMeterRewardCoinsPrize3];
        CurrencyReward = Prizes.Coins(rewardCoinsPrizes[0]);
    }

    public Reward CurrencyReward { get; }
    public Func<int, string[]> GetRewardPoolListsSlot => static _ => [PrizeLists.PowerMeter];
    /// <summary>
    /// Slots count from 0, so slot 2 pays PowerMeterRewardCoinsPrize3 and an index outside 0 to 2
    /// throws.
    /// </summary>
    public Func<int, Reward> GetRewardForSlot => slot => Prizes.Coins(rewardCoinsPrizes[slot]);
    public Action? OnScreenHide => static () => { };
    public Action<Reward>? OnRewardGet => Prizes.CreditAndSave;
    public Func<int> GetMoney => static () => Env.Instance.Inventory.Coins.Count;
    public Func<SceneObject, bool>? ShouldDestroyView => static _ => false;
    public bool CanUseOnlyMegaHit => false;
    public string? Placement => RewardedVideoPlacements.PowerMeter;
    public bool ShouldSkipReservedReward => true;
    public bool ShouldReserveReward => true;
}
