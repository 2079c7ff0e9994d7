namespace Modules.UiKit.FlowKit.Tessel;

public static class TimeString
{
    /// <summary>Hours, minutes and seconds, as "27:03:09"; "00:00:00" unless the time is positive.</summary>
    public static string GetTimeString(float secondsAmount)
    {
        const int Minute = 60, Hour = 3600;
        long seconds = secondsAmount > 0 ? (long)secondsAmount : 0;
        return $"{seconds / Hour:00}:{seconds / Minute % Minute:00}:{seconds % Minute:00}";
    }
}
