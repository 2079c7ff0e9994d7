using Engine;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>A view in which the player earns rewards. Its screen grants them.</summary>
public interface IRewardClaim
{
    /// <summary>The reward (null if there is none left), the place it comes from, and what to call when the player has it.</summary>
    event Action<Reward?, Transform, Action?>? OnRewardClaimed;
}
