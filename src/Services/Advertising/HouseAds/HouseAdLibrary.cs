using Engine;
using Engine.Interface;
using Modules.Libraries;

namespace Modules.Advertising.HouseAds;

/// <summary>
/// The mediation library that the game ships with. It works in this process and sends nothing: its ads are the game's own spots,
/// whose views the host registers as templates.
/// </summary>
public sealed class HouseAdLibrary : IMediationLibrary
{
    public const string SpotTemplate = "HouseAds/Spot", BannerTemplate = "HouseAds/Banner";

    bool isVerbose;

    public HouseAdLibrary()
    {
        Interstitial = new(isRewarded: false, TakeCreative);
        Rewarded = new(isRewarded: true, TakeCreative);
    }

    public event Action<MediationConfiguration>? Initialized;

    public HouseBannerUnit Banner { get; } = new();
    public HouseSpotUnit Interstitial { get; }
    public HouseSpotUnit Rewarded { get; }

    /// <summary>"ZZ" is the code of an unknown region.</summary>
    public MediationConfiguration Configuration { get; } = new("ZZ");

    public string UserSegmentName => "players";
    public bool IsTablet => false;

    /// <summary>Null until it is set.</summary>
    public bool? Consent { get; private set; }

    /// <inheritdoc cref="Consent"/>
    public string? UserId { get; private set; }

    /// <summary>The spot that plays next. They take turns; if null, the first is drawn, so that not every run begins alike.</summary>
    public int? NextCreative { get; set; }

    IMediationAdEvents IMediationLibrary.Banner => Banner;
    IMediationAdEvents IMediationLibrary.Interstitial => Interstitial;
    IMediationAdEvents IMediationLibrary.Rewarded => Rewarded;

    public void SetVerboseLogging(bool isOn) => isVerbose = isOn;
    public void SetUserConsent(bool hasConsent) => Consent = hasConsent;
    public void SetUserId(string id) => UserId = id;

    /// <summary>Any key will do.</summary>
    public void SetSdkKey(string key) { }

    public void Initialize()
    {
        if (isVerbose) Log.Info("[House ads] Showing the game's own spots; nothing is sent.");
        Initialized?.Invoke(Configuration);
    }

    public void LoadInterstitial(string unitId) => Interstitial.Load(unitId);
    public void ShowInterstitial(string unitId, string placement) => Interstitial.Show(placement);
    public void LoadRewardedAd(string unitId) => Rewarded.Load(unitId);
    public void ShowRewardedAd(string unitId, string placement) => Rewarded.Show(placement);

    public void SetBannerWidth(string unitId, int width) => Banner.Width = width;
    public void SetBannerExtraParameter(string unitId, string key, string value) => Banner.ExtraParameters[key] = value;
    public void ShowBanner(string unitId) => Banner.Show();
    public void HideBanner(string unitId) => Banner.Hide();

    public void CreateBanner(string unitId, MediationBannerPosition position)
    {
        Banner.Position = position;
        Banner.Load(unitId);
    }

    /// <summary>Makes the loads of all formats fail, or work again.</summary>
    public void FailLoads(bool isFailing)
    {
        foreach (var unit in (HouseAdUnit[])[Banner, Interstitial, Rewarded]) unit.FailsToLoad = isFailing;
    }

    /// <summary>Makes the shows of both full-screen formats fail, or work again.</summary>
    public void FailShows(bool isFailing)
    {
        Interstitial.FailsToShow = isFailing;
        Rewarded.FailsToShow = isFailing;
    }

    /// <summary>A popup with the state of the units, whose buttons switch the failures.</summary>
    public void ShowMediationDebugger()
    {
        string state = $"Rewarded: {Describe(Rewarded)}\nInterstitial: {Describe(Interstitial)}\nBanner: {Describe(Banner)}\n"
            + $"Consent: {Consent?.ToString() ?? "not set"}";
        string[] buttons = ["Close", Rewarded.FailsToShow ? "Fix shows" : "Fail shows", Rewarded.FailsToLoad ? "Fix loads" : "Fail loads"];
        SystemPopup.Show("Mediation", state, buttons, button =>
        {
            if (button == SystemPopup.Negative) FailShows(!Rewarded.FailsToShow);
            else if (button == SystemPopup.Neutral) FailLoads(!Rewarded.FailsToLoad);
            else return;
            ShowMediationDebugger();
        }, isCancelable: true);

        static string Describe(HouseAdUnit unit) => unit.UnitId == "" ? "no unit" : unit.IsLoaded ? "loaded" : "not loaded";
    }

    int TakeCreative()
    {
        int creative = NextCreative ?? GameRandom.Range(0, byte.MaxValue);
        NextCreative = creative + 1;
        return creative;
    }
}
