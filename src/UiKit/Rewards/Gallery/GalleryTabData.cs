using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>How a tab is padded with placeholders.</summary>
public enum GalleryFillMode
{
    None = 0,

    /// <summary>With <see cref="GalleryTabData.fillCount"/> of them.</summary>
    AddCount = 1,

    /// <summary>Up to <see cref="GalleryTabData.fillCount"/> tiles.</summary>
    MatchCount = 2,

    /// <summary>Up to a whole row or page.</summary>
    Fit = 3,
}

/// <summary>One tab of the gallery.</summary>
public sealed class GalleryTabData
{
    /// <summary>The name of the pool list.</summary>
    public string id = "";
    public int order;
    public Sprite? icon;
    public List<GalleryItemData> itemsData = [];

    /// <summary>The coins that the next closed tile costs.</summary>
    public int unlockPrice;
    public GalleryFillMode fillMode;
    public int fillCount;
    public bool isButtonsVisible = true, isItemsSelectable = true;
}

/// <summary>One tile of the gallery.</summary>
public sealed class GalleryItemData
{
    /// <summary>Null for a placeholder.</summary>
    public Reward? reward;

    /// <summary>The position in the pool list.</summary>
    public int order;
    public bool isPremium, isOpened, isSelected;

    /// <summary>It is an empty placeholder.</summary>
    public bool isTemporal;
    public bool isSelectable = true;
}
