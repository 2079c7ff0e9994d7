using Metagame;
using Modules.UiKit;

/// <summary>The prizes of the wheel, from the game's tuning.</summary>
public sealed class CustomRouletteSettings : IRouletteSettings
{
    public List<RouletteRewardContainer> RouletteRewardContainers { get; } =
        Tuning.RouletteSlotWeights.ConvertAll(static weight => new RouletteRewardContainer(weight));

    public TimeSpan RouletteUpdateInterval => TimeSpan.FromSeconds(Tuning.RouletteUpdateIntervalTimeInSec);
    public Func<int, string[]> GetRewardPoolListsSlot => static _ => [PrizeLists.Roulette];
    public Func<int, Reward> GetRewardForSlot => static slot => Prizes.Coins(Tuning.RouletteRewardCoinsOnSlots[slot]);
    public Func<int> GetCurrency => static () => Env.Instance.Inventory.Coins.Count;
    public Action<Reward> OnRewardClaimed => OnRewardClaimedHandler;
    public Action? OnScreenHide => static () => Env.Instance.Rooms.GetCurrentRoom<MetagameRoom>(static lobby => lobby.UI?.SetHidden(false));
    public bool IsFirstRewardReserved => false;
    public Func<List<Reward>, int>? GetFirstRewardIndex => null;
    public bool IsSingleSpinVariant => false;
    public bool IsRewardOrderReserved => false;
    public Func<List<Reward>, List<int>>? GetRewardOrder => null;
    public string? Placement => RewardedVideoPlacements.Roulette;

    static AbTestData Tuning => Env.Instance.ABTestData;

    static void OnRewardClaimedHandler(Reward reward) => Prizes.Credit(reward);
}
