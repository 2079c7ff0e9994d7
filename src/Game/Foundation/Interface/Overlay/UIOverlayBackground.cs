using Engine;
using Engine.Interface;

/// <summary>The overlay's full-screen image. Its colour moves linearly to the target, in game time.</summary>
public abstract class UIOverlayBackground : Component
{
    /// <summary>The opacity below which the player recognizes what lies behind.</summary>
    const float RevealingAlpha = .5f;

    [Authored] public Image ownImage = null!;

    public Color currentColor = Color.Black.WithAlpha(0);

    bool isTargetReached = true;

    public Color targetColor { get; private set; }

    /// <summary>Called in the frame in which the target colour is reached.</summary>
    public Action? onReached { get; set; }

    public Color CurrentColor
    {
        get => currentColor;
        set
        {
            bool isRevealing = currentColor.A >= RevealingAlpha && value.A < RevealingAlpha;
            currentColor = value;
            OnColorChanged();
            if (isRevealing) EventSystem.Reveal();
        }
    }

    public void SetTarget(Color color, bool raycastable, bool immediately, Action? onReached)
    {
        targetColor = color;
        this.onReached = onReached;
        isTargetReached = false;
        ownImage.IsHitTestable = raycastable;
        if (immediately) CurrentColor = color;
    }

    protected override void OnCreated() => OnAwake();

    protected override void OnFrame()
    {
        if (!isTargetReached) UpdateSelf(Time.Delta);
    }

    protected virtual void OnAwake()
    {
        GetComponent<Canvas>()!.SortingOrder = UIConfig.OrderOf(Env.Instance.UI.Config.OverlayCameraDepth);
        ownImage.Color = currentColor;
    }

    protected virtual void OnColorChanged() { }

    protected virtual void UpdateSelf(float deltaTime)
    {
        var difference = Vector4.Abs((Vector4)targetColor - currentColor);
        float distance = MathF.Max(MathF.Max(difference.X, difference.Y), MathF.Max(difference.Z, difference.W));
        float step = distance < 1e-4f ? 1 : Env.Instance.UI.Config.OverlayChangingSpeed * deltaTime / distance;
        CurrentColor = Color.Lerp(currentColor, targetColor, MathF.Min(step, 1));
        if (step < 1) return;
        isTargetReached = true;
        onReached?.Invoke();
    }
}

/// <summary>An overlay that is painted with the current colour.</summary>
public sealed class UIOverlayColorized : UIOverlayBackground
{
    protected override void OnColorChanged() => ownImage.Color = CurrentColor;
}

/// <summary>An overlay that keeps the look of its template.</summary>
public sealed class UIOverlayBlured : UIOverlayBackground;
