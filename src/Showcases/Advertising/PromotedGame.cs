using Art;
using Engine;
using SkiaSharp;

namespace Showcases.Advertising;

/// <summary>A made-up game to promote. Its video and its end card are painted from the portraits of our skins and transports.</summary>
/// <param name="Id">Its store id, and the name of its files.</param>
/// <param name="Name">As the player reads it.</param>
/// <param name="Hero">The portrait that leads.</param>
/// <param name="Chaser">The portrait that follows.</param>
/// <param name="Sky">The colour at the top.</param>
public sealed record PromotedGame(string Id, string Name, string Hero, string Chaser, Color Sky)
{
    const int Width = 360, Height = 540, Frames = 72, FrameMilliseconds = 80, EndCardScale = 2, EndCardQuality = 85;
    const float Ground = 400, HopHeight = 70, FramesPerHop = 12, PortraitSize = 170;

    public static readonly PromotedGame[] All =
    [
        new("frog-dash", "Frog Dash", "transport_04", "skin_07", Palette.Sky),
        new("shark-snack", "Shark Snack", "skin_04", "skin_11", Palette.Rosy),
    ];

    readonly string portraits = Path.Combine(Assets.Folder, "portraits");

    /// <summary>An animated WebP file of nearly six seconds. Any thread may ask.</summary>
    public byte[] Video => field ??= PaintVideo();

    /// <summary>A JPEG file. Any thread may ask.</summary>
    public byte[] EndCard => field ??= PaintEndCard();

    static SKColor ToSkia(Color color) => (SKColor)new SKColorF(color.R, color.G, color.B);

    /// <summary>A row of discs that has moved by whole spacings at the video's end, so that the video loops.</summary>
    static void PaintRow(SKCanvas canvas, int frame, Color color, float y, float radius, int spacingsPerVideo)
    {
        using var paint = new SKPaint { Color = ToSkia(color), IsAntialias = true };
        float spacing = radius * 1.7f;
        for (float x = -(float)frame / Frames * spacingsPerVideo % 1 * spacing; x < Width + radius; x += spacing)
            canvas.DrawCircle(x, y, radius, paint);
    }

    static void PaintHopper(SKCanvas canvas, SKImage portrait, float x, float hops)
    {
        float lift = MathF.Abs(MathF.Sin(hops * MathF.PI));
        using var shadow = new SKPaint { Color = ToSkia(Palette.GrassDark), IsAntialias = true };
        canvas.DrawOval(x, Ground, 52 - 18 * lift, 10, shadow);
        float height = PortraitSize * (.9f + .14f * lift), bottom = Ground + 22 - lift * HopHeight;
        canvas.DrawImage(portrait, SKRect.Create(x - PortraitSize / 2, bottom - height, PortraitSize, height),
            new SKSamplingOptions(SKCubicResampler.Mitchell));
    }

    byte[] PaintVideo()
    {
        using SKImage hero = Load(Hero), chaser = Load(Chaser);
        return AnimatedWebP.Encode(new(Width, Height), Frames, FrameMilliseconds, (canvas, frame) => Paint(canvas, frame, hero, chaser));
    }

    byte[] PaintEndCard()
    {
        using SKImage hero = Load(Hero), chaser = Load(Chaser);
        using var bitmap = new SKBitmap(Width * EndCardScale, Height * EndCardScale, isOpaque: true);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(EndCardScale);
        Paint(canvas, (int)FramesPerHop / 2, hero, chaser);
        PaintPlayMark(canvas);
        using var file = bitmap.Encode(SKEncodedImageFormat.Jpeg, EndCardQuality);
        return file.ToArray();
    }

    static void PaintPlayMark(SKCanvas canvas)
    {
        const float radius = 44, rim = 5;
        canvas.Translate(Width / 2f, Height - radius - 24);
        using var paint = new SKPaint { Color = ToSkia(Palette.Ink), IsAntialias = true };
        canvas.DrawCircle(0, 0, radius + rim, paint);
        paint.Color = ToSkia(Palette.Gold);
        canvas.DrawCircle(0, 0, radius, paint);
        paint.Color = ToSkia(Palette.Ink);
        using var triangle = SKPath.ParseSvgPathData("M-14 -23 L24 0 L-14 23 Z");
        canvas.DrawPath(triangle, paint);
    }

    SKImage Load(string portrait)
    {
        using var encoded = SKImage.FromEncodedData(Path.Combine(portraits, $"{portrait}.webp"));
        return encoded.ToRasterImage(ensurePixelData: true);
    }

    void Paint(SKCanvas canvas, int frame, SKImage hero, SKImage chaser)
    {
        using var sky = SKShader.CreateLinearGradient(default, new(0, Ground), [ToSkia(Sky), ToSkia(Palette.Horizon)],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = sky };
        canvas.DrawPaint(paint);
        PaintRow(canvas, frame, Palette.Cream, 300, 60, 1);
        PaintRow(canvas, frame, Palette.FarGreen, 400, 120, 2);
        PaintRow(canvas, frame, Palette.GrassLight, 490, 150, 4);
        PaintRow(canvas, frame, Palette.Grass, 545, 70, 12);
        PaintHopper(canvas, chaser, Width * .24f, frame / FramesPerHop + .5f);
        PaintHopper(canvas, hero, Width * .7f, frame / FramesPerHop);
    }
}
