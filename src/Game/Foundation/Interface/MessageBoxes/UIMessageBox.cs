using Engine;
using Engine.Interface;
using Engine.Rendering;

/// <summary>A panel over the whole screen, outside the screens and popups. <see cref="UIMessagesBase"/> says which of them shows.</summary>
public abstract class UIMessageBox : Component
{
    /// <summary>Popups and full screens hide only their own kind.</summary>
    [Authored] public bool IsPopup;

    readonly List<(Graphic Graphic, bool CatchesTouches)> graphics = [];
    readonly List<Component> things = [];

    List<CanvasGroup> groups = [];
    bool visible = true;
    Action onCloseDelegate = delegate { };

    public bool Visible
    {
        get => visible;
        set
        {
            if (visible == value) return;
            visible = value;
            foreach (var (graphic, catches) in graphics) if (graphic != null) graphic.IsHitTestable = value && catches;
            foreach (var group in groups) group.Alpha = value ? 1 : 0;
            foreach (var thing in things) if (thing != null) thing.Enabled = value;
        }
    }

    public void SetOnCloseDelegate(Action onClose) => onCloseDelegate = onClose;

    public void AddOnCloseDelegate(Action onClose) => onCloseDelegate += onClose;

    public void Close()
    {
        onCloseDelegate();
        ForcedCloseWithoutCallbacks();
    }

    public void ForcedCloseWithoutCallbacks() => Destroy(SceneObject);

    protected override void OnCreated()
    {
        var config = Env.Instance.UI.Config;
        int order = UIConfig.OrderOf(IsPopup ? config.MessagesPopUpCameraDepth : config.MessagesCameraDepth);
        // Actors and particles stand before the canvas that they belong to.
        foreach (var drawn in GetComponentsInChildren<Renderable>(includeInactive: true))
        {
            drawn.SortingOrder += order;
            if (drawn is not Canvas && drawn.Enabled) things.Add(drawn);
        }
        things.AddRange(GetComponentsInChildren<Camera>(includeInactive: true));
        groups = GetComponentsInChildren<CanvasGroup>(includeInactive: true);
        foreach (var graphic in GetComponentsInChildren<Graphic>(includeInactive: true)) graphics.Add((graphic, graphic.IsHitTestable));
        Visible = false;
    }
}
