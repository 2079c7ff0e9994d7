namespace Engine.Interface;

/// <summary>Resizes its rectangle to the largest size of an aspect ratio that fits in its parent.</summary>
public sealed class AspectRatioFitter : Component
{
    /// <summary>Width divided by height.</summary>
    [Authored] public float AspectRatio { get; set; } = 1;

    protected internal override void OnLateFrame()
    {
        var available = ((RectTransform)Transform.Parent!).Size;
        float width = MathF.Min(available.X, available.Y * AspectRatio);
        ((RectTransform)Transform).Size = new(width, width / AspectRatio);
    }
}
