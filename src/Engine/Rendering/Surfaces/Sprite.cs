namespace Engine.Rendering;

/// <summary>A picture, or a part of one, with the point that stands on its object's place.</summary>
public sealed class Sprite(Texture texture) : EngineObject
{
    public override string Name { get; set; } = texture.Name;

    public Texture Texture => texture;

    /// <summary>Left, top, width and height within the texture, from 0 to 1.</summary>
    public Vector4 Area { get; init; } = new(0, 0, 1, 1);

    /// <summary>From 0, 0 at its lower left to 1, 1.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>Left, bottom, right and top edge in pixels that keep their size when it is stretched.</summary>
    public Vector4 Border { get; init; }

    /// <summary>In pixels.</summary>
    public Vector2 Size => new(texture.Width * Area.Z, texture.Height * Area.W);
}
