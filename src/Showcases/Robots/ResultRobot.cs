using System.Collections;

namespace Showcases.Robots;

/// <summary>Collects what a level has won, without videos.</summary>
sealed class ResultRobot : ScreenRobot
{
    public override IEnumerator? NextMove() => Uncovered<CustomResultUnlock>() is { } result
        ? TapFirst(result.builderButton, result.starsContinueButton, result.starsRewardedButton.compositeSkipButton,
            result.starsRewardedButton.skipButton, result.coinsRewardedButton.skipButton, result.coinsRewardedButton.compositeSkipButton)
        : null;
}
