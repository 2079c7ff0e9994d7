using Engine.Rendering;
using SkiaSharp;

namespace Engine.Interface;

/// <summary>Lets code load an SVG file as a sprite: "icons/coin". In the interface it is as sharp as any icon.</summary>
sealed class IconSprites : ContentModule
{
    /// <summary>Pixels of a unit in the file, for where it stands in the world.</summary>
    const int Sharpness = 2;

    public override void Register() => Assets.AddLoader(Read, ".svg");

    static Sprite Read(ContentFile file)
    {
        bool isIcon = file.Path.StartsWith("icons/", StringComparison.OrdinalIgnoreCase) && IconAtlas.Has(file.Name);
        return new(new Picture(file, isIcon)) { Name = file.Name, PixelsPerUnit = 100 * Sharpness };
    }

    /// <summary>Is drawn when its pixels are first asked for, which no interface does.</summary>
    internal sealed class Picture(ContentFile file, bool isIcon) : Texture(WidthOf(file), HeightOf(file), null, file.Name)
    {
        byte[]? pixels;

        /// <summary>Its name in the atlas, if it has one.</summary>
        public string? Icon => isIcon ? file.Name : null;

        public override Span<byte> Pixels => pixels ??= Draw();

        byte[] Draw()
        {
            using var drawn = SvgPicture.Draw(file.FullName, Sharpness, SKAlphaType.Unpremul);
            using var fitted = SvgPicture.Blank(Width, Height, SKAlphaType.Unpremul);
            using (var canvas = new SKCanvas(fitted)) canvas.DrawBitmap(drawn, new SKRect(0, 0, Width, Height), SKSamplingOptions.Default);
            return fitted.GetPixelSpan().ToArray();
        }

        static int WidthOf(ContentFile file) => (int)MathF.Ceiling(IconAtlas.ReadSize(file.FullName).X * Sharpness);

        static int HeightOf(ContentFile file) => (int)MathF.Ceiling(IconAtlas.ReadSize(file.FullName).Y * Sharpness);
    }
}
