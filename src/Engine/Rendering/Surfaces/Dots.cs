namespace Engine.Rendering;

/// <summary>Round procedural textures, generated on first use.</summary>
public static class Dots
{
    const int Size = 128;

    static readonly Lazy<Texture> soft = new(() => Paint("Soft dot", r => MathF.Pow(MathF.Max(1 - r, 0), 1.8f))),
        hard = new(() => Paint("Disc", r => Math.Clamp((1 - r) * Size / 2, 0, 1))),
        ring = new(() => Paint("Ring", r => Math.Clamp((1 - r) * Size / 2, 0, 1) * Math.Clamp((r - .78f) * Size / 2, 0, 1)));

    /// <summary>A dot that fades towards its edge, for glows and dust.</summary>
    public static Texture Soft => soft.Value;

    public static Texture Disc => hard.Value;

    public static Texture Ring => ring.Value;

    static Texture Paint(string name, Func<float, float> opacity)
    {
        var texture = new Texture(Size, Size, name: name);
        var pixels = texture.Pixels;
        for (int i = 0; i < Size * Size; i++)
        {
            float r = new Vector2(i % Size + .5f - Size / 2f, i / Size + .5f - Size / 2f).Length() / (Size / 2f);
            pixels.Slice(i * 4, 3).Fill(255);
            pixels[i * 4 + 3] = (byte)(opacity(r) * 255);
        }
        return texture;
    }
}
