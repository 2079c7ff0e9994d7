using Engine.Rendering;

namespace Engine.Hosting;

/// <summary>
/// Automatic quality selection: lowers supersampling and then detail while frames are too slow during the first seconds.
/// </summary>
sealed class DetailChooser
{
    const int Frames = 60, WarmUp = 20;
    const double Slow = 1 / 48.0;

    readonly double[] times = new double[Frames];

    int seen = -WarmUp, rounds;

    /// <summary>The supersampling factor on each axis.</summary>
    public float Supersampling { get; private set; } = Detail.IsHigh ? 2 : 1;

    public void Watch(double seconds)
    {
        if (rounds > 4 || !Detail.IsHigh) return;
        if (seen >= 0) times[seen] = seconds;
        if (++seen < Frames) return;
        Array.Sort(times);
        seen = -WarmUp;
        rounds++;
        if (times[Frames / 2] <= Slow) return;
        if (Supersampling > 1) Supersampling = 1;
        else Detail.IsHigh = false;
        Log.Info($"The graphics quality is lowered: a frame took {times[Frames / 2] * 1000:F0} ms.");
    }
}
