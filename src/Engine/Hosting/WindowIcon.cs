using Raylib_cs;
using SkiaSharp;
using Svg.Skia;

namespace Engine.Hosting;

static unsafe class WindowIcon
{
    const int Size = 128;

    public static void Show(string file)
    {
        try
        {
            using var svg = new SKSvg();
            var picture = svg.Load(file) ?? throw new InvalidDataException("there is no drawing in it");
            using var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
            using (var canvas = new SKCanvas(bitmap))
            {
                var area = picture.CullRect;
                canvas.Clear(SKColors.Transparent);
                canvas.Scale(Size / MathF.Max(area.Width, area.Height));
                canvas.DrawPicture(picture);
            }
            Raylib.SetWindowIcon(new Image
            {
                Data = (void*)bitmap.GetPixels(), Width = Size, Height = Size, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
            });
        }
        catch (Exception error) when (error is IOException or InvalidDataException or System.Xml.XmlException or ArgumentException)
        {
            Log.Warning($"The window has no icon: {file}: {error.Message}");
        }
    }
}
