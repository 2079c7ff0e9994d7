using Engine;
using Modules.UiKit;

namespace Metagame;

/// <summary>The game's gallery screen. Its empty compartments come last, not between what the player has and what he can buy.</summary>
public sealed class WardrobeScreen : GalleryScreenBase
{
    /// <summary>Takes the place of the unlock button on a tab that has nothing left to sell.</summary>
    [Authored] public SceneObject completeSign = null!;

    protected override void CheckButtons()
    {
        base.CheckButtons();
        bool isComplete = !HasClosedItem(currentTabIndex);
        completeSign.SetActive(isComplete);
        randomRewardButton.SceneObject.SetActive(!isComplete);
    }

    protected override int CompareItemData(GalleryItemData x, GalleryItemData y) =>
        x.isTemporal != y.isTemporal ? x.isTemporal.CompareTo(y.isTemporal) : base.CompareItemData(x, y);
}
