using System.Collections;
using Modules.UiKit;

namespace Showcases.Robots;

/// <summary>Opens a free chest, and takes or declines one that costs a video.</summary>
sealed class SingleChestRobot : ScreenRobot
{
    public override IEnumerator? NextMove() => Uncovered<UiScreenSingleChest>() is { rewardButton: var offer } chest
        ? TapFirst(chest.claimButton, offer.freeRewardButton, (offer as CompositeRewardedVideoButton)?.compositeSkipButton)
            ?? Choose(offer.rewardButton, offer.skipButton)
        : null;
}
