namespace Engine.Interface;

/// <summary>Makes its rectangle cover its parent at a resolution of its own, so that its children are laid out in those units.</summary>
public sealed class CanvasScaler : Component
{
    /// <summary>Its width is kept; the height follows the parent's shape.</summary>
    [Authored] public Vector2 ReferenceResolution { get; set; } = new(Canvas.Width, 1280);

    protected internal override void OnLateFrame()
    {
        var parent = (RectTransform)Transform.Parent!;
        float scale = parent.Width / ReferenceResolution.X;
        if (Transform.LocalScale.X != scale) Transform.LocalScale = new(scale);
        ((RectTransform)Transform).Size = parent.Size / scale;
    }
}
