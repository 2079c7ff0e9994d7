using Engine.Rendering;
using SkiaSharp;

namespace Engine.Interface;

/// <summary>The loader for SVG files as sprites, such as "icons/coin". In the UI these are drawn from the icon atlas.</summary>
sealed class SvgContent : ContentModule
{
    /// <summary>Pixels per SVG unit, for sprites in world space.</summary>
    const int Resolution = 2;

    public override void Register() => Assets.AddLoader(Read, ".svg");

    static Sprite Read(ContentFile file)
    {
        bool isIcon = file.Path.StartsWith("icons/", StringComparison.OrdinalIgnoreCase) && IconAtlas.Has(file.Name);
        return new(new SvgTexture(file, isIcon)) { Name = file.Name, PixelsPerUnit = 100 * Resolution };
    }

    /// <summary>A texture that is rasterized on first access to its pixels, which atlas drawing never needs.</summary>
    internal sealed class SvgTexture(ContentFile file, bool isIcon) : Texture(WidthOf(file), HeightOf(file), null, file.Name)
    {
        byte[]? pixels;

        /// <summary>The icon's name in the atlas; null if the file is not an icon.</summary>
        public string? Icon => isIcon ? file.Name : null;

        public override Span<byte> Pixels => pixels ??= Draw();

        byte[] Draw()
        {
            using var drawn = SvgRasterizer.Draw(file.FullName, Resolution, SKAlphaType.Unpremul);
            using var fitted = SvgRasterizer.Blank(Width, Height, SKAlphaType.Unpremul);
            using (var canvas = new SKCanvas(fitted)) canvas.DrawBitmap(drawn, new SKRect(0, 0, Width, Height), SKSamplingOptions.Default);
            return fitted.GetPixelSpan().ToArray();
        }

        static int WidthOf(ContentFile file) => (int)MathF.Ceiling(IconAtlas.ReadSize(file.FullName).X * Resolution);

        static int HeightOf(ContentFile file) => (int)MathF.Ceiling(IconAtlas.ReadSize(file.FullName).Y * Resolution);
    }
}
