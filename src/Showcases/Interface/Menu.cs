/*
 * Places the entries in pairs, left then right, with the last pair lowest, and hooks each action
 * to its button's click.
 */
using Art.Controls;
using Engine.Interface;

namespace Showcases;

/// <summary>Buttons in two columns at the lower edge, each of which opens something.</summary>
static class Menu
{
    const float Column = 170, Row = 96, Lowest = 76;

    public static void Add(params ReadOnlySpan<(string Name, Tone Tone, Action Open)> entries)
    {
        var canvas = Canvas.Make("Menu");
        // Five entries give 2, so the rows stand at 268, 172 and 76; with none, the loop does not
        // run.
        int lastRow = (entries.Length - 1) / 2;
        for (int i = 0; i < entries.Length; i++)
        {
            var (name, tone, open) = entries[i];
            var button = Kit.Button(canvas.Transform, name, tone, 300);
            button.Rect.At(Anchors.Bottom, i % 2 == 0 ? -Column : Column, Lowest + (lastRow - i / 2) * Row);
            button.Clicked += open;
        }
    }
}
