namespace Engine.Rendering;

/// <summary>A renderer for a sprite in its object's xy plane.</summary>
public sealed class SpriteRenderer : Renderable
{
    [Authored] public Sprite? Sprite { get; set; }

    [Authored] public Color Color { get; set; } = Color.White;

    [Authored] public bool FlipX { get; set; }

    [Authored] public bool FlipY { get; set; }

    /// <summary>Whether blending is additive; ignored with a custom material.</summary>
    [Authored] public bool IsAdditive { get; set; }

    protected internal override void Draw(DrawContext context)
    {
        if (Sprite is not { } sprite || Color.A <= 0) return;
        var size = sprite.Size / sprite.PixelsPerUnit;
        var low = -size * sprite.Pivot;
        var high = low + size;
        if (FlipX) (low.X, high.X) = (high.X, low.X);
        if (FlipY) (low.Y, high.Y) = (high.Y, low.Y);
        var at = Transform.RenderMatrix;
        var material = Material ?? Material.Of(sprite.Texture, IsAdditive ? Blend.Add : Blend.Normal);
        context.Quad(material, ToWorld(low.X, low.Y), ToWorld(high.X, low.Y), ToWorld(high.X, high.Y), ToWorld(low.X, high.Y),
            sprite.Area, Color);

        Vector3 ToWorld(float x, float y) => Vector3.Transform(new Vector3(x, y, 0), at);
    }
}
