/*
 * Sets out samples of text on one sheet, to be judged by eye. The local function Line places
 * single lines at a height counted from the top; the panels below test wrapping and shrinking in
 * boxes of fixed size. Kit.Text gets a width alone, while Kit.Paragraph gets a width and a height.
 */
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Showcases;

/// <summary>Both fonts, all alphabets that the game writes in, markup, wrapping and shrinking.</summary>
public sealed class TextShowcase : Showcase
{
    public override void Build()
    {
        var canvas = Canvas.Make("Text");
        ShowcasePage.AddBackdrop(canvas);
        var sheet = Kit.DesignFrame(canvas.Transform);

        // The with expression changes a copy, so the shared title style keeps its own arch.
        Line("LEVEL COMPLETE", TextStyles.Title.At(80) with { Arch = .32f }, 96);
        Line("Use {gold|two planks} for {coin} 50", TextStyles.Heading, 190);
        // Markup may be nested: the last words get a colour outside and a size inside.
        Line("{1.6|Large}, {go|green}, {#FF8A70|{1.3|both}} {star}{star}{star-empty}", TextStyles.Button, 256);
        Line("ABCDEFGHIJKLMNOPQRSTUVWXYZ", TextStyles.Heading, 330);
        Line("abcdefghijklmnopqrstuvwxyz", TextStyles.Heading, 384);
        Line("0123456789 .,:;!?-+=/'\"()×%&#", TextStyles.Heading, 438);
        Line("关卡12   收藏品", TextStyles.Title, 520);
        Line("ЗАПУСТИТЬ Мост готов!", TextStyles.Heading, 600);
        Line("Съешь ещё этих мягких французских булок", TextStyles.Button, 656);
        Line("Γέφυρα · Brücke · pont · ponte · köprü", TextStyles.Button, 708);

        var paper = Kit.Panel(sheet, Surfaces.Sheet, 640, 236);
        paper.Rect.At(Anchors.TopLeft, 360, -860);
        // A plain string, not an interpolated one, so {0} reaches the text as it is written.
        Kit.Paragraph(paper.Transform, "Body text is Inter SemiBold. It stands on calm panels only, wraps between words, and gets smaller "
            + "before it would leave its rectangle: drag the window to a {red|narrower} shape and look. "
            + "Braces that mean nothing stay: {0}.", 590, 200);
        var narrow = Kit.Panel(sheet, Surfaces.Well, 300, 120);
        narrow.Rect.At(Anchors.TopLeft, 190, -1080);
        // Too long for its 270 units on purpose, to show what a single line does.
        Kit.Text(narrow.Transform, "A single line that is too long", TextStyles.Label, 270);
        var small = Kit.Panel(sheet, Surfaces.Well, 300, 120);
        small.Rect.At(Anchors.TopLeft, 530, -1080);
        // Long Russian words in a small box try wrapping and shrinking together.
        Kit.Paragraph(small.Transform, "А это длинный русский текст, который должен поместиться весь целиком.", 270, 100);
        Line("→ ← ≤ ≥ √ ° ² — … 24%", TextStyles.Button, 1200);

        // Takes y as a distance down from the top and negates it, because the anchor counts
        // upwards.
        void Line(string words, TextStyle style, float y) => Kit.Text(sheet, words, style, 680).Rect.At(Anchors.TopLeft, 360, -y);
    }
}
