using System.Collections;

namespace Showcases.Robots;

/// <summary>Collects what a level has won, and may multiply its coins by a video.</summary>
sealed class ResultRobot : ScreenRobot
{
    public override IEnumerator? NextMove() => Uncovered<CustomResultUnlock>() is { } result
        ? TapFirst(result.builderButton, result.starsContinueButton, result.starsRewardedButton.compositeSkipButton,
              result.starsRewardedButton.skipButton, result.coinsRewardedButton.compositeSkipButton)
          ?? (Player.MultipliesCoins ? Choose(result.coinsRewardedButton.rewardButton, result.coinsRewardedButton.skipButton)
              : TapFirst(result.coinsRewardedButton.skipButton))
        : null;
}
