namespace Modules.UiKit;

public sealed class RouletteSettings : IRouletteSettings
{
    public string? Placement => "RouletteReward";
    public TimeSpan RouletteUpdateInterval { get; set; }
}
