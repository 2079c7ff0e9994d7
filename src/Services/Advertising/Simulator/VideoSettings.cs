namespace Modules.Advertising.Simulator;

/// <summary>The timing of the simulator's full-screen ads, in seconds.</summary>
public sealed class VideoSettings
{
    public float fullScreenAdDuration = 15;
    public float interstitialCloseButtonDelay = 5;
    public bool shouldUseUnscaledDeltaTime;
}
