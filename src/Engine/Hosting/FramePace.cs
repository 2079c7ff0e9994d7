using Engine.Rendering;
using Raylib_cs;

namespace Engine.Hosting;

/// <summary>Holds the frame rate that the game asks for, where the screen itself does not.</summary>
sealed class FramePace
{
    double due;

    /// <summary>To be called at the end of each frame.</summary>
    public void Wait()
    {
        due += 1.0 / Screen.FrameRate;
        double now = Raylib.GetTime();
        if (now < due) Raylib.WaitTime(due - now);
        else due = now;                                 // late, or the screen holds the pace: there is nothing to catch up on
    }
}
