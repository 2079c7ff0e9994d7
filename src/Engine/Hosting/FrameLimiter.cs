using Engine.Rendering;
using Raylib_cs;

namespace Engine.Hosting;

/// <summary>A frame rate limiter, for when vertical sync doesn't hold the target rate.</summary>
sealed class FrameLimiter
{
    double due;

    /// <summary>Sleeps until the next frame is due. Call it at the end of each frame.</summary>
    public void Wait()
    {
        due += 1.0 / Screen.FrameRate;
        double now = Raylib.GetTime();
        if (now < due) Raylib.WaitTime(due - now);
        else due = now;                                 // late, or vertical sync holds the rate: there is nothing to catch up on
    }
}
