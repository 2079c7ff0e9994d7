using Engine;

namespace Modules.General.HelperClasses;

/// <summary>Clocks in seconds that ignore the time scale.</summary>
public static class SystemTime
{
    static readonly PerWorld<double> timeAtLaunch = new(() => Time.Real);

    /// <summary>The local date and time, since the year 1.</summary>
    public static double time => (double)Time.Now.Ticks / TimeSpan.TicksPerSecond;

    /// <summary>Since this clock was first read. It doesn't jump when the device's clock is set.</summary>
    public static double timeSinceLaunch => Time.Real - timeAtLaunch.Value;
}
