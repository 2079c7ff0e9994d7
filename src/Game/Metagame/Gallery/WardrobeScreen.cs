using Engine;
using Modules.UiKit;

namespace Metagame;

/// <summary>The game's gallery screen. Its empty compartments come last, not between what the player has and what he can buy.</summary>
public sealed class WardrobeScreen : GalleryScreenBase
{
    /// <summary>The looks of the unlock button's inactive indicator. The sign replaces the button once a tab has nothing to sell.</summary>
    [Authored] public SceneObject padlock = null!, completeSign = null!;

    protected override void CheckButtons()
    {
        base.CheckButtons();
        bool isComplete = !HasClosedItem(currentTabIndex);
        padlock.SetActive(!isComplete);
        completeSign.SetActive(isComplete);
        randomRewardButton.SceneObject.SetActive(!isComplete);
    }

    protected override int CompareItemData(GalleryItemData x, GalleryItemData y) =>
        x.isTemporal != y.isTemporal ? x.isTemporal.CompareTo(y.isTemporal) : base.CompareItemData(x, y);
}
