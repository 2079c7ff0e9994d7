using Engine.Rendering;

namespace Engine.Hosting;

/// <summary>
/// Automatic quality selection: lowers supersampling and then detail while frames are too slow during the first seconds in a window
/// of a new size. If the game can still hardly be played, a large window shows its world with fewer pixels.
/// </summary>
/// <param name="refreshRate">Returns the refresh rate of the window's monitor in hertz, or 0.</param>
public sealed class DetailChooser(Func<int> refreshRate)
{
    const int Frames = 60, WarmUp = 20, Rounds = 6;

    /// <summary>Frame times in seconds.</summary>
    const double Slow = 1 / 48.0, HardlyPlayable = 1 / 25.0;

    /// <summary>In hertz. Some displays have only 24 in their full resolution; drivers that don't know the rate say 0 or 1.</summary>
    const int LowestRate = 20;

    /// <summary>For how many refreshes of the display a frame may last. The rate is rounded, and frames are a little uneven.</summary>
    const double RefreshesPerFrame = 1.25;

    /// <summary>The height in pixels of a world that is drawn fast everywhere, and that of a window where enlarging it saves much.</summary>
    const float FastHeight = 960, LargeHeight = 1200;

    readonly double[] times = new double[Frames];

    int seen = -WarmUp, rounds, slowRounds;
    (int, int) windowSize;
    float supersampling = Detail.IsHigh ? 2 : 1;
    bool isHeightLimited;

    /// <summary>The supersampling factor on each axis; below 1 for a world with fewer pixels than the window.</summary>
    public float Supersampling => isHeightLimited && IsLarge ? FastHeight / Screen.WindowHeight : supersampling;

    static bool IsLarge => Screen.WindowHeight >= LargeHeight;

    public void Watch(double seconds)
    {
        if (isHeightLimited) return;
        if (windowSize != (Screen.WindowWidth, Screen.WindowHeight))
        {
            windowSize = (Screen.WindowWidth, Screen.WindowHeight);
            seen = -WarmUp;
            rounds = 0;
            slowRounds = 0;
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
            if (rounds > Rounds) return null;
            slowRounds = Exceeds(frame, Slow) ? slowRounds + 1 : 0;
            // A single one may be the fault of another program, such as a virus scanner.
            if (slowRounds == 0 || slowRounds == 1 && frame <= HardlyPlayable) return null;
            if (supersampling == 1)
            {
                Detail.IsHigh = false;
                return "The game now draws in low detail";
            }
            supersampling = 1;
            return "Edges are now drawn less finely";
        }
        if (!IsLarge || !Exceeds(frame, HardlyPlayable)) return null;
        isHeightLimited = true;
        return $"The world is now drawn {FastHeight} pixels high and enlarged, as the window is large";
    }

    /// <summary>Whether a frame took longer than a limit in seconds, and not only because it waited for the display.</summary>
    bool Exceeds(double frame, double limit) =>
        frame > limit && refreshRate() is var rate && (rate < LowestRate || frame * rate > RefreshesPerFrame);
}
