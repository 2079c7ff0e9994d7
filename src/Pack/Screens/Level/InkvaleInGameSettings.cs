using Modules.General.Abstraction;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The settings of the HUD over a level.</summary>
public interface IInkvaleInGameSettings : IScreenSettings
{
    /// <summary>A bonus level shows the currencies instead of its number and stages.</summary>
    Func<bool> IsBonusLevel { get; }
    Action? OnPauseClicked { get; }
    Action? OnReplayClicked { get; }

    /// <summary>Gets every result of the skip button's video; the host decides what each means.</summary>
    Action<AdActionResultType>? OnSkipClicked { get; }
    int StagesCount { get; }
    int StagesCompleted { get; }
    int LevelIndex { get; }
    IPopupPauseSettings PauseSettings { get; }
    string RewardedVideoPlacement { get; }
}

/// <inheritdoc cref="IInkvaleInGameSettings"/>
public sealed class InkvaleInGameSettings : IInkvaleInGameSettings
{
    public Func<bool> IsBonusLevel { get; set; } = null!;
    public Action? OnPauseClicked { get; set; }
    public Action? OnReplayClicked { get; set; }
    public Action<AdActionResultType>? OnSkipClicked { get; set; }
    public int StagesCount { get; set; }
    public int StagesCompleted { get; set; }
    public int LevelIndex { get; set; }
    public IPopupPauseSettings PauseSettings { get; set; } = new PopupPauseSettings();
    public string RewardedVideoPlacement { get; set; } = "";
}
