using Modules.UiKit;

/// <summary>The prizes of the wheel.</summary>
public sealed class CustomRouletteSettings : IRouletteSettings
{
    public string? Placement => "RouletteReward";

    public TimeSpan RouletteUpdateInterval => TimeSpan.FromSeconds(Env.Instance.ABTestData.RouletteUpdateIntervalTimeInSec);
}
