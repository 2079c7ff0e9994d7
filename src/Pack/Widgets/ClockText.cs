using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Writes a countdown as "hh:mm:ss". It can be called every frame: it allocates only when the second changes.</summary>
sealed class ClockText
{
    long? shownSeconds;

    public void Show(Label label, double secondsLeft)
    {
        long seconds = (long)Math.Max(secondsLeft, 0);
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        label.Text = TimeString.GetTimeString(seconds);
    }
}
