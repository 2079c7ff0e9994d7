using Raylib_cs;

namespace Engine.Rendering;

/// <summary>Something to draw to on the graphics card: colour, depth, or both.</summary>
sealed class DrawTarget : IDisposable
{
    public DrawTarget(int width, int height, bool hasColor = true, bool hasDepth = true, uint color = 0)
    {
        (Width, Height) = (width, height);
        Id = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(Id);
        if (hasColor)
        {
            OwnsColor = color == 0;
            Color = OwnsColor ? NewColor(width, height) : color;
            Rlgl.FramebufferAttach(Id, Color, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        }
        if (hasDepth)
        {
            Depth = Rlgl.LoadTextureDepth(width, height, false);
            Rlgl.FramebufferAttach(Id, Depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        }
        Rlgl.DisableFramebuffer();
    }

    public int Width { get; }
    public int Height { get; }
    public uint Id { get; }
    public uint Color { get; }
    public uint Depth { get; }

    bool OwnsColor { get; }

    public void Begin()
    {
        Rlgl.EnableFramebuffer(Id);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    public void Dispose()
    {
        if (Depth != 0) Rlgl.UnloadTexture(Depth);
        if (OwnsColor) Rlgl.UnloadTexture(Color);
        Rlgl.UnloadFramebuffer(Id);
    }

    static unsafe uint NewColor(int width, int height)
    {
        uint id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return id;
    }
}
