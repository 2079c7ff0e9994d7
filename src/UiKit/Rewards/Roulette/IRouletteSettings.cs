using Modules.UiKit.FlowKit;

namespace Modules.UiKit;

/// <summary>The settings that fill a wheel's slots.</summary>
public interface IRouletteSlotSettings
{
    /// <summary>The slots with their weights: four for currency, then those for the pool.</summary>
    List<RouletteRewardContainer> RouletteRewardContainers { get; }

    /// <summary>The pool lists of a pool slot, counted from the first of those.</summary>
    Func<int, string[]> GetRewardPoolListsSlot { get; }

    /// <summary>The currency reward of a slot; also asked for a pool slot that the pool can't fill.</summary>
    Func<int, Reward> GetRewardForSlot { get; }
}

/// <summary>The settings of the roulette screen.</summary>
public interface IRouletteSettings : IAdvertisedScreenSettings, IRouletteSlotSettings
{
    /// <summary>Time between two free spins.</summary>
    TimeSpan RouletteUpdateInterval { get; }

    Func<int> GetCurrency { get; }

    /// <summary>Credits a reward, as soon as the spin that wins it begins.</summary>
    Action<Reward> OnRewardClaimed { get; }
    Action? OnScreenHide { get; }

    // For wheels of other kinds; RouletteScreen reads neither.
    bool IsFirstRewardReserved { get; }
    Func<List<Reward>, int>? GetFirstRewardIndex { get; }

    /// <summary>One spin and done: no timer and no video.</summary>
    bool IsSingleSpinVariant { get; }

    /// <summary>Spins follow <see cref="RouletteService.SpinsOrder"/> instead of the weights.</summary>
    bool IsRewardOrderReserved { get; }

    /// <summary>Gives that order for a freshly filled wheel, as indices of its rewards.</summary>
    Func<List<Reward>, List<int>>? GetRewardOrder { get; }
}
