using Engine;
using Engine.Interface;

/// <summary>A panel over the whole screen, outside the screens and popups. <see cref="UIMessagesBase"/> says which of them shows.</summary>
public abstract class UIMessageBox : Component
{
    /// <summary>Popups and full screens hide only their own kind.</summary>
    [Authored] public bool IsPopup;

    readonly List<(Graphic Graphic, bool CatchesTouches)> graphics = [];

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
            foreach (var (graphic, catches) in graphics) if (graphic != null) graphic.CatchesTouches = value && catches;
            foreach (var group in groups) group.Alpha = value ? 1 : 0;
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
        var config = Env.Instance.Config.UIConfig;
        GetComponent<Canvas>()!.SortingOrder = UIConfig.OrderOf(IsPopup ? config.MessagesPopUpCameraDepth : config.MessagesCameraDepth);
        groups = GetComponentsInChildren<CanvasGroup>(includeInactive: true);
        foreach (var graphic in GetComponentsInChildren<Graphic>(includeInactive: true)) graphics.Add((graphic, graphic.CatchesTouches));
        Visible = false;
    }
}
