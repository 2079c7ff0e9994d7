namespace Modules.UiKit;

/// <summary>What the result screen shows and pays.</summary>
public sealed class ResultUnlockSettings : IScreenSettings
{
    public int StarsReward { get; set; }
}
