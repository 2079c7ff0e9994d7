using Engine.Rendering;
using Raylib_cs;

namespace Engine.Hosting;

/// <summary>
/// Automatic quality selection: lowers supersampling and then detail while frames are too slow during the first seconds in a window
/// of a new size. If the game can still hardly be played, a large window shows its world with fewer pixels.
/// </summary>
sealed class DetailChooser
{
    const int Frames = 60, WarmUp = 20, Rounds = 5;

    /// <summary>In seconds. The first is for displays of 60 Hz and more; some have only 30 Hz in their full resolution.</summary>
    const double Slow = 1 / 48.0, HardlyPlayable = 1 / 25.0;

    /// <summary>The height in pixels of a world that is drawn fast everywhere, and that of a window where enlarging it saves much.</summary>
    const float FastHeight = 960, LargeHeight = 1200;

    readonly double[] times = new double[Frames];

    int seen = -WarmUp, rounds;
    (int, int) windowSize;
    float supersampling = Detail.IsHigh ? 2 : 1;
    bool isHeightLimited;

    /// <summary>The supersampling factor on each axis; below 1 for a world with fewer pixels than the window.</summary>
    public float Supersampling => isHeightLimited && IsLarge ? FastHeight / Screen.WindowHeight : supersampling;

    /// <summary>Whether vertical sync alone makes frames longer than <see cref="Slow"/>. Unknown rates are 0.</summary>
    static bool IsDisplaySlow
    {
        get
        {
            int monitor = Raylib.GetCurrentMonitor();
            // The window library crashes over the rate of a monitor that has just been switched off. Its width is 0 by then.
            return Raylib.GetMonitorWidth(monitor) > 0 && Raylib.GetMonitorRefreshRate(monitor) is > 0 and var rate && rate * Slow < 1;
        }
    }

    static bool IsLarge => Screen.WindowHeight >= LargeHeight;

    public void Watch(double seconds)
    {
        if (isHeightLimited) return;
        if (windowSize != (Screen.WindowWidth, Screen.WindowHeight))
        {
            windowSize = (Screen.WindowWidth, Screen.WindowHeight);
            seen = -WarmUp;
            rounds = 0;
        }
        if (seen >= 0) times[seen] = seconds;
        if (++seen < Frames) return;
        Array.Sort(times);
        seen = -WarmUp;
        rounds++;
        if (Lower(times[Frames / 2]) is { } change) Log.Info($"{change}: a frame took {times[Frames / 2] * 1000:F0} ms.");
    }

    /// <summary>Takes the next step if frames are too slow, and returns its description.</summary>
    string? Lower(double frame)
    {
        if (Detail.IsHigh)
        {
            if (rounds > Rounds || frame <= Slow || frame <= HardlyPlayable && IsDisplaySlow) return null;
            if (supersampling == 1)
            {
                Detail.IsHigh = false;
                return "The game now draws in low detail";
            }
            supersampling = 1;
            return "Edges are now drawn less finely";
        }
        if (frame <= HardlyPlayable || !IsLarge) return null;
        isHeightLimited = true;
        return $"The world is now drawn {FastHeight} pixels high and enlarged, as the window is large";
    }
}
