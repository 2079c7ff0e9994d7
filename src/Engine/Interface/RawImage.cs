using Engine.Rendering;

namespace Engine.Interface;

/// <summary>A texture as it is: what a camera draws for a screen, a video, a picture from a file.</summary>
public sealed class RawImage : Graphic, ILayoutSized
{
    [Authored] Texture? texture;
    [Authored] Rect part = new(0, 0, 1, 1);

    public Texture? Texture { get => texture; set => Set(ref texture, value); }

    /// <summary>What of the texture shows, from 0 to 1, y down.</summary>
    public Rect UvRect { get => part; set => Set(ref part, value); }

    public void SetNativeSize()
    {
        if (texture != null) Rect.Size = new(texture.Width, texture.Height);
    }

    public LayoutSize GetLayoutSize(int axis) => new(0, texture == null ? 0 : axis == 0 ? texture.Width : texture.Height);

    protected override void Paint(Painter painter) => painter.Picture(texture ?? Texture.White, painter.Area, part, Color.White);
}
