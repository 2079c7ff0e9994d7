using Engine;
using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>Shows the interstitials that promote our other games, and counts them in windows of 24 hours.</summary>
public sealed class CrossPromoController : AdvertisingController<CrossPromoModuleImplementor>
{
    const string TimesShownKey = "interstitialTimesShown", FirstShownKey = "interstitialFirstShown";
    const int SecondsPerDay = 86400, Never = -1;

    public int CountInterstitialShownPerDay
    {
        get => Preferences.GetInt(TimesShownKey, 0, 0, int.MaxValue - 1);
        set => Preferences.SetInt(TimesShownKey, value);
    }

    /// <summary>The Unix time at which the current window opened, or -1.</summary>
    public int FirstInterstitialShownDataInSeconds
    {
        get => Preferences.GetInt(FirstShownKey, Never);
        set => Preferences.SetInt(FirstShownKey, value);
    }

    /// <summary>Wraps in 2038, which does no harm: only differences are used.</summary>
    static int UnixSeconds => unchecked((int)new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds());

    /// <param name="placementName">Not used: promotions are the same everywhere.</param>
    /// <param name="candidate">Null if no service has a promotion loaded.</param>
    public bool IsInterstitialAvailable(string placementName, out AdvertisingServiceInfo<CrossPromoModuleImplementor>? candidate)
    {
        UpdateInterstitialDailyData();
        candidate = advertisingServiceInfos.Find(static info => info.controlledElement.IsInterstitialAvailable);
        return candidate != null;
    }

    public void ShowInterstitial(string adShowingPlacement, Action<AdActionResultType>? callback)
    {
        if (!IsShowing && HasService)
        {
            advertisingPlacement = adShowingPlacement;
            if (IsInterstitialAvailable(adShowingPlacement, out var candidate))
            {
                CountInterstitialShownPerDay++;
                OpenWindowAtFirstShow();
                StartShow(candidate!.controlledElement, callback, candidate.controlledElement.ShowInterstitial);
                return;
            }
        }
        callback?.Invoke(AdActionResultType.NotAvailable);
    }

    /// <summary>Resets the count once the window is over, or if it lies in the future.</summary>
    public void UpdateInterstitialDailyData()
    {
        if (unchecked(UnixSeconds - FirstInterstitialShownDataInSeconds) is > SecondsPerDay or < 0) CountInterstitialShownPerDay = 0;
    }

    protected override void AdvertisingService_OnAdShow(IAdvertisingService service, AdModule module, AdActionResultType result, int delay,
        string errorDescription, string adIdentifier)
    {
        base.AdvertisingService_OnAdShow(service, module, result, delay, errorDescription, adIdentifier);
        OpenWindowAtFirstShow();
    }

    /// <summary>Also called at the request, or a placement check before the service reports the show would reset the count.</summary>
    void OpenWindowAtFirstShow()
    {
        if (CountInterstitialShownPerDay == 1) FirstInterstitialShownDataInSeconds = UnixSeconds;
    }
}
