/*
 * Holds the wheel's configuration as plain properties and checks none of it, so whoever creates it
 * must assign the delegates that start as null!.
 */
using Engine.Rendering;

namespace Modules.UiKit;

/// <inheritdoc cref="IRouletteSettings"/>
public sealed class RouletteSettings : IRouletteSettings
{
    public List<RouletteRewardContainer> RouletteRewardContainers { get; set; } = [];
    /// <summary>
    /// Left at zero, the wheel counts as available at once, because RouletteService never returns a
    /// start time in the future.
    /// </summary>
    public TimeSpan RouletteUpdateInterval { get; set; }
    /// <summary>
    /// The argument counts from the first slot after the four currency slots, so wheel slot 4 asks
    /// for 0.
    /// </summary>
    public Func<int, string[]> GetRewardPoolListsSlot { get; set; } = null!;
    public Func<int, Reward> GetRewardForSlot { get; set; } = null!;
    public Func<int> GetCurrency { get; set; } = null!;
    public Action<Reward> OnRewardClaimed { get; set; } = null!;
    public Action? OnScreenHide { get; set; }
    public bool IsFirstRewardReserved { get; set; }
    public Func<List<Reward>, int>? GetFirstRewardIndex { get; set; }
    public bool IsSingleSpinVariant { get; set; }
    public bool IsRewardOrderReserved { get; set; }
    public Func<List<Reward>, List<int>>? GetRewardOrder { get; set; }
    public Func<Reward, Sprite?>? GetInactiveIcon { get; set; }
    public string? Placement => RewardedVideoPlacements.Roulette;
}
