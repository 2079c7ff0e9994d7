/*
 * Simulates interstitials on the shared overlay canvas. Initialize starts the fake loading, a
 * successful response makes an ad available, and a successful show, reported by the canvas through
 * Invoke_OnAdShow, uses it up. The class doesn't raise the hide event itself: the canvas announces
 * a closed ad through OnEditorAdHide.
 */
using Modules.General.Abstraction;

namespace Modules.Advertising.Simulator;

/// <summary>The simulator's interstitials. Showing one uses it up.</summary>
public sealed class AdvertisingEditorInterstitialModuleImplementor : InterstitialModuleImplementor, IAdsInitializer
{
    readonly AdvertisingEditorSettings advertisingEditorSettings;
    readonly FakeAdLoader loader;

    public AdvertisingEditorInterstitialModuleImplementor(IAdvertisingService service, AdvertisingEditorSettings settings) : base(service)
    {
        advertisingEditorSettings = settings;
        loader = new(this, settings.EditorInterstitialModuleSettings);
    }

    public override bool IsInterstitialAvailable { get; set; }

    public void Initialize() => loader.LoadFirst();

    /// <summary>
    /// The video settings carry the length, the time mode and the close button's delay; the
    /// module's own settings supply its type and hot keys.
    /// </summary>
    public override void ShowInterstitial(string placementName) => AdvertisingEditorCanvas.Instance.ShowInterstitial(placementName,
        advertisingEditorSettings.EditorVideoSettings, advertisingEditorSettings.EditorInterstitialModuleSettings, Invoke_OnAdShow);

    public override void Invoke_OnAdRespond(int delay, AdActionResultType result, string errorDescription, string adIdentifier)
    {
        if (result == AdActionResultType.Success) IsInterstitialAvailable = true;
        base.Invoke_OnAdRespond(delay, result, errorDescription, adIdentifier);
    }

    public override void Invoke_OnAdShow(AdActionResultType result, int delay, string errorDescription, string adIdentifier)
    {
        // Cleared before the listeners run, so they already find the ad used up.
        if (result == AdActionResultType.Success) IsInterstitialAvailable = false;
        base.Invoke_OnAdShow(result, delay, errorDescription, adIdentifier);
    }
}
