using System.Numerics;
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Showcases;

/// <summary>The display over a level while the player builds, without the level.</summary>
public sealed class Hud : Showcase
{
    public override void Build()
    {
        var back = Canvas.Make("Sky", -1);
        Kit.Backdrop(back.Transform, static paint => paint.Box(paint.Area.Widen(2), 0, Palette.Sky, Palette.Horizon));
        // The button that waits for a touch breathes.
        var go = Add().GetComponentsInChildren<Button>()[^1];
        go.Transform.Parent!.SceneObject.AddComponent<Breathing>();
    }

    public static Canvas Add()
    {
        var canvas = Canvas.Make("Hud");
        AddTop(canvas.Rect);
        AddHint(canvas.Rect);
        AddTray(canvas.Rect);
        return canvas;
    }

    static void AddTop(RectTransform canvas)
    {
        var shade = Kit.Backdrop(canvas, Surfaces.TopShade);
        shade.Rect.Anchor(new(0, 1), new(1, 1), Anchors.Top).SizeDelta = new(0, 230);
        shade.CatchesTouches = false;
        Kit.RoundButton(canvas, "home", Tone.Water, 68).Rect.At(Anchors.TopLeft, 52, -54);
        Kit.RoundButton(canvas, "restart", Tone.Gold, 68).Rect.At(Anchors.TopRight, -130, -54);
        Kit.RoundButton(canvas, "settings", Tone.Water, 68).Rect.At(Anchors.TopRight, -52, -54);

        // A small board hangs below the sign: the level's bridges, and the stars won so far.
        var board = Kit.Ground(canvas, static paint =>
        {
            var area = paint.Area;
            foreach (float x in (ReadOnlySpan<float>)[66, 242])
            {
                paint.Box(Areas.Around(x, -9, 11, 44), 5, Palette.Ink);
                paint.Box(Areas.Around(x, -9, 5, 44), 2, Color.Hex(0xF3DDB6));
            }
            paint.Box(area.Move(0, 5), 20, Palette.Ink.Fade(.4f), blur: 8);
            paint.Box(area.Widen(4), 22, Palette.Ink);
            paint.Box(area, 18, Color.Hex(0xFFFBF0), Color.Hex(0xF3DDB6));
        }, 308, 54, "Board").Rect.At(Anchors.Top, -40, -128);
        (string Mark, Tone Tone)[] steps = [("{check}", Tone.Go), ("2", Tone.Gold), ("3", Tone.Stone)];
        for (int i = 0; i < 2; i++) Kit.Link(board, 52, i == 0).Rect.At(Anchors.Left, 56 + i * 52, 0);
        for (int i = 0; i < 3; i++)
        {
            var (step, face) = Step(board, steps[i].Tone);
            step.At(Anchors.Left, 30 + i * 52, 0);
            Kit.Text(face, steps[i].Mark, Lettering.Count.At(24), 36);
        }
        for (int i = 0; i < 3; i++) Kit.Icon(board, i < 2 ? "star" : "star-empty", 46).Rect.At(Anchors.Left, 198 + i * 41, 1);
        ((RectTransform)Kit.Sign(canvas, "LEVEL 12", 300, 72).Transform.Parent!.Parent!).At(Anchors.Top, -40, -52);
    }

    static (RectTransform Whole, RectTransform Face) Step(RectTransform parent, Tone tone)
    {
        var whole = Kit.Group(parent, "Step", 36, 36);
        var face = Kit.Filling(whole, "Face");
        whole.AddComponent<BlockFace>(block => (block.Tone, block.Top, block.Radius, block.Lip) = (tone, face, 18, 4));
        return (whole, face);
    }

    static void AddHint(RectTransform canvas) =>
        Kit.Text(canvas, "Drag a {gold|plank} across the gap", Lettering.Heading.At(37), 660).Rect.At(Anchors.Top, 0, -232);

    static void AddTray(RectTransform canvas)
    {
        var tray = Kit.Ground(canvas, Surfaces.Tray, 700, 230, "Tray").Rect.At(Anchors.Bottom, 0, 79);
        Kit.RoundButton(tray, "left", Tone.Cream, 44, .74f).Rect.At(Anchors.TopLeft, 25, -102);
        Kit.Card(tray, "block-deck", 4, true).Rect.At(Anchors.TopLeft, 120, -98);
        Kit.Card(tray, "block-beam", 2).Rect.At(Anchors.TopLeft, 248, -98);
        Kit.Card(tray, "block-balloon", 1).Rect.At(Anchors.TopLeft, 376, -98);
        Kit.RoundButton(tray, "right", Tone.Cream, 44, .74f).Rect.At(Anchors.TopLeft, 471, -102);
        var go = Kit.GoButton(tray);
        ((RectTransform)go.Transform.Parent!).At(Anchors.TopLeft, 606, -72);
    }
}
