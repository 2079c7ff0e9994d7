/*
 * Shows, hides and closes a message box as a whole. OnCreated shifts its sorting, collects the
 * graphics, canvas groups, renderers and cameras below it, and then hides it. Visible switches
 * those collected parts and leaves the object active, so timers on a hidden box aren't stopped by
 * deactivation. Parts added after OnCreated are not in the lists and don't follow Visible.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;

/// <summary>A full-screen panel outside the kit's screens and popups. <see cref="UIMessagesBase"/> decides which are visible.</summary>
public abstract class UIMessageBox : Component
{
    /// <summary>Popups and full screens hide only their own kind.</summary>
    [Authored] public bool IsPopup;

    readonly List<(Graphic Graphic, bool IsHitTestable)> graphics = [];
    readonly List<Component> renderers = [];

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
            // Showing restores the recorded state, so a graphic that wasn't hit-testable at
            // creation doesn't start to catch clicks. The null check skips graphics destroyed
            // since then.
            foreach (var (graphic, wasHitTestable) in graphics)
                if (graphic != null) graphic.IsHitTestable = value && wasHitTestable;
            foreach (var group in groups) group.Alpha = value ? 1 : 0;
            foreach (var renderer in renderers) if (renderer != null) renderer.Enabled = value;
        }
    }

    /// <summary>
    /// Replaces every callback set or added before, so it has to come before AddOnCloseDelegate.
    /// </summary>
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
        // Models and particles keep their order relative to the box's canvas.
        foreach (var renderable in GetComponentsInChildren<Renderable>(includeInactive: true))
        {
            renderable.SortingOrder += order;
            // Canvases are hidden through their groups' alpha instead. Renderables that start
            // disabled are left out, so that showing the box doesn't switch them on.
            if (renderable is not Canvas && renderable.Enabled) renderers.Add(renderable);
        }
        renderers.AddRange(GetComponentsInChildren<Camera>(includeInactive: true));
        groups = GetComponentsInChildren<CanvasGroup>(includeInactive: true);
        foreach (var graphic in GetComponentsInChildren<Graphic>(includeInactive: true)) graphics.Add((graphic, graphic.IsHitTestable));
        // Must come last, as it works on the lists filled above. The field starts as true so that
        // this assignment isn't skipped as no change.
        Visible = false;
    }
}
