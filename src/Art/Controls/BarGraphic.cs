using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>A progress bar that fills from the left, optionally in segments.</summary>
public sealed class BarGraphic : Graphic
{
    [Authored] Tone tone = Tone.Go;
    [Authored] float fraction;
    [Authored] int planks;
    [Authored] string text = "";

    public Tone Tone { get => tone; set => Set(ref tone, value); }

    /// <summary>The fill, from 0 (empty) to 1 (full).</summary>
    public float NormalizedValue { get => fraction; set => Set(ref fraction, Math.Clamp(value, 0, 1)); }

    /// <summary>The number of segments to mark.</summary>
    public int Planks { get => planks; set => Set(ref planks, value); }

    public string Text { get => text; set => Set(ref text, value); }

    public static void Draw(Painter paint, Rect area, float fraction, Tone tone)
    {
        Surfaces.Groove(paint, area);
        if (fraction <= 0) return;
        DrawFill(paint, area with { Width = MathF.Max(area.Height, area.Width * fraction) }, tone);
    }

    /// <summary>Draws only the fill, for bars whose fill is a separate element.</summary>
    public static void DrawFill(Painter paint, Rect fill, Tone tone)
    {
        paint.Box(fill, fill.Height / 2, tone.Lip);
        paint.Box(fill.Cut(bottom: fill.Height * .14f), fill.Height / 2, tone.Light, tone.Face);
        paint.Box(new(fill.X + 9, fill.Y + fill.Height * .17f, fill.Width - 18, fill.Height * .2f), 9, Color.White.Fade(.55f));
    }

    protected override void Paint(Painter painter)
    {
        var area = painter.Area;
        Draw(painter, area, fraction, tone);
        for (int i = 1; i < planks; i++)
            painter.Box(Areas.Around(area.X + area.Width * i / planks, area.Center.Y, 3, area.Height), 0, Palette.Ink.Fade(.55f));
        if (text != "") painter.Write(text, area.Center, TextStyles.Count.At(area.Height * .86f), maxWidth: area.Width - 20);
    }
}
