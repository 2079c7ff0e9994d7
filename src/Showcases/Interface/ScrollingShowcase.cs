/*
 * Shows the controls a player scrolls, types and chooses with, inside one window. Build makes the
 * window, fills a list with one row per icon through AddRow, and sets the input field, the
 * dropdown and a button below it. The button opens a system popup.
 */
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Showcases;

/// <summary>A scroll view, an input field, a dropdown and a system popup.</summary>
public sealed class ScrollingShowcase : Showcase
{
    public override void Build()
    {
        var canvas = Canvas.Make("Scrolling");
        ShowcasePage.AddBackdrop(canvas);
        var window = Kit.Window(Kit.DesignFrame(canvas.Transform), "Parts", 600, 1000, hasClose: false);
        var list = Kit.List(window.Sheet, 500, 620);
        list.Rect.At(Anchors.Top, 0, -330);
        string[] icons = ["block-plank", "block-rod", "block-balloon", "chest", "coin", "key", "piggy", "star", "lighthouse", "goblin"];
        for (int i = 0; i < icons.Length; i++) AddRow(list, icons[i], i);

        Kit.Field(window.Sheet, "Your name", 240).Rect.At(Anchors.BottomLeft, 126, 130);
        Kit.Choice(window.Sheet, ["Planks", "Beams", "Balloons"], width: 240).Rect.At(Anchors.BottomRight, -126, 130);
        var ask = Kit.Button(window.Sheet, "Ask the player", Tone.Go, 320, 76);
        ask.Rect.At(Anchors.Bottom, 0, 44);
        // No use is made of the player's answer, so the choice has no effect here.
        ask.Clicked += () => SystemPopup.Show("Rebuild the bridge?",
            "All planks go back to the tray. What you have won so far is yours to keep.",
            ["ACCEPT", "Cancel", null], isCancelable: true, hasBoldAccept: true);
    }

    /// <summary>
    /// The icon's name is also the row's caption, and the index decides the tone and the price.
    /// </summary>
    static void AddRow(ScrollView list, string icon, int index)
    {
        var row = Kit.Panel(list.Content!, Surfaces.Well, 490, 96, icon);
        Kit.Icon(row.Transform, icon, 72).Rect.At(Anchors.Left, 60, 0);
        var name = Kit.Text(row.Transform, icon, TextStyles.Label, 200);
        name.Align = Align.Left;
        name.Rect.At(Anchors.Left, 220, 0);
        // Rows 0, 3, 6 and 9 are gold, the others water.
        var tone = index % 3 == 0 ? Tone.Gold : Tone.Water;
        // Doubled braces keep {coin} as markup inside the interpolated string: the first row reads
        // "{coin} 50", the tenth "{coin} 500".
        Kit.Button(row.Transform, $"{{coin}} {(index + 1) * 50}", tone, 140, 64).Rect.At(Anchors.Right, -84, 0);
    }
}
