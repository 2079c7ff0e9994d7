using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>
/// A plain lobby for a game that has none of its own, as ours has in <c>MetagameRoomUI</c>. Every part but the play button may be missing.
/// </summary>
public class MainMenuScreen : MainScreenBase
{
    [Authored] public MoneyWidget? moneyWidget;
    [Authored] public ProgressMap? progressMap;

    /// <summary>Shown when the next level is a bonus level.</summary>
    [Authored] public SceneObject? bonusPanel;
    [Authored] public MainMenuKeys? keys;
    [Authored] public Button? settingsButton, rouletteButton, fairButton, shopButton;

    IMainMenuSettings? settings;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (IMainMenuSettings?)screenSettings;
        bonusPanel?.SetActive(settings?.IsBonusLevel?.Invoke() ?? false);
        keys?.Initialize(settings?.KeysCount?.Invoke() ?? 0);
        ShowMoney();
        rouletteButton?.SceneObject.SetActive(settings?.IsRouletteAvailable?.Invoke() ?? false);
        if (settings?.ProgressMapDelegate is not { } map || progressMap == null) return;
        progressMap.Init(map);
        progressMap.Play();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (settingsButton != null) settingsButton.Clicked += SettingsButton_OnClick;
        if (rouletteButton != null) rouletteButton.Clicked += RouletteButton_OnClick;
        if (fairButton != null) fairButton.Clicked += FairButton_OnClick;
        if (shopButton != null) shopButton.Clicked += ShopButton_OnClick;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (settings != null) ShowMoney();
    }

    protected override void PlayButton_OnClick() => settings?.OnPlayClicked?.Invoke();

    protected virtual void SettingsButton_OnClick() => settings?.OnSettingsClicked?.Invoke();

    protected virtual void RouletteButton_OnClick() => settings?.OnRouletteClicked?.Invoke();

    protected virtual void FairButton_OnClick() => settings?.OnBuilderClicked?.Invoke();

    protected virtual void ShopButton_OnClick() => settings?.OnShopClicked?.Invoke();

    void ShowMoney() => moneyWidget?.Initialize(settings?.GetCurrencyAmount?.Invoke() ?? 0);
}
