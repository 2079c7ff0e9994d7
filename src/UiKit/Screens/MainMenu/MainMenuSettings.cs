namespace Modules.UiKit;

/// <summary>What the buttons of the kit's own main menu do, and what it shows.</summary>
public interface IMainMenuSettings : IScreenSettings
{
    Action? OnPlayClicked { get; }
    Func<int>? GetCurrencyAmount { get; }
    Func<int>? KeysCount { get; }
    Func<bool>? IsBonusLevel { get; }
    Func<bool>? IsRouletteAvailable { get; }
    ProgressMap.IProgressMapDelegate? ProgressMapDelegate { get; }
    Action? OnRouletteClicked { get; }
    Action? OnBuilderClicked { get; }
    Action? OnSettingsClicked { get; }
    Action? OnShopClicked { get; }
}

public sealed class MainMenuSettings : IMainMenuSettings
{
    public Action? OnPlayClicked { get; set; }
    public Func<int>? GetCurrencyAmount { get; set; }
    public Func<int>? KeysCount { get; set; }
    public Func<bool>? IsBonusLevel { get; set; } = static () => false;
    public Func<bool>? IsRouletteAvailable { get; set; } = static () => true;
    public ProgressMap.IProgressMapDelegate? ProgressMapDelegate { get; set; }
    public Action? OnRouletteClicked { get; set; }
    public Action? OnBuilderClicked { get; set; }
    public Action? OnSettingsClicked { get; set; }
    public Action? OnShopClicked { get; set; }
}
