using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>The base of the screen and popup managers: the roots and the sorting of their items.</summary>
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

    /// <summary>Sets the authored fields; called by <see cref="UiRoot"/>.</summary>
    public void SetUp(Transform active, Transform used, int baseOrder, string layerName = "")
    {
        activeItemsRoot = active;
        usedItemsRoot = used;
        sortingOrder = baseOrder;
        sortingLayerName = layerName;
    }
}
