namespace Modules.Libraries;

/// <summary>The client library of an ad-mediation service. Calls and callbacks are on the main thread.</summary>
public interface IMediationLibrary
{
    /// <summary>Raised once after <see cref="Initialize"/>, at once or later, also without a network.</summary>
    event Action<MediationConfiguration>? Initialized;

    IMediationAdEvents Banner { get; }
    IMediationAdEvents Interstitial { get; }
    IMediationAdEvents Rewarded { get; }

    MediationConfiguration Configuration { get; }
    string UserSegmentName { get; }
    bool IsTablet { get; }

    void SetVerboseLogging(bool isOn);
    void SetUserConsent(bool hasConsent);
    void SetUserId(string id);
    void SetSdkKey(string key);
    void Initialize();

    void LoadInterstitial(string unitId);
    void ShowInterstitial(string unitId, string placement);
    void LoadRewardedAd(string unitId);
    void ShowRewardedAd(string unitId, string placement);

    void SetBannerWidth(string unitId, int width);
    void SetBannerExtraParameter(string unitId, string key, string value);

    /// <summary>Starts loading. A banner refreshes itself, and reports each load.</summary>
    void CreateBanner(string unitId, MediationBannerPosition position);
    void ShowBanner(string unitId);
    void HideBanner(string unitId);

    void ShowMediationDebugger();
}

/// <summary>The callbacks of one ad format. Each names the unit id first.</summary>
public interface IMediationAdEvents
{
    event Action<string, MediationAdInfo>? Loaded;
    event Action<string, MediationErrorInfo>? LoadFailed;
    event Action<string, MediationAdInfo>? Clicked;
    event Action<string, MediationAdInfo>? RevenuePaid;

    /// <summary>This and the next two: full-screen formats only.</summary>
    event Action<string, MediationAdInfo>? Displayed;
    event Action<string, MediationErrorInfo>? DisplayFailed;
    event Action<string, MediationAdInfo>? Hidden;

    /// <summary>Rewarded ads only, before <see cref="Hidden"/>.</summary>
    event Action<string, MediationReward>? RewardReceived;
}

public enum MediationBannerPosition { TopCenter = 1, BottomCenter = 7 }

public sealed record MediationConfiguration(string CountryCode);

public sealed record MediationAdInfo(string NetworkName, string CreativeId, string UnitId, string Placement, double Revenue);

public sealed record MediationErrorInfo(string Message, string LoadFailureInfo);

public sealed record MediationReward(string Label, int Amount);
