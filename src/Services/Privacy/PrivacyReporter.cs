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

    public void Send(string eventName)
    {
        try
        {
            ClientLibraries.Current.EngineAnalytics.SendCustomEvent(eventName);
            wrapper?.LogEvent(eventName);
        }
        catch (Exception error)
        {
            Log.Warning($"The event \"{eventName}\" is lost: {error.GetBaseException().Message}");
        }
    }

    static int Read(string counter) => Preferences.GetInt(counter, 0, 0, MaxCount);
}
