using Engine;
using Modules.General.Abstraction;

namespace Modules.Advertising.Simulator;

/// <summary>Base of the simulator's settings for one module.</summary>
public abstract class AdModuleSettings
{
    /// <summary>Seconds of game time until the first fake ad is loaded, and until each next one.</summary>
    public int firstLoadDelay = 1, reloadDelay = 2;

    public List<AdCloseStatusHotKey> hotKeys = [new() { hotkey = Key.Escape, closeResultType = AdActionResultType.Success }];

    public abstract AdModule ModuleType { get; }
}

public sealed class InterstitialSettings : AdModuleSettings
{
    public override AdModule ModuleType => AdModule.Interstitial;
}

public sealed class RewardedVideoSettings : AdModuleSettings
{
    public override AdModule ModuleType => AdModule.RewardedVideo;
}

/// <summary>A key that closes a fake ad with a given result.</summary>
public sealed class AdCloseStatusHotKey
{
    public Key hotkey;
    public AdActionResultType closeResultType;
}
