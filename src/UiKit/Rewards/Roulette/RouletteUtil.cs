using Engine;

namespace Modules.UiKit;

/// <summary>Small helpers of the wheel's views.</summary>
public static class RouletteUtil
{
    /// <summary>Formats total hours, minutes and seconds into the mask; all are 0 for a span that isn't positive.</summary>
    public static string ToTotalHHMMSS(this TimeSpan timeSpan, string mask)
    {
        var span = timeSpan > TimeSpan.Zero ? timeSpan : TimeSpan.Zero;
        return string.Format(mask, (int)span.TotalHours, span.Minutes, span.Seconds);
    }

    public static void SetObjectActive(SceneObject target, bool active)
    {
        if (target.ActiveSelf != active) target.SetActive(active);
    }
}
