using System.Runtime.InteropServices;
using Engine;
using Engine.Rendering;

namespace ColorSchemeEditor;

public static class ShaderUtils
{
    const int Anisotropy = 8;

    /// <summary>A new texture with the gradient from left to right: clamped, bilinear, without mipmaps. The caller owns it.</summary>
    public static Texture GenerateTextureFromGradient(Gradient gradient, int width = 256, int height = 8)
    {
        var texture = new Texture(width, height, name: "Gradient") { Anisotropy = Anisotropy };
        var pixels = MemoryMarshal.Cast<byte, uint>(texture.Pixels);
        for (int x = 0; x < width; x++)
        {
            uint color = gradient.Evaluate((float)x / width).ToBytes();
            for (int y = 0; y < height; y++) pixels[y * width + x] = color;
        }
        return texture;
    }
}
