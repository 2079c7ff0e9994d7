using Modules.UiKit;

/// <summary>For games that show the kit's menu in place of the lobby.</summary>
public sealed class CustomMainMenuSettings : IMainMenuSettings
{
    public Action? OnPlayClicked { get; set; }
    public Action? OnRouletteClicked { get; set; }
    public Action? OnBuilderClicked { get; set; }
    public Action? OnSettingsClicked { get; set; }
    public Action? OnShopClicked { get; set; }
    public Func<int>? GetCurrencyAmount { get; set; }
    public Func<int>? KeysCount { get; set; }
    public Func<bool>? IsBonusLevel { get; set; }
    public Func<bool>? IsRouletteAvailable { get; set; }
    public ProgressMap.IProgressMapDelegate? ProgressMapDelegate { get; set; }
}
