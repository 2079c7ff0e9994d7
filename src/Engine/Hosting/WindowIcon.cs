using Raylib_cs;
using SkiaSharp;

namespace Engine.Hosting;

static unsafe class WindowIcon
{
    const int Size = 128;

    public static void Show(string file)
    {
        using var bitmap = Interface.SvgRasterizer.DrawFitted(file, Size, SKAlphaType.Unpremul);
        Raylib.SetWindowIcon(new Image
        {
            Data = (void*)bitmap.GetPixels(), Width = bitmap.Width, Height = bitmap.Height, Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        });
    }
}
