using Engine.Rendering;
using SkiaSharp;

namespace Engine.Interface;

/// <summary>Lets an icon be loaded where a sprite is wanted, such as for the picture of a prize that may as well be a photograph.</summary>
sealed class IconSprites : ContentModule
{
    /// <summary>For sharp edges in a window of twice the canvas's width; larger ones hardly tell the difference.</summary>
    const float Scale = 2;

    public override void Register() => Assets.AddLoader(Draw, ".svg");

    static Sprite Draw(ContentFile file)
    {
        using var icon = IconSheet.Rasterise(file.FullName, Scale);
        byte[] pixels = new byte[icon.Width * icon.Height * 4];
        unsafe
        {
            fixed (byte* first = pixels)
                icon.PeekPixels().ReadPixels(icon.Info.WithAlphaType(SKAlphaType.Unpremul), (nint)first, icon.Width * 4);
        }
        return new(new Texture(icon.Width, icon.Height, pixels, file.Name)) { PixelsPerUnit = 100 * Scale };
    }
}
