using Modules.General;
using Modules.General.Abstraction;

namespace Modules.Advertising.Simulator;

/// <summary>The loader of one simulated module: an ad "loads" after a delay, and again each time that the canvas has hidden it.</summary>
sealed class FakeAdLoader
{
    readonly EventAdsImplementor module;
    readonly AdModuleSettings settings;

    public FakeAdLoader(EventAdsImplementor module, AdModuleSettings settings)
    {
        this.module = module;
        this.settings = settings;
        AdvertisingEditorCanvas.OnEditorAdHide += OnEditorAdHide;
    }

    public void LoadFirst() => LoadAfter(settings.firstLoadDelay);

    void LoadAfter(int seconds) =>
        Scheduler.Instance.CallMethodWithDelay(module, () => module.Invoke_OnAdRespond(seconds, AdActionResultType.Success, "", ""),
            seconds);

    void OnEditorAdHide(AdModule hidden, AdActionResultType result)
    {
        if (hidden != module.AdModule) return;
        LoadAfter(settings.reloadDelay);
        module.Invoke_OnAdHide(result, "", AdvertisingEditorCanvas.AdIdentifier);
    }
}
