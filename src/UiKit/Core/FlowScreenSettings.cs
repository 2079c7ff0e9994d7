namespace Modules.UiKit.FlowKit;

/// <summary>Settings of a screen that depends on a rewarded video: the flow skips it while its placement offers nothing.</summary>
public interface IAdvertisedScreenSettings : IScreenSettings
{
    string? Placement { get; }
}

/// <summary>How a reward screen draws from the rewards pool.</summary>
public interface IRewardedScreenSettings : IScreenSettings
{
    bool ShouldSkipReservedReward { get; }
    bool ShouldReserveReward { get; }
}

/// <summary>Asks for an interstitial before the state is entered.</summary>
public interface IBeforeScreenSettings : IScreenSettings
{
    string? BeforeScreenAdPlacement { get; }
    bool ShouldUseTransitionOnInterstitial { get; }
    int TransitionViewIndex { get; }
}

/// <summary>Asks for an interstitial after the state's screen has closed.</summary>
public interface IAfterScreenSettings : IScreenSettings
{
    string? AfterScreenAdPlacement { get; }
    bool ShouldUseTransitionOnInterstitial { get; }
    int TransitionViewIndex { get; }
}
