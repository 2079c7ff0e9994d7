using System.Collections;
using Modules.UiKit;

namespace Showcases.Robots;

/// <summary>Takes the free spin, then spins for videos until it has had enough.</summary>
sealed class RouletteRobot : ScreenRobot
{
    public override IEnumerator? NextMove()
    {
        if (Uncovered<RouletteScreen>() is not { } wheel) return null;
        var video = wheel.rewardedVideoButton.rewardButton!;
        return video.AcceptsInput ? Choose(video, wheel.closeButton) : TapFirst(wheel.freeSpinButton);
    }
}
