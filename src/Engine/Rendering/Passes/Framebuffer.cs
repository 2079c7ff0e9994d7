using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Rendering;

/// <summary>A GPU framebuffer with a texture for colour and, if asked for, one for depth.</summary>
sealed partial class Framebuffer : IDisposable
{
    const int DepthBit = 0x100, ColorBit = 0x4000;

    public Framebuffer(int width, int height, bool hasColor = true, bool hasDepth = true)
    {
        Width = width;
        Height = height;
        Id = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(Id);
        // Without a colour attachment OpenGL 3.3 calls it incomplete, and strict drivers draw nothing to it. One byte a pixel will do.
        Color = NewColor(width, height, hasColor ? PixelFormat.UncompressedR8G8B8A8 : PixelFormat.UncompressedGrayscale);
        Rlgl.FramebufferAttach(Id, Color, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (hasDepth)
        {
            Depth = Rlgl.LoadTextureDepth(width, height, false);
            Rlgl.FramebufferAttach(Id, Depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        }
        if (!Rlgl.FramebufferComplete(Id)) Log.Error($"The graphics driver refuses a framebuffer of {width} x {height} pixels.");
        Rlgl.DisableFramebuffer();
    }

    Framebuffer() { }

    public int Width { get; private init; }
    public int Height { get; private init; }
    public uint Id { get; }
    public uint Color { get; }
    public uint Depth { get; }

    /// <summary>The window's own framebuffer. There is nothing to dispose.</summary>
    public static Framebuffer OfWindow(int width, int height) => new() { Width = width, Height = height };

    public void Bind()
    {
        Rlgl.EnableFramebuffer(Id);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Blits depth to a framebuffer of the same size.</summary>
    public void CopyDepthTo(Framebuffer other) => CopyTo(other.Id, DepthBit);

    /// <summary>Blits colour to a framebuffer of the same size.</summary>
    public void CopyColorTo(Framebuffer other) => CopyTo(other.Id, ColorBit);

    /// <summary>Blits colour and depth to a framebuffer of the same size.</summary>
    public void CopyTo(Framebuffer other) => CopyTo(other.Id, ColorBit | DepthBit);

    /// <summary>Blits colour to the window, which must have the same size.</summary>
    public void CopyToWindow() => CopyTo(0, ColorBit);

    void CopyTo(uint other, int mask)
    {
        const uint readFrom = 0x8CA8, drawTo = 0x8CA9;
        Rlgl.BindFramebuffer(readFrom, Id);
        Rlgl.BindFramebuffer(drawTo, other);
        rlBlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, mask);
        if (other == 0) Rlgl.DisableFramebuffer();
    }

    /// <summary>The binding that comes with the library lacks the parameters.</summary>
    [LibraryImport("raylib")]
    private static partial void rlBlitFramebuffer(int fromX, int fromY, int fromRight, int fromTop, int toX, int toY, int toRight,
        int toTop, int mask);

    /// <summary>Disposes it later, on the main thread. Safe to call from a finalizer.</summary>
    public void Discard() => Graphics.Discard(_ => Dispose(), Id);

    public void Dispose()
    {
        if (Depth != 0) Rlgl.UnloadTexture(Depth);
        Rlgl.UnloadTexture(Color);
        Rlgl.UnloadFramebuffer(Id);
    }

    static unsafe uint NewColor(int width, int height, PixelFormat format)
    {
        uint id = Rlgl.LoadTexture(null, width, height, format, 1);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return id;
    }
}
