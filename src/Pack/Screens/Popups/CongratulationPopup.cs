using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The settings of the popup that sums up what was earned.</summary>
public interface ICongratulationPopupSettings : IScreenSettings
{
    /// <summary>Null keeps the template's sprite.</summary>
    Sprite? MainRewardIcon { get; }
    EarnedCurrencyData[] EarnedCurrencies { get; }

    /// <summary>The popup doesn't hide itself: this callback must.</summary>
    Action? OnClaimed { get; }
}

/// <inheritdoc cref="ICongratulationPopupSettings"/>
public sealed class CongratulationPopupSettings : ICongratulationPopupSettings
{
    public Sprite? MainRewardIcon { get; set; }
    public EarnedCurrencyData[] EarnedCurrencies { get; set; } = [];
    public Action? OnClaimed { get; set; }
}

/// <summary>A main reward and the currencies that were earned with it. Without settings its button just closes it.</summary>
public class CongratulationPopup : UiPopup
{
    [Authored] public Button claimButton = null!;
    [Authored] public Image mainReward = null!;
    [Authored] public Transform earnedCurrenciesContainer = null!;
    [Authored] public EarnedCurrency earnedCurrencyPrefab = null!;

    readonly List<EarnedCurrency> earnedCurrencies = [];
    ICongratulationPopupSettings? settings;
    Sprite? templateSprite;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (ICongratulationPopupSettings?)screenSettings;
        // The popup is pooled, so it may still show the reward of the last time.
        templateSprite ??= mainReward.Sprite;
        mainReward.ShowNative(settings?.MainRewardIcon ?? templateSprite);
        foreach (var data in settings?.EarnedCurrencies ?? [])
        {
            var row = Instantiate(earnedCurrencyPrefab, earnedCurrenciesContainer);
            row.Initialize(data);
            row.SceneObject.SetActive(true);
            earnedCurrencies.Add(row);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        claimButton.Clicked += ClaimButton_OnClick;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        earnedCurrencies.DestroyAll();
    }

    void ClaimButton_OnClick()
    {
        if (settings == null) CloseItself();
        else settings.OnClaimed?.Invoke();
    }
}
