using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>What the managers of screens and popups share: where their items live, and how they sort.</summary>
public abstract class UiBaseManager<TBaseItem> : Component where TBaseItem : Component
{
    [Authored] int sortingOrder;
    [Authored] string sortingLayerName = "";
    [Authored] Transform? activeItemsRoot;
    [Authored] Transform? usedItemsRoot;

    public bool IsAnyItemsShown => ActiveItem != null;

    protected int SortingOrder => sortingOrder;
    protected string SortingLayerName => sortingLayerName;
    protected Transform? ActiveItemsRoot => activeItemsRoot;
    protected Transform? UsedItemsRoot => usedItemsRoot;
    protected Camera? UiCamera { get; private set; }
    protected TBaseItem? ActiveItem { get; set; }

    public void Initialize(Camera? currentUiCamera) => UiCamera = currentUiCamera;

    /// <summary>For the builder of the interface's root.</summary>
    public void SetUp(Transform active, Transform used, int baseOrder, string layerName = "")
    {
        activeItemsRoot = active;
        usedItemsRoot = used;
        sortingOrder = baseOrder;
        sortingLayerName = layerName;
    }
}
