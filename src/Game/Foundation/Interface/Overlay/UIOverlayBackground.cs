using Engine;
using Engine.Interface;

/// <summary>The cover itself. It moves its colour in a straight line to the wanted one, in game time.</summary>
public abstract class UIOverlayBackground : Component
{
    [Authored] public Image ownImage = null!;

    public Color currentColor = Color.Black.WithAlpha(0);

    Action? onReached;
    bool isTargetReached = true;

    public Color targetColor { get; private set; }

    public Color CurrentColor
    {
        get => currentColor;
        set
        {
            currentColor = value;
            OnColorChanged();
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
        var way = Vector4.Abs((Vector4)targetColor - currentColor);
        float distance = MathF.Max(MathF.Max(way.X, way.Y), MathF.Max(way.Z, way.W));
        float share = distance < 1e-4f ? 1 : Env.Instance.UI.Config.OverlayChangingSpeed * deltaTime / distance;
        CurrentColor = Color.Lerp(currentColor, targetColor, MathF.Min(share, 1));
        if (share < 1) return;
        isTargetReached = true;
        onReached?.Invoke();
    }
}

/// <summary>Shows the colour.</summary>
public sealed class UIOverlayColorized : UIOverlayBackground
{
    protected override void OnColorChanged() => ownImage.Color = CurrentColor;
}

/// <summary>Keeps the look of its template.</summary>
public sealed class UIOverlayBlured : UIOverlayBackground;
