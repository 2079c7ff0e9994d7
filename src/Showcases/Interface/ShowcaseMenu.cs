/*
 * Fills two columns from the top left, keeps the last row at a fixed height above the lower edge,
 * and hooks each action to its button.
 */
using Art.Controls;
using Engine.Interface;

namespace Showcases;

/// <summary>A showcase's menu: two columns of buttons at the lower edge.</summary>
static class ShowcaseMenu
{
    const float ColumnX = 170, RowHeight = 96, LowestY = 76, ButtonWidth = 300;

    public static void Add(params ReadOnlySpan<(string Name, Tone Tone, Action Open)> entries)
    {
        var canvas = Canvas.Make("Menu");
        // Rounds up to whole rows: seven entries give 3, so the first row stands at 364 and the
        // seventh button sits alone on the left at 76.
        int lastRow = (entries.Length - 1) / 2;
        for (int i = 0; i < entries.Length; i++)
        {
            var (name, tone, open) = entries[i];
            var button = Kit.Button(canvas.Transform, name, tone, ButtonWidth);
            button.Rect.At(Anchors.Bottom, i % 2 == 0 ? -ColumnX : ColumnX, LowestY + (lastRow - i / 2) * RowHeight);
            button.Clicked += open;
        }
    }
}
