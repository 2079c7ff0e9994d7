using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>The countdown to the end of the wheel's current period, while a wheel is shown.</summary>
public sealed class RouletteCountdown
{
    const string TimeMask = "{0:D2}:{1:D2}:{2:D2}";

    Tween? timer;
    long? shownSeconds;

    // Cached, so that a frame doesn't read the preferences.
    DateTime startedAt;
    TimeSpan timeLeftAtStart;

    public bool IsOver { get; private set; }

    /// <summary>Counts down what is left of the saved period, in unscaled time. Killing the owner's tweens stops it.</summary>
    public void Start(Component owner, TimeSpan interval)
    {
        Reset();
        startedAt = Time.Now;
        timeLeftAtStart = RouletteService.TimeLeft(interval);
        timer = owner.CallAfter((float)Math.Truncate(timeLeftAtStart.TotalSeconds), () => IsOver = true);
    }

    public void Reset()
    {
        timer?.Kill();
        timer = null;
        shownSeconds = null;
        IsOver = false;
    }

    /// <summary>Writes the time left as "hh:mm:ss". It allocates only when the second changes.</summary>
    public void Show(Label label)
    {
        var timeLeft = timeLeftAtStart - (Time.Now - startedAt);
        if (shownSeconds == (long)timeLeft.TotalSeconds) return;
        shownSeconds = (long)timeLeft.TotalSeconds;
        label.Text = timeLeft.ToTotalHHMMSS(TimeMask);
    }
}
