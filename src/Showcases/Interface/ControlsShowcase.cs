/*
 * Lays out the controls of the kit on one sheet, a method for each group. Positions are fixed
 * numbers handed to Put, so moving or resizing a control means checking its neighbours by hand.
 * Most controls only stand there to be tried; a few have handlers that keep a number or a second
 * control in step. Panels are made before what lies on them.
 */
using Art.Controls;
using Engine;
using Engine.Interface;
using static Showcases.ShowcasePage;

namespace Showcases;

/// <summary>Every control of the kit, to press, drag and resize.</summary>
public sealed class ControlsShowcase : Showcase
{
    public override void Build()
    {
        var canvas = Canvas.Make("Controls");
        AddBackdrop(canvas);
        var sheet = Kit.DesignFrame(canvas.Transform);
        AddButtons(sheet);
        AddMeters(sheet);
        AddValues(sheet);
        AddBubbles(sheet);
        AddCards(sheet);
        AddWindow(sheet);
        AddPanels(sheet);
    }

    static void AddButtons(RectTransform sheet)
    {
        (string Name, Tone Tone)[] kinds = [("Build", Tone.Go), ("Shop", Tone.Gold), ("Quit", Tone.Danger)];
        for (int row = 0; row < 3; row++)
            for (int state = 0; state < 3; state++)
            {
                var button = Kit.Button(sheet, kinds[row].Name, kinds[row].Tone, 146);
                // Columns are 160 apart and rows 86, so the centres lie at 97, 257 and 417 across
                // and at 59, 145 and 231 down.
                Put(button, 97 + state * 160, 59 + row * 86);
                // The third button in each row is the disabled one; the first two can be pressed.
                button.Interactable = state < 2;
            }
        Put(Kit.Button(sheet, "{video} ×2", Tone.Water, 190), 601, 59);
        Put(Kit.Button(sheet, "{coin} 250", Tone.Cream, 190), 601, 145);
        var counter = Kit.Counter(sheet, "coin", "1,250", true, 186);
        Put(counter, 599, 230);
        int coins = 1250;
        // The count lives in the captured variable, not in the text, so nothing is parsed back.
        // The first click makes 1300, and N0 writes it with a group separator and no decimals.
        counter.MoreButton!.Clicked += () => counter.Amount.Text = (coins += 50).ToString("N0");

        string[] icons = ["home", "settings", "restart", "sound", "mute", "music", "vibration", "play", "video", "back"];
        Tone[] tones = [Tone.Water, Tone.Water, Tone.Gold, Tone.Teal, Tone.Stone, Tone.Teal, Tone.Teal, Tone.Go, Tone.Danger, Tone.Wood];
        // Icon and tone are paired by index, so the two arrays must stay equally long. Ten buttons
        // 68 apart run from 54 to 666.
        for (int i = 0; i < icons.Length; i++) Put(Kit.RoundButton(sheet, icons[i], tones[i], 58), 54 + i * 68, 318);
    }

    static void AddMeters(RectTransform sheet)
    {
        // Made first, so that the switches, the slider and the bars that follow lie on top of it.
        Put(Kit.Panel(sheet, Surfaces.Sheet, 672, 166), 360, 459);
        Put(Kit.Switch(sheet, true), 98, 424);
        Put(Kit.Switch(sheet), 230, 424);
        var slider = Kit.Slider(sheet, .64f, 294);
        Put(slider, 519, 424);
        var bar = Kit.Progress(sheet, .64f, Tone.Go, 300, "64%");
        Put(bar, 196, 498);
        // The slider drives the bar next to it. Both start at .64, so they agree before the first
        // drag; a value of .5 sets the bar to half and its text to 50%.
        slider.Changed += value =>
        {
            bar.NormalizedValue = value;
            bar.Text = $"{value * 100:0}%";
        };
        // With five planks, .6 comes to exactly three of them.
        Put(Kit.Progress(sheet, .6f, Tone.Gold, 294, planks: 5), 519, 498);
    }

    static void AddValues(RectTransform sheet)
    {
        Put(Kit.Counter(sheet, "star", "36", width: 136), 96, 590);
        Put(Kit.Counter(sheet, "key", "2/3", width: 136), 252, 590);
        Put(Kit.Badge(sheet, "3"), 398, 590);
        Put(Kit.Badge(sheet, "!"), 462, 590);
        Put(Kit.Ribbon(sheet, "NEW"), 600, 590);
    }

    static void AddBubbles(RectTransform sheet)
    {
        // The part in braces names a colour before the bar and the words it applies to after it.
        Put(Kit.Speech(sheet, "That plank looks\n{red|a bit thin} to me...", 330, 84, .19f), 195, 682);
        Put(Kit.Icon(sheet, "hero", 84), 92, 778);
        Put(Kit.Tooltip(sheet, "Breaks under heavy load", 292), 546, 674);
        Put(Kit.Icon(sheet, "block-rod", 74), 546, 766);
    }

    static void AddCards(RectTransform sheet)
    {
        Put(Kit.Card(sheet, "block-plank", 3, isChosen: true), 255, 892);
        Put(Kit.Card(sheet, "block-rod", 2), 360, 892);
        // A count of 0 shows the card of a block that has run out, beside one that is chosen and
        // one that is not.
        Put(Kit.Card(sheet, "block-post", 0), 465, 892);
    }

    static void AddWindow(RectTransform sheet)
    {
        var window = Kit.Window(sheet, "Popup", 380, 256);
        Put(window, 220, 1128);
        Kit.Paragraph(window.Sheet, "A wooden frame, a calm sheet, a sign on top.", 300, 90);
        // The window comes back once it has popped out, so the close button can be tried again and
        // again.
        window.CloseButton!.Clicked += () => window.Rect.PopOut().OnComplete(() => window.Rect.PopIn(.4f));
    }

    static void AddPanels(RectTransform sheet)
    {
        Put(Kit.Panel(sheet, Surfaces.Sheet, 256, 256), 568, 1128);
        var well = Kit.Panel(sheet, Surfaces.Well, 216, 76);
        Put(well, 568, 1074);
        Kit.Text(well.Transform, "{coin} {amber|+120}", TextStyles.Label.At(40));
        // Chinese characters go through the same heading style as the Latin texts, so its font
        // setup has to cover them.
        Put(Kit.Text(sheet, "关卡 收藏品", TextStyles.Heading.At(40)), 568, 1176);
    }
}
