using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>The card of a building block in the level's palette, with the remaining count.</summary>
public sealed class BlockCard : Component
{
    public const float Width = 92, Height = 134;

    static readonly TextStyle inStock = TextStyles.Count, usedUp = inStock.In(Color.Hex(0xD8CCC0));

    public RectTransform Rect => (RectTransform)Transform;

    [Authored] public Image Icon { get; set; } = null!;

    [Authored] public Label Amount { get; set; } = null!;

    /// <summary>The golden frame of the card that is in use.</summary>
    [Authored] public SceneObject Glow { get; set; } = null!;

    public int Left
    {
        set
        {
            Amount.Text = $"×{value}";
            Amount.Style = value > 0 ? inStock : usedUp;
            Icon.Alpha = value > 0 ? 1 : .4f;
        }
    }

    public static void PaintFrame(Painter painter) => Frame(painter, Color.Hex(0xC99B73), Color.Hex(0xB98A5F));

    public static void PaintGlow(Painter painter)
    {
        painter.Box(painter.Area.Widen(7), 26, Palette.Gold.Fade(.9f), blur: 7);
        Frame(painter, Palette.Gold, Palette.GoldDark);
    }

    public static void PaintFace(Painter painter) => painter.Box(painter.Area, 14, Color.White, Color.Hex(0xF8E2BC));

    static void Frame(Painter painter, Color top, Color bottom)
    {
        painter.Box(painter.Area.Widen(4), 22, Palette.Ink);
        painter.Box(painter.Area, 18, top, bottom);
    }
}
