using Engine;
using Modules.General;
using static Modules.UiKit.UiScreenType;

namespace Modules.UiKit;

/// <summary>Screen templates, or the screens made from them, by type.</summary>
[Authored]
public sealed class ScreenManagerItems : SerializableDictionary<ScreenDefinition, UiScreen>;

/// <summary>Shows one screen at a time. A request waits until the active screen is hidden; only the latest one counts.</summary>
public class UiScreenManager : UiBaseManager<UiScreen>
{
    sealed record ShowRequestData(ScreenDefinition Type, IScreenSettings? ScreenSettings, IScreenStateEvents? ScreenStateEvents);

    readonly ScreenManagerItems usedItems = [];
    readonly List<UiScreen> currentlyAnimatingItems = [];

    [Authored] bool poolItems = true;
    [Authored] ScreenManagerItems itemsPrefabs = [];

    ShowRequestData? showRequest;
    bool isInHiddenCallback;

    /// <summary>Whether hidden screens are kept for reuse instead of destroyed.</summary>
    public bool PoolItems { get => poolItems; set => poolItems = value; }

    public ScreenManagerItems ItemsPrefabs => itemsPrefabs;

    /// <summary>The pool: the one instance of each type, also while it is shown.</summary>
    protected ScreenManagerItems UsedItems => usedItems;

    /// <summary>The screens whose show or hide has begun and not yet completed.</summary>
    protected List<UiScreen> CurrentlyAnimatingItems => currentlyAnimatingItems;

    public void Show<T>(ScreenDefinition type, IScreenSettings? screenSettings, IScreenStateEvents? screenStateEvents) where T : UiScreen
    {
        showRequest = new(type, screenSettings, screenStateEvents);
        ShowIfRequested();
    }

    public void HideCurrentAndShow<T>(ScreenDefinition type, IScreenSettings? screenSettings, IScreenStateEvents? screenStateEvents)
        where T : UiScreen
    {
        DropRequest();
        HideCurrent(null, null);
        Show<T>(type, screenSettings, screenStateEvents);
    }

    public void Hide(ScreenDefinition? type, Action? hideCallback, Action? hiddenCallback)
    {
        if (ActiveItem != null && type != null && ActiveItem.ItemType == type) HideCurrent(hideCallback, hiddenCallback);
    }

    public void HideCurrent(Action? hideCallback, Action? hiddenCallback)
    {
        if (ActiveItem is not { IsDestroyed: false } screen)
        {
            hideCallback?.Invoke();
            hiddenCallback?.Invoke();
            return;
        }
        if (screen.IsHiding)
        {
            screen.Hide(hideCallback, hiddenCallback);
            return;
        }
        EventDispatcher.Dispatch(new UiBaseItemHideStarted<ScreenDefinition>(screen.ItemType));
        // First, because the end of a show makes the screen interactable.
        screen.FinishShow();
        screen.IsInteractable = false;
        MarkAnimating(screen);
        screen.Hide(() =>
        {
            screen.Transform.SetParent(UsedItemsRoot);
            hideCallback?.Invoke();
        }, () =>
        {
            ActiveItem = null;
            MarkAnimationEnded(screen);
            if (!poolItems) Destroy(screen.SceneObject);
            RunHiddenCallback(hiddenCallback);
            ShowIfRequested();
        });
    }

    /// <summary>
    /// Call it before hiding the active screen for a newer one. What still waits would be shown in between, and keep that one out.
    /// </summary>
    internal void DropRequest() => showRequest = null;

    public bool ContainsItem(ScreenDefinition type) => itemsPrefabs.ContainsKey(type) || Assets.Exists(PathOf(type));

    public T? GetActiveScreen<T>() where T : UiScreen => ActiveItem != null ? ActiveItem as T : null;

    /// <summary>A screen that the callback asks for waits until it has returned.</summary>
    void RunHiddenCallback(Action? callback)
    {
        isInHiddenCallback = true;
        try
        {
            callback?.Invoke();
        }
        finally
        {
            isInHiddenCallback = false;
        }
    }

    void ShowIfRequested()
    {
        if (showRequest is not { } request || ActiveItem != null || isInHiddenCallback) return;
        showRequest = null;
        if (ItemByType(request.Type) is not { } screen) return;
        screen.SortingOrder = SortingOrder;
        screen.SortingLayerName = SortingLayerName;
        screen.IsInteractable = false;
        ActiveItem = screen;
        try
        {
            if (!screen.Prepare(request.ScreenSettings, request.ScreenStateEvents)) return;
        }
        catch
        {
            if (ActiveItem == screen) ActiveItem = null;
            throw;
        }
        MarkAnimating(screen);
        screen.Show(null, () => MarkAnimationEnded(screen));
        EventDispatcher.Dispatch(new UiBaseItemShowStarted<ScreenDefinition>(screen.ItemType));
    }

    void MarkAnimating(UiScreen screen)
    {
        if (!currentlyAnimatingItems.Contains(screen)) currentlyAnimatingItems.Add(screen);
    }

    /// <summary>The active screen becomes interactable once no screen is animating.</summary>
    void MarkAnimationEnded(UiScreen screen)
    {
        currentlyAnimatingItems.Remove(screen);
        if (currentlyAnimatingItems.Count == 0 && ActiveItem != null) ActiveItem.IsInteractable = true;
    }

    UiScreen? ItemByType(ScreenDefinition type)
    {
        if (usedItems.TryGetValue(type, out var used) && used != null)
        {
            used.Transform.SetParent(ActiveItemsRoot);
            return used;
        }
        if (!itemsPrefabs.TryGetValue(type, out var template) && (template = Assets.Load<UiScreen>(PathOf(type))) == null)
        {
            CustomDebug.LogMistake($"Screen prefab: {type.screenType} doesn't set!");
            return null;
        }
        var instance = Instantiate(template, ActiveItemsRoot);
        if (poolItems) usedItems[type] = instance;
        return instance;
    }

    static string PathOf(ScreenDefinition type) => UiItemTemplate.Screens + type.screenType;
}
