namespace Modules.General.Abstraction;

/// <summary>Kinds of ads.</summary>
[Flags]
public enum AdModule { None = 0, RewardedVideo = 1, Interstitial = 2, Banner = 4 }

/// <summary>How a request for an ad ended.</summary>
public enum AdActionResultType
{
    Error = 0,
    Success = 1,
    /// <summary>Closed before it counted as watched.</summary>
    Skip = 2,
    NoInternet = 3,
    NotAvailable = 4,
}

/// <summary>How a placement offers its reward at a level.</summary>
public enum RewardedVideoShowingAdsState
{
    None = 0,
    Rewarded = 1,
    /// <summary>The reward without a video.</summary>
    FreeReward = 2,
}
