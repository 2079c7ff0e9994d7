using Raylib_cs;

namespace Engine.Rendering;

/// <summary>The pixel formats of render textures.</summary>
public enum RenderTextureFormat { Rgba32 }

/// <summary>
/// A texture that cameras draw to (see <see cref="Camera.Target"/>) and that materials paint. It lives on the graphics
/// card, so without a window nothing is painted and all pixels are clear.
/// </summary>
public sealed class RenderTexture(int width, int height, string name = "") : Texture(width, height, null, name)
{
    Framebuffer? target;

    public RenderTextureFormat Format { get; init; }

    /// <summary>What stands in it now, the top row first. Reading it waits for the graphics card.</summary>
    public override unsafe Span<byte> Pixels
    {
        get
        {
            if (target == null) return base.Pixels;
            void* read = Rlgl.ReadTexturePixels(target.Color, Width, Height, PixelFormat.UncompressedR8G8B8A8);
            new ReadOnlySpan<byte>(read, Width * Height * 4).CopyTo(base.Pixels);
            Raylib.MemFree(read);
            return base.Pixels;
        }
    }

    internal Framebuffer Drawing => target ??= new(Width, Height);

    internal override uint Id => Drawing.Color;

    /// <summary>
    /// Fills it by a material at once, also between two frames. Its shader (with "Full.vert") gets the source as "_MainTex"
    /// and uv from 0, 0 at the upper left. What it writes replaces what was there, opacity too.
    /// </summary>
    public void Paint(Material material, Texture? source = null) => Renderer.Current?.Paint(this, material, source);

    /// <summary>Makes it one colour.</summary>
    public void Fill(Color color) => Renderer.Current?.Fill(this, color);

    ~RenderTexture() => target?.Discard();
}
