using Engine;

namespace DevMenu;

/// <summary>The root of the first-generation menu: its panel, and the button that opens it. Lifting four fingers opens it too.</summary>
public sealed class DevCanvas : Component
{
    internal const string TemplateName = "DevCanvas";

    const int OpeningTouches = 4;

    static readonly PerWorld<ResourceObject<DevCanvas>> prefab = new(() => new(TemplateName));
    static readonly PerWorld<Action<bool>?> devContentEnabled = new(() => null);

    [Authored] public DraggableButton buttonDevMenu = null!;
    [Authored] internal DevMenu devMenu = null!;

    readonly List<BaseDevContent> contents = [];

    /// <summary>Raised with the panel's new visibility.</summary>
    public static event Action<bool>? OnDevContentEnable
    {
        add => devContentEnabled.Value += value;
        remove => devContentEnabled.Value -= value;
    }

    public static ResourceObject<DevCanvas> Prefab => prefab.Value;

    public DevMenu DevMenu => devMenu;

    internal void ChangeDevMenuVisibility(bool isDevMenuVisible)
    {
        devMenu.SceneObject.SetActive(isDevMenuVisible);
        buttonDevMenu.SceneObject.SetActive(!isDevMenuVisible);
        devContentEnabled.Value?.Invoke(isDevMenuVisible);
    }

    /// <summary>Lets a content hear the menu's events for as long as this canvas lives.</summary>
    internal void Own(BaseDevContent content)
    {
        content.Subscribe();
        contents.Add(content);
    }

    protected override void OnCreated()
    {
        buttonDevMenu.OnClick += ButtonDevMenu_OnClick;
        devMenu.OnClose += DevMenu_OnClose;
        BaseDevContent.OnChangeDebugButtonVisibility += BaseDevContent_OnChangeDebugButtonVisibility;
        BaseDevContent.OnChangeMenuOpacity += BaseDevContent_OnChangeMenuOpacity;
    }

    protected override void OnDestroyed()
    {
        buttonDevMenu.OnClick -= ButtonDevMenu_OnClick;
        devMenu.OnClose -= DevMenu_OnClose;
        BaseDevContent.OnChangeDebugButtonVisibility -= BaseDevContent_OnChangeDebugButtonVisibility;
        BaseDevContent.OnChangeMenuOpacity -= BaseDevContent_OnChangeMenuOpacity;
        foreach (var content in contents) content.Dispose();
    }

    protected override void OnLateFrame()
    {
        int released = 0;
        for (int i = 0; i < Pointers.All.Count; i++) if (Pointers.All[i].IsReleased) released++;
        if (released == OpeningTouches && Pointers.HeldCount == 0) ShowDevMenuIfHidden();
    }

    void ShowDevMenuIfHidden()
    {
        if (!devMenu.SceneObject.ActiveSelf) ChangeDevMenuVisibility(true);
    }

    void ButtonDevMenu_OnClick() => ChangeDevMenuVisibility(true);

    void DevMenu_OnClose() => ChangeDevMenuVisibility(false);

    void BaseDevContent_OnChangeDebugButtonVisibility(bool isVisible)
    {
        if (isVisible) buttonDevMenu.ShowImage();
        else buttonDevMenu.HideImage();
    }

    void BaseDevContent_OnChangeMenuOpacity(float value) => devMenu.Opacity = value;

    /// <summary>An asset that is loaded on first use.</summary>
    public class ResourceAsset<T>(string path) where T : class
    {
        protected readonly string path = path;

        T? asset;

        /// <summary>Null if there is no such asset; the next use looks again.</summary>
        public T? Value => asset ??= Assets.Load<T>(path);
    }

    /// <summary>A template with one live copy.</summary>
    public class ResourceObject<T>(string path) : ResourceAsset<SceneObject>(path) where T : class
    {
        SceneObject? instance;

        /// <summary>The component on the copy, which is created if need be.</summary>
        public T Instance => Instantiate().GetComponent<T>()!;

        /// <summary>Creates the copy unless one is alive. Throws if there is no such template.</summary>
        public SceneObject Instantiate() => instance != null ? instance : instance = EngineObject.Instantiate(Value!);
    }
}
