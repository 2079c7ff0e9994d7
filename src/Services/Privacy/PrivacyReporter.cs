using Engine;
using Modules.General.HelperClasses;
using Modules.Libraries;

namespace Modules.Privacy;

/// <summary>The analytics of the consent popups. Shows and clicks are only counted until the question is settled.</summary>
sealed class PrivacyReporter(AnalyticsWrapper? wrapper)
{
    public const string TermsShow = "terms_of_use_popup_show", TermsAccept = "terms_of_use_popup_accept",
        TermsDetails = "terms_of_use_popup_details", ConsentShow = "consent_popup_show", ConsentAccept = "consent_popup_accept",
        ConsentDeny = "consent_popup_deny";

    /// <summary>A damaged counter must not hold the start for billions of events.</summary>
    const int MaxCount = 1000;

    static readonly string[] counters = [TermsShow, TermsAccept, TermsDetails, ConsentShow, ConsentAccept, ConsentDeny];

    public static void Count(string counter) => CustomPlayerPrefs.SetInt(counter, Read(counter) + 1);

    /// <summary>Sends each counter's name as often as it was counted. It waits for a wrapper that is still starting.</summary>
    public void ReportCounters()
    {
        if (wrapper is { IsInitialized: false }) return;
        foreach (string counter in counters)
        {
            int count = Read(counter);
            for (int i = 0; i < count; i++) Send(counter);
            if (count > 0) CustomPlayerPrefs.SetInt(counter, 0);
        }
    }

    public static void EnableCollection() => Try(() => ClientLibraries.Current.EngineAnalytics.IsCollectionEnabled = true);

    public void Send(string eventName)
    {
        Try(() => ClientLibraries.Current.EngineAnalytics.SendCustomEvent(eventName));
        Try(() => wrapper?.LogEvent(eventName));
    }

    /// <summary>The start waits for this flow, so a failing library must not end it.</summary>
    static void Try(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Log.Warning($"An analytics library failed: {error.GetBaseException().Message}");
        }
    }

    static int Read(string counter) => Preferences.GetInt(counter, 0, 0, MaxCount);
}
