using Engine;
using Modules.UiKit.FlowKit;

namespace Modules.UiKit;

/// <summary>The settings of the power meter.</summary>
public interface IPowerMeterSettings : IAdvertisedScreenSettings, IRewardedScreenSettings
{
    /// <summary>The reward of the free strike.</summary>
    Reward CurrencyReward { get; }

    /// <summary>The pool lists of pool slot 0 or 1.</summary>
    Func<int, string[]> GetRewardPoolListsSlot { get; }

    /// <summary>The reward of slot index 1 or 2 when the pool has too little.</summary>
    Func<int, Reward> GetRewardForSlot { get; }
    Action? OnScreenHide { get; }

    /// <summary>Credits a reward, as soon as the strike that wins it begins.</summary>
    Action<Reward>? OnRewardGet { get; }
    Func<int> GetMoney { get; }

    // For meters of other kinds; PowerMeterScreen reads neither.
    Func<SceneObject, bool>? ShouldDestroyView { get; }
    bool CanUseOnlyMegaHit { get; }
}

/// <inheritdoc cref="IPowerMeterSettings"/>
public class PowerMeterSettings : IPowerMeterSettings
{
    public Reward CurrencyReward { get; set; } = null!;
    public Func<int, string[]> GetRewardPoolListsSlot { get; set; } = null!;
    public Func<int, Reward> GetRewardForSlot { get; set; } = null!;
    public Action? OnScreenHide { get; set; }
    public Action<Reward>? OnRewardGet { get; set; }
    public Func<int> GetMoney { get; set; } = null!;
    public Func<SceneObject, bool>? ShouldDestroyView { get; set; }
    public bool CanUseOnlyMegaHit { get; set; }
    public string? Placement { get; set; } = RewardedVideoPlacements.PowerMeter;
    public bool ShouldSkipReservedReward { get; set; }
    public bool ShouldReserveReward { get; set; } = true;
}
