/*
 * Simulates banner ads by drawing them on the shared overlay canvas. Availability is a flag that
 * the two event raisers drive: a successful response sets it, a successful show clears it.
 * ShowBanner hands Invoke_OnAdShow to the canvas as a callback, so the flag falls one scheduler
 * step after the banner appears, not during the call.
 */
using Modules.General.Abstraction;

namespace Modules.Advertising.Simulator;

/// <summary>The simulator's banners. Showing one uses it up.</summary>
public sealed class AdvertisingEditorBannerModuleImplementor : BannerModuleImplementor, IAdsInitializer
{
    readonly AdvertisingEditorSettings advertisingEditorSettings;
    readonly FakeAdLoader loader;

    public AdvertisingEditorBannerModuleImplementor(IAdvertisingService service, AdvertisingEditorSettings settings) : base(service)
    {
        advertisingEditorSettings = settings;
        loader = new(this, settings.EditorBannerSettings);
    }

    public override bool IsBannerAvailable { get; set; }

    public void Initialize() => loader.LoadFirst();

    public override void ShowBanner(string placementName) =>
        AdvertisingEditorCanvas.Instance.ShowBanner(placementName, advertisingEditorSettings.EditorBannerSettings, Invoke_OnAdShow);

    public override void HideBanner() => AdvertisingEditorCanvas.Instance.HideAdView(AdModule.Banner, AdActionResultType.Success);

    public override void Invoke_OnAdRespond(int delay, AdActionResultType result, string errorDescription, string adIdentifier)
    {
        // The flag changes before the event goes out, so a listener that checks availability sees
        // the new state. A failed response leaves it untouched.
        if (result == AdActionResultType.Success) IsBannerAvailable = true;
        base.Invoke_OnAdRespond(delay, result, errorDescription, adIdentifier);
    }

    public override void Invoke_OnAdShow(AdActionResultType result, int delay, string errorDescription, string adIdentifier)
    {
        if (result == AdActionResultType.Success) IsBannerAvailable = false;
        base.Invoke_OnAdShow(result, delay, errorDescription, adIdentifier);
    }
}
