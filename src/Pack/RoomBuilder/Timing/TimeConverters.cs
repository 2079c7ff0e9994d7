/*
 * Turns a RealtimeTimer into a value to display; the timer's ConvertTime passes itself to Convert.
 */
namespace Modules.UiKit.FlowKit.Tessel.Builder;

public interface ITimeConverter<out T>
{
    T Convert(RealtimeTimer timer);
}

public interface ITimeUiTextConverter : ITimeConverter<string>;

/// <summary>The time left as "27:03:09"; "00:00:00" once it is over.</summary>
public class UsualUiTimerTimeConverter : ITimeUiTextConverter
{
    /// <summary>
    /// Rounds down to whole seconds, so 9.7 seconds left read as "00:00:09".
    /// </summary>
    public string Convert(RealtimeTimer timer) => TimeString.GetTimeString((float)Math.Floor(timer.TimeLeft.TotalSeconds));
}
