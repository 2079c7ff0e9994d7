using Engine;
using Modules.UiKit;

namespace Metagame;

/// <summary>The chest model that the chest room and the single chest share.</summary>
static class PrizeChest
{
    /// <summary>Rattles for a second and then bursts, in step with the clip "Open".</summary>
    public const string OpeningSound = "PrizeChestOpening";

    public static ChestAnimator Make(Transform? floor)
    {
        var model = Booth.Actor(floor, "Chest", "PrizeChest");
        // The screens count the second until the lid is off in unscaled time.
        model.IsUnscaled = true;
        return model.AddComponent<ChestAnimator>(chest => chest.animator = model);
    }
}
