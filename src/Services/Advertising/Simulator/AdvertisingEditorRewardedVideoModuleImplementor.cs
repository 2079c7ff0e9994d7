/*
 * Simulates rewarded videos on the shared overlay canvas. Initialize starts the fake loading, and
 * the overridden event raisers keep IsVideoAvailable in step with it: true after a successful
 * response, false after a successful show. Whether the player watched to the end is decided in the
 * canvas, which reports Success or Skip through OnEditorAdHide.
 */
using Modules.General.Abstraction;

namespace Modules.Advertising.Simulator;

/// <summary>The simulator's rewarded videos. Showing one uses it up.</summary>
public sealed class AdvertisingEditorRewardedVideoModuleImplementor : RewardedVideoModuleImplementor, IAdsInitializer
{
    readonly AdvertisingEditorSettings advertisingEditorSettings;
    readonly FakeAdLoader loader;

    public AdvertisingEditorRewardedVideoModuleImplementor(IAdvertisingService service, AdvertisingEditorSettings settings) : base(service)
    {
        advertisingEditorSettings = settings;
        loader = new(this, settings.EditorRewardedVideoModuleSettings);
    }

    public override bool IsVideoAvailable { get; set; }

    public void Initialize() => loader.LoadFirst();

    /// <summary>
    /// Returns before the show is reported: the canvas calls Invoke_OnAdShow one scheduler step
    /// later, and until then IsVideoAvailable keeps its value.
    /// </summary>
    public override void ShowVideo(string placementName) => AdvertisingEditorCanvas.Instance.ShowRewardedVideo(placementName,
        advertisingEditorSettings.EditorVideoSettings, advertisingEditorSettings.EditorRewardedVideoModuleSettings, Invoke_OnAdShow);

    public override void Invoke_OnAdRespond(int delay, AdActionResultType result, string errorDescription, string adIdentifier)
    {
        // Only success changes the flag; a failed response is passed on to the listeners and
        // nothing more.
        if (result == AdActionResultType.Success) IsVideoAvailable = true;
        base.Invoke_OnAdRespond(delay, result, errorDescription, adIdentifier);
    }

    public override void Invoke_OnAdShow(AdActionResultType result, int delay, string errorDescription, string adIdentifier)
    {
        if (result == AdActionResultType.Success) IsVideoAvailable = false;
        base.Invoke_OnAdShow(result, delay, errorDescription, adIdentifier);
    }
}
