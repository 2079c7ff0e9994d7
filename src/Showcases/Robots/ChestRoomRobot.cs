using System.Collections;
using Modules.UiKit;

namespace Showcases.Robots;

/// <summary>Spends its keys on random chests, then takes more for a video or leaves.</summary>
sealed class ChestRoomRobot : ScreenRobot
{
    public override IEnumerator? NextMove()
    {
        if (Uncovered<UiScreenChestRoom>() is not { } room) return null;
        var offer = room.rewardVideoAdvertisingButton;
        if (Env.Instance.Inventory.Keys.Count == 0) return Choose(offer.rewardButton, offer.skipButton);
        var closed = room.Chests.Where(static chest => chest.button.AcceptsInput).ToList();
        return closed.Count > 0 ? TapFirst(Player.Pick(closed).button) : null;
    }
}
