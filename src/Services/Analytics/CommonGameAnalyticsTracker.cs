using System.Globalization;
using Engine;
using Modules.General;
using Modules.General.HelperClasses;

namespace Modules.Analytics;

/// <summary>The tracker of sessions, which end when the game is minimised, and of the player's return on the first two days.</summary>
public static class CommonGameAnalyticsTracker
{
    public const int NoRetentionDay = -1;

    const string FirstLaunchKey = "first_launch", RetentionEventFormat = "retention_{0}";

    /// <summary>An evening that lasts past midnight is no return.</summary>
    const int FirstDayRetentionHoursOffset = 4;

    static readonly int[] RetentionsDays = [1, 2];
    static readonly PerWorld<double> sessionStartTimeInSeconds = new(() => 0);

    /// <summary>Local time; <see cref="DateTime.MinValue"/> before the first launch.</summary>
    public static DateTime FirstLaunchDate
    {
        get => CustomPlayerPrefs.GetDateTime(FirstLaunchKey);
        set => CustomPlayerPrefs.SetDateTime(FirstLaunchKey, value, isSaveImmediately: true);
    }

    /// <summary>The calendar days since the first launch if that is a retention day, else <see cref="NoRetentionDay"/>.</summary>
    public static int CurrentRetentionDay
    {
        get
        {
            var firstLaunch = FirstLaunchDate;
            if (firstLaunch == DateTime.MinValue || (Time.Now - firstLaunch).TotalHours < FirstDayRetentionHoursOffset)
                return NoRetentionDay;
            int days = (Time.Now - firstLaunch.Date).Days;
            return RetentionsDays.Contains(days) ? days : NoRetentionDay;
        }
    }

    public static void Initialize()
    {
        TrySendRetentionEvent();
        CommonEvents.SendSessionStart();
        QvApplicationStateRegister.OnApplicationEnteredBackground -= OnApplicationEnteredBackground;
        QvApplicationStateRegister.OnApplicationEnteredBackground += OnApplicationEnteredBackground;
    }

    /// <summary>Sends the day's retention event unless it was sent before; on the first run it stores the date instead.</summary>
    public static void TrySendRetentionEvent()
    {
        int day = CurrentRetentionDay;
        string eventName = RetentionEventName(day);
        if (day != NoRetentionDay && IsRetentionEventAvailable(eventName))
        {
            AnalyticsManager.Instance?.SendEvent(eventName);
            SaveRetentionEvent(eventName);
        }
        else if (FirstLaunchDate == DateTime.MinValue)
        {
            FirstLaunchDate = Time.Now;
        }
    }

    public static string RetentionEventName(int day) => string.Format(CultureInfo.InvariantCulture, RetentionEventFormat, day);

    public static bool IsRetentionEventAvailable(string eventName) => !CustomPlayerPrefs.GetBool(eventName);

    public static void SaveRetentionEvent(string eventName) => CustomPlayerPrefs.SetBool(eventName, true);

    static void OnApplicationEnteredBackground(bool isInBackground)
    {
        if (isInBackground)
        {
            CommonEvents.SendSessionFinish((int)(Time.Real - sessionStartTimeInSeconds.Value));
            return;
        }
        sessionStartTimeInSeconds.Value = Time.Real;
        CommonEvents.SendSessionStart();
    }
}
