using Engine;
using Modules.Advertising.Simulator;

namespace Showcases.Advertising;

/// <summary>The ad simulator with all three modules. Escape closes a fake ad as watched.</summary>
public sealed class AdSimulatorShowcase : Showcase
{
    // The simulator starts on a task, which has to begin inside a frame.
    public override void Build() => MainThread.Post(Start);

    static void Start()
    {
        // The banner's size is in pixels, and the default density is that of a phone with far more of them than a window has.
        var banner = AdvertisingEditorSettings.Instance.EditorBannerSettings;
        banner.currentDeviceDPI = CustomBannerSettings.DeviceDPI.Custom;
        banner.customDeviceDPI = 160;
        banner.useHomeButtonArea = false;
        new AdBoard("Ad simulator", ShowcaseAds.Start(new SupportedAdSimulator()), visibleLines: 13).AddAllRequests();
    }
}

/// <summary>The ad simulator, for a host that wants it to run.</summary>
public sealed class SupportedAdSimulator() : EditorAdvertisingServiceImplementor(AdvertisingEditorSettings.Instance)
{
    public override bool IsSupportedByCurrentPlatform => true;
}
