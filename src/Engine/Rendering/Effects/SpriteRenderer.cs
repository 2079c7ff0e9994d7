namespace Engine.Rendering;

/// <summary>Shows a sprite in the plane of its object.</summary>
public sealed class SpriteRenderer : Renderable
{
    [Authored] public Sprite? Sprite { get; set; }

    [Authored] public Color Color { get; set; } = Color.White;

    [Authored] public bool FlipX { get; set; }

    [Authored] public bool FlipY { get; set; }

    /// <summary>Adds its light to what lies below; only without a material of its own.</summary>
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
        context.Quad(material, Place(low.X, low.Y), Place(high.X, low.Y), Place(high.X, high.Y), Place(low.X, high.Y), sprite.Area, Color);

        Vector3 Place(float x, float y) => Vector3.Transform(new Vector3(x, y, 0), at);
    }
}
