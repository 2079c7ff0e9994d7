using Modules.UiKit;

namespace Metagame;

/// <summary>The game's gallery screen. Its empty compartments come last, not between what the player has and what he can buy.</summary>
public sealed class WardrobeScreen : GalleryScreenBase
{
    protected override int CompareItemData(GalleryItemData x, GalleryItemData y) =>
        x.isTemporal != y.isTemporal ? x.isTemporal.CompareTo(y.isTemporal) : base.CompareItemData(x, y);
}
