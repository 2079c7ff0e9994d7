namespace Engine.Interface;

/// <summary>
/// Scales its rectangle to cover its parent at a reference resolution, so that its children are laid out in those units.
/// </summary>
public sealed class CanvasScaler : Component
{
    /// <summary>The reference resolution. Only its width is used; the height follows the parent's aspect ratio.</summary>
    [Authored] public Vector2 ReferenceResolution { get; set; } = new(Canvas.Width, 1280);

    protected internal override void OnLateFrame()
    {
        var parent = (RectTransform)Transform.Parent!;
        float scale = parent.Width / ReferenceResolution.X;
        if (Transform.LocalScale.X != scale) Transform.LocalScale = new(scale);
        ((RectTransform)Transform).Size = parent.Size / scale;
    }
}
