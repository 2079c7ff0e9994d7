using System.Collections;
using Engine.Interface;
using Modules.UiKit;

namespace Showcases.Robots;

/// <summary>Opens random slots that it can pay for, until it has had enough or nothing is left.</summary>
sealed class ItemStoreRobot : ScreenRobot
{
    public override IEnumerator? NextMove()
    {
        if (Uncovered<ThreeItemShopScreenBase>() is not { } shop) return null;
        var offers = shop.slots.SelectMany(static slot => (Button[])[slot.priceButton, slot.rewardVideoButton.rewardButton!])
            .Where(static button => button.AcceptsInput).ToList();
        return offers.Count > 0 ? Choose(Player.Pick(offers), shop.buttonClose) : TapFirst(shop.continueButton);
    }
}
