/// <summary>Timer texts. Each format shows only the components in its name; larger ones are dropped.</summary>
public static class TimeSpanExtension
{
    public static string ToHHMMSS(this TimeSpan span) =>
        span <= TimeSpan.Zero ? "00:00:00" : $"{span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";

    public static string ToHHMM(this TimeSpan span) => span <= TimeSpan.Zero ? "00:00" : $"{span.Hours:D2}:{span.Minutes:D2}";

    public static string ToMMSS(this TimeSpan span) => span <= TimeSpan.Zero ? "00:00" : $"{span.Minutes:D2}:{span.Seconds:D2}";

    /// <summary>Minutes and seconds, with the hours of the day as minutes.</summary>
    public static string ToTimerString(this TimeSpan span) => $"{span.Hours * 60 + span.Minutes:D2}:{span.Seconds:D2}";

    /// <summary>Hours, with the days as hours, then minutes and seconds.</summary>
    public static string ToShortTimeString(this TimeSpan span) => $"{span.Days * 24 + span.Hours}:{span.Minutes:D2}:{span.Seconds:D2}";
}
