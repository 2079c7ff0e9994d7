namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>Why the screen is shown, which decides the room that it goes to.</summary>
public enum BuilderEnterType
{
    /// <summary>Stays on its page.</summary>
    None = 0,

    /// <summary>Goes to the first room that needs attention.</summary>
    FreeLook = 1,

    /// <summary>Goes to the object that <see cref="IBuilderProposal.CanBuild"/> found.</summary>
    Unlock = 2,

    /// <summary>Points a finger at an object of the first room.</summary>
    Tutorial = 3,
}

public interface IBuilderScreenSettings : IRewardedScreenSettings
{
    BuilderEnterType EnterType { get; }

    /// <summary>Canvas units by which each page moves further into its neighbours at either edge. The cottage needs 0.</summary>
    float ShowDeltaWidth { get; }

    /// <summary>Told of each reward as soon as it is earned. The screen credits it; the callback must not.</summary>
    Action<Reward>? OnRewardClaimed { get; }

    /// <summary>The currencies that the bar leaves out; null for none.</summary>
    List<string>? ExcludedCurrencyTypes { get; }
}

public class BuilderScreenSettings : IBuilderScreenSettings
{
    public BuilderEnterType EnterType { get; set; }

    public float ShowDeltaWidth { get; set; }

    public Action<Reward>? OnRewardClaimed { get; set; }

    public List<string>? ExcludedCurrencyTypes { get; set; }

    public bool ShouldSkipReservedReward { get; set; }

    public bool ShouldReserveReward { get; set; }
}
