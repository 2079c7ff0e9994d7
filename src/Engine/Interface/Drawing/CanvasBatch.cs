using Engine.Rendering;

namespace Engine.Interface;

/// <summary>A run of one graphic's quads with the same texture and material, and its bounds in world space.</summary>
public record struct CanvasBatch(int Start, int End, Texture? Texture, Material Material, BoundingBox Box)
{
    /// <summary>The bounds in screen pixels, set by callers that redraw regions.</summary>
    public Rect Pixels;
}
