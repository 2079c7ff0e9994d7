using Engine;

/// <summary>
/// The stack of requests to cover the screen with a colour. The newest request shows; with none left the overlay fades out.
/// </summary>
public sealed class UIOverlay
{
    readonly List<OverlayInstance> overlays = [];

    UIOverlayBackground? activeBackground;

    /// <summary>The newest request, or null.</summary>
    public OverlayInstance? CurrentActiveOverlay => overlays.Count > 0 ? overlays[^1] : null;

    static UIConfig Config => Env.Instance.UI.Config;

    public OverlayInstance Set(object? owner, Action<OverlayInstance>? onReached) => Set(owner, Config.DefaultOverlayColor, onReached);

    public OverlayInstance Set(object? owner, Color? color, Action<OverlayInstance>? onReached) => Set(owner, color, false, onReached);

    public OverlayInstance SetImmediately(object? owner, Action<OverlayInstance>? onReached) =>
        SetImmediately(owner, Config.DefaultOverlayColor, onReached);

    public OverlayInstance SetImmediately(object? owner, Color? color, Action<OverlayInstance>? onReached) =>
        Set(owner, color, true, onReached);

    /// <param name="owner">The key for <see cref="Remove(object, bool)"/>; may be null.</param>
    /// <param name="color">Null is transparent and lets pointers through.</param>
    /// <param name="immediately">Jump to the colour instead of fading.</param>
    /// <param name="onReached">Called once, when this request is on top and its colour is reached.</param>
    public OverlayInstance Set(object? owner, Color? color, bool immediately, Action<OverlayInstance>? onReached)
    {
        if (activeBackground == null) activeBackground = CreateBackground(color);
        var overlay = new OverlayInstance(this, owner, color, immediately, onReached);
        overlays.Add(overlay);
        Retarget();
        return overlay;
    }

    public void Remove(OverlayInstance target)
    {
        bool wasNewest = target == CurrentActiveOverlay;
        if (overlays.Remove(target) && wasNewest) Retarget();
    }

    /// <param name="owner">Null removes nothing.</param>
    /// <param name="all">Otherwise only the newest one of this owner.</param>
    public void Remove(object? owner, bool all)
    {
        if (owner == null) return;
        var newest = CurrentActiveOverlay;
        if (all) overlays.RemoveAll(overlay => ReferenceEquals(overlay.Owner, owner));
        else if (overlays.FindLast(overlay => ReferenceEquals(overlay.Owner, owner)) is { } owned) overlays.Remove(owned);
        if (CurrentActiveOverlay != newest) Retarget();
    }

    public void CloseAll()
    {
        foreach (var overlay in overlays.ToArray()) overlay.Close();
    }

    static UIOverlayBackground CreateBackground(Color? color)
    {
        var template = Config.OverlayBackground ?? throw new InvalidOperationException("UIConfig has no OverlayBackground.");
        var background = EngineObject.Instantiate(template);
        background.SceneObject.KeepAcrossScenes();
        // Fades in from its owned hue.
        if (color is { } hue) background.CurrentColor = hue.WithAlpha(0);
        return background;
    }

    void Retarget()
    {
        if (activeBackground == null) return;
        var newest = CurrentActiveOverlay;
        var target = newest?.Color ?? activeBackground.CurrentColor.WithAlpha(0);
        activeBackground.SetTarget(target, newest?.Color != null, newest?.Immediately == true, OnReached);
    }

    void OnReached()
    {
        if (CurrentActiveOverlay is { } newest)
        {
            newest.Reach();
            return;
        }
        EngineObject.Destroy(activeBackground?.SceneObject);
        activeBackground = null;
    }

    /// <summary>One request for the overlay.</summary>
    public sealed class OverlayInstance(
        UIOverlay overlay, object? owner, Color? color, bool immediately, Action<OverlayInstance>? onReached)
    {
        bool isReached;

        public object? Owner { get; } = owner;
        public Color? Color { get; } = color;
        public bool Immediately { get; } = immediately;

        public void Close() => overlay.Remove(this);

        internal void Reach()
        {
            if (isReached) return;
            isReached = true;
            onReached?.Invoke(this);
        }
    }
}
