using Engine;
using Modules.General;
using static Modules.UiKit.UiPopupType;

namespace Modules.UiKit;

/// <summary>Popup templates, or the popups made from them, by type.</summary>
[Authored]
public sealed class PopupManagerItems : SerializableDictionary<PopupDefinition, UiPopup>;

/// <summary>The stack of open popups. Each type is open at most once, and each popup sorts above those opened before it.</summary>
public class UiPopupManager : UiBaseManager<UiPopup>
{
    readonly PopupManagerItems usedItems = [];

    [Authored] bool poolItems = true;
    [Authored] int sortingOrderChangeStep = 100;
    [Authored] PopupManagerItems itemsPrefabs = [];

    /// <summary>Whether hidden popups are kept for reuse instead of destroyed.</summary>
    public bool PoolItems { get => poolItems; set => poolItems = value; }

    public PopupManagerItems ItemsPrefabs => itemsPrefabs;

    /// <summary>Oldest first; the last one is on top.</summary>
    public List<UiPopup> ActiveItems { get; } = [];

    /// <summary>The pool: the one instance of each type, also while it is open.</summary>
    protected PopupManagerItems UsedItems => usedItems;

    /// <summary>Null if that type is open already, has no template or is no <typeparamref name="T"/>.</summary>
    public T? Show<T>(PopupDefinition type, IScreenSettings? screenSettings, IScreenStateEvents? screenStateEvents) where T : UiPopup
    {
        if (ActiveItems.Exists(open => open.ItemType == type)) return null;
        if (ItemByType(type) is not { } popup) return null;
        // Counted from the top popup: after one below it has closed, the number of open popups would give the same order again.
        popup.SortingOrder = ActiveItems.Count == 0 ? SortingOrder : ActiveItems[^1].SortingOrder + sortingOrderChangeStep;
        popup.SortingLayerName = SortingLayerName;
        // Open from here on, so that a popup that closes itself while it opens leaves the stack again.
        ActiveItem = popup;
        ActiveItems.Add(popup);
        try
        {
            if (!popup.Prepare(screenSettings, screenStateEvents)) return null;
        }
        catch
        {
            ActiveItems.Remove(popup);
            RefreshCurrent();
            throw;
        }
        popup.IsInteractable = true;
        popup.Show();
        EventDispatcher.Dispatch(new UiBaseItemShowStarted<PopupDefinition>(type));
        return popup as T;
    }

    public void Hide(PopupDefinition? type, Action? hideCallback, Action? hiddenCallback)
    {
        if (type == null) return;
        if (ActiveItem != null && ActiveItem.ItemType == type) HideCurrent(hideCallback, hiddenCallback);
        else if (ActiveItems.Find(open => open.ItemType == type) is { } popup) HideItem(popup, hideCallback, hiddenCallback);
    }

    public void HideCurrent(Action? hideCallback, Action? hiddenCallback)
    {
        if (ActiveItem != null) HideItem(ActiveItem, hideCallback, hiddenCallback);
    }

    public bool ContainsItem(PopupDefinition type) => itemsPrefabs.ContainsKey(type) || Assets.Exists(PathOf(type));

    protected override void OnStarted() => StartRoutine(WarmUp());

    /// <summary>Builds and clones the templates during start-up, one a frame, so that no first opening causes a hitch.</summary>
    System.Collections.IEnumerator WarmUp()
    {
        _ = UiSoundSettings.DoesInstanceExist;              // loads the sound presets
        foreach (string path in Assets.In(UiItemTemplate.Popups))
        {
            if (Assets.Load<UiPopup>(path) is { } template)
                Destroy(Instantiate(template, UsedItemsRoot, prepare: static copy => copy.SceneObject.SetActive(false)).SceneObject);
            yield return null;
        }
    }

    void HideItem(UiPopup popup, Action? hideCallback, Action? hiddenCallback)
    {
        if (popup.IsHiding)
        {
            popup.Hide(hideCallback, hiddenCallback);
            return;
        }
        EventDispatcher.Dispatch(new UiBaseItemHideStarted<PopupDefinition>(popup.ItemType));
        popup.IsInteractable = false;
        popup.Hide(() =>
        {
            ActiveItems.Remove(popup);
            if (poolItems) popup.Transform.SetParent(UsedItemsRoot);
            else Destroy(popup.SceneObject);
            hideCallback?.Invoke();
            RefreshCurrent();
            // The animation that would report the end is destroyed with it.
            if (!poolItems) popup.FinishHide();
        }, hiddenCallback);
    }

    void RefreshCurrent() => ActiveItem = ActiveItems.Count > 0 ? ActiveItems[^1] : null;

    UiPopup? ItemByType(PopupDefinition type)
    {
        if (usedItems.TryGetValue(type, out var used) && used != null)
        {
            used.FinishHide();
            used.Transform.SetParent(ActiveItemsRoot);
            return used;
        }
        if (!itemsPrefabs.TryGetValue(type, out var template) && (template = Assets.Load<UiPopup>(PathOf(type))) == null)
        {
            CustomDebug.LogMistake($"Popup prefab: {type.popupType} doesn't set!");
            return null;
        }
        var instance = Instantiate(template, ActiveItemsRoot);
        if (poolItems) usedItems[type] = instance;
        return instance;
    }

    static string PathOf(PopupDefinition type) => UiItemTemplate.Popups + type.popupType;
}
