using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit;

/// <summary>Keeps the time until the wheel may be turned for nothing again.</summary>
public static class RouletteService
{
    const string StartTimeKey = "roulette_time", FreeSpinKey = "roulette_free_spin", ShouldUpdateKey = "should_update_rewards";

    /// <summary>Begin of the current period. A new one refills the wheel and gives a free spin.</summary>
    public static DateTime RouletteStartTime
    {
        get => CustomPlayerPrefs.GetDateTime(StartTimeKey);
        set
        {
            CustomPlayerPrefs.SetDateTime(StartTimeKey, value);
            ShouldUpdateRewards = IsFreeSpinAvailable = true;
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

    public static TimeSpan TimeLeft(TimeSpan interval) => RouletteStartTime - Time.Now + interval;

    public static bool IsRouletteAvailable(TimeSpan interval) => TimeLeft(interval).TotalSeconds <= 0;

    public static bool IsRouletteAvailable(IScreenSettings? settings) =>
        settings is IRouletteSettings roulette && IsRouletteAvailable(roulette.RouletteUpdateInterval);
}
