namespace Modules.UiKit;

/// <summary>The offer of the popup that follows a full progress bar.</summary>
public interface IResultItemUnlockSettings : IScreenSettings
{
    string Placement { get; }
    Reward Reward { get; }
    Action<Reward>? OnClaimedCallback { get; }
    Action? OnScreenHide { get; }
}

/// <inheritdoc cref="IResultItemUnlockSettings"/>
public sealed class ResultItemUnlockSettings : IResultItemUnlockSettings
{
    public string Placement { get; set; } = RewardedVideoPlacements.ResultUnlockItem;
    public Reward Reward { get; set; } = null!;
    public Action<Reward>? OnClaimedCallback { get; set; }
    public Action? OnScreenHide { get; set; }
}
