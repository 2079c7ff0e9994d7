namespace Engine.Rendering;

/// <summary>A region of a texture, with a pivot that is placed at its object's position.</summary>
public sealed class Sprite(Texture texture) : EngineObject
{
    public override string Name { get; set; } = texture.Name;

    public Texture Texture => texture;

    /// <summary>The UV rectangle: left, top, width and height, from 0 to 1.</summary>
    public Vector4 Area { get; init; } = new(0, 0, 1, 1);

    /// <summary>The normalized pivot, from (0, 0) at the lower left to (1, 1).</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>The nine-slice border in pixels: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>The size in pixels.</summary>
    public Vector2 Size => new(texture.Width * Area.Z, texture.Height * Area.W);
}
