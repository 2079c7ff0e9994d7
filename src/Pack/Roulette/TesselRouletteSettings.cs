namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The settings of the pack's wheel.</summary>
public interface ITesselRouletteSettings : IAdvertisedScreenSettings, IRouletteSlotSettings
{
    int PriceForCurrencySpin { get; }

    /// <summary>The time after which the items are drawn anew and a spin is free.</summary>
    TimeSpan RouletteUpdateInterval { get; }

    /// <summary>The balance that paid spins are taken from.</summary>
    Func<int> GetCurrency { get; }

    /// <summary>Credits a reward, as soon as the spin that wins it begins.</summary>
    Action<Reward> OnRewardClaimed { get; }
    Action<int> SpendCurrency { get; }
    Action? OnScreenHide { get; }

    /// <summary>One free spin, after which the popup closes. It leaves the saved wheel, its timer and its free spin alone.</summary>
    bool IsSingleSpinVariant { get; }
}

/// <summary>
/// See <see cref="ITesselRouletteSettings"/>. It is also the kit's kind of settings, because the flow's guards ask
/// <see cref="RouletteService.IsRouletteAvailable(IScreenSettings)"/>, which knows no other.
/// </summary>
public sealed class TesselRouletteSettings : ITesselRouletteSettings, IRouletteSettings
{
    public int PriceForCurrencySpin { get; set; }
    public List<RouletteRewardContainer> RouletteRewardContainers { get; set; } = [];
    public TimeSpan RouletteUpdateInterval { get; set; }
    public Func<int, string[]> GetRewardPoolListsSlot { get; set; } = null!;
    public Func<int, Reward> GetRewardForSlot { get; set; } = null!;
    public Func<int> GetCurrency { get; set; } = null!;
    public Action<Reward> OnRewardClaimed { get; set; } = null!;
    public Action<int> SpendCurrency { get; set; } = null!;
    public Action? OnScreenHide { get; set; }
    public bool IsSingleSpinVariant { get; set; }
    public string? Placement => RewardedVideoPlacements.Roulette;

    bool IRouletteSettings.IsFirstRewardReserved => false;
    Func<List<Reward>, int>? IRouletteSettings.GetFirstRewardIndex => null;
    bool IRouletteSettings.IsRewardOrderReserved => false;
    Func<List<Reward>, List<int>>? IRouletteSettings.GetRewardOrder => null;
}
