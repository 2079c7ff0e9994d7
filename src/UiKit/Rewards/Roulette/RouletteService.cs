using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit;

/// <summary>The wheel's saved state: the current period, its free spin and the count of spins.</summary>
public static class RouletteService
{
    /// <summary>After this many days away, a period starts now rather than at the last period boundary.</summary>
    public const int DaysToUpdateRouletteTimer = 7;

    const string StartTimeKey = "roulette_time", FreeSpinKey = "roulette_free_spin", ShouldUpdateKey = "should_update_rewards";
    const string SpinsCountKey = "spins_count", SpinsOrderKey = "spins_order";

    /// <summary>
    /// The start of the current period, in local time; never in the future. Setting it refills the wheel and gives a free spin.
    /// </summary>
    public static DateTime RouletteStartTime
    {
        get
        {
            var start = CustomPlayerPrefs.GetDateTime(StartTimeKey);
            var now = Time.Now;
            if (start <= now) return start;
            // The clock was ahead when it was stored. There is no free spin for that, or turning the clock would earn one each time.
            CustomPlayerPrefs.SetDateTime(StartTimeKey, now);
            return now;
        }
        set
        {
            CustomPlayerPrefs.SetDateTime(StartTimeKey, value);
            ShouldUpdateRewards = true;
            IsFreeSpinAvailable = true;
        }
    }

    public static bool ShouldUpdateRewards
    {
        get => CustomPlayerPrefs.GetBool(ShouldUpdateKey);
        set => CustomPlayerPrefs.SetBool(ShouldUpdateKey, value);
    }

    public static bool IsFreeSpinAvailable
    {
        get => CustomPlayerPrefs.GetBool(FreeSpinKey);
        set => CustomPlayerPrefs.SetBool(FreeSpinKey, value);
    }

    /// <summary>Spins since the game was installed.</summary>
    public static int SpinsCount
    {
        get => CustomPlayerPrefs.GetInt(SpinsCountKey);
        set => CustomPlayerPrefs.SetInt(SpinsCountKey, value);
    }

    /// <summary>The winning slot of each spin, for a wheel whose order is reserved.</summary>
    public static List<int> SpinsOrder
    {
        get => CustomPlayerPrefs.GetObjectValue<List<int>>(SpinsOrderKey, null) ?? [];
        set => CustomPlayerPrefs.SetObjectValue(SpinsOrderKey, value);
    }

    /// <summary>Starts a period now, with its free spin, for a wheel that draws its new items at once.</summary>
    public static void BeginPeriod()
    {
        RouletteStartTime = Time.Now;
        ShouldUpdateRewards = false;
    }

    public static TimeSpan TimeLeft(TimeSpan interval) => RouletteStartTime - Time.Now + interval;

    public static bool IsRouletteAvailable(TimeSpan interval) => TimeLeft(interval).TotalSeconds <= 0;

    public static bool IsRouletteAvailable(IScreenSettings? settings) =>
        settings is IRouletteSettings roulette && IsRouletteAvailable(roulette.RouletteUpdateInterval);

    /// <summary>Moves the start to the last period boundary that the clock has crossed.</summary>
    public static void UpdateTimerStartTime(TimeSpan interval)
    {
        var elapsed = Time.Now - RouletteStartTime;
        if (elapsed.Days >= DaysToUpdateRouletteTimer || interval <= TimeSpan.Zero)
        {
            RouletteStartTime = Time.Now;
            return;
        }
        double periods = Math.Floor(elapsed / interval);
        if (periods > 0) RouletteStartTime += interval * periods;
    }
}
