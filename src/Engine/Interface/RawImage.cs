using Engine.Rendering;

namespace Engine.Interface;

/// <summary>A UI element that shows a texture directly: a render texture, a video frame or a loaded image.</summary>
public sealed class RawImage : Graphic, ILayoutSized
{
    [Authored] Texture? texture;
    [Authored] Rect uvRect = new(0, 0, 1, 1);

    public Texture? Texture { get => texture; set => Set(ref texture, value); }

    /// <summary>The visible region of the texture, normalized from 0 to 1 with y down.</summary>
    public Rect UvRect { get => uvRect; set => Set(ref uvRect, value); }

    public LayoutSize GetLayoutSize(int axis) => new(0, texture == null ? 0 : axis == 0 ? texture.Width : texture.Height);

    protected override void Paint(Painter painter) => painter.DrawTexture(texture ?? Texture.White, painter.Area, uvRect, Color.White);
}
