using Raylib_cs;

namespace Engine.Rendering;

/// <summary>The pixel formats of render textures.</summary>
public enum RenderTextureFormat { Rgba32 }

/// <summary>
/// A texture that cameras render to (see <see cref="Camera.Target"/>) and that materials can paint. It exists only on the GPU, so
/// without a window nothing is drawn and all pixels are transparent.
/// </summary>
public sealed class RenderTexture(int width, int height, string name = "") : Texture(width, height, null, name)
{
    Framebuffer? target;

    public RenderTextureFormat Format { get; init; }

    /// <summary>The current pixels, top row first. Reading them stalls until the GPU has finished.</summary>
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

    internal Framebuffer Framebuffer => target ??= new(Width, Height);

    internal override uint Id => Framebuffer.Color;

    /// <summary>
    /// Blits through a material immediately, also between frames. Its shader (with "FullScreen.vert") gets the source as "_MainTex" and
    /// UVs from (0, 0) at the upper left. The output replaces all channels, including alpha.
    /// </summary>
    public void Paint(Material material, Texture? source = null) => Renderer.Current?.Paint(this, material, source);

    /// <summary>Clears the texture to a colour.</summary>
    public void Fill(Color color) => Renderer.Current?.Fill(this, color);

    ~RenderTexture() => target?.Discard();
}
