/*
 * Builds the controls that show or edit a value, from counters and sliders to text fields,
 * dropdowns and the key bar. The composite ones create their child graphics first and add the
 * controlling component to the root last, because its setup callback stores references to those
 * children. Simple ones are a single component made by Make, to which the switch and slider add a
 * face that points back at them. Starting values are set in the setup callbacks, with SetSilently
 * for the toggle, slider and dropdown. Decorative parts are taken out of hit testing, so that they
 * don't catch the pointer.
 */
using Engine;
using Engine.Interface;

namespace Art.Controls;

public static partial class Kit
{
    /// <summary>Creates a currency counter: icon, amount and an optional plus button.</summary>
    public static Counter Counter(Transform parent, string icon, string amount, bool hasMore = false, float width = 150)
    {
        const float Height = 58, BackLeft = 14, BackInset = 7, IconX = 20, IconY = 1, TextLeft = 50, TextRight = 16;
        const float MoreSize = 42, MoreX = -16;
        var at = Group(parent, icon, width, Height);
        var back = Panel(at, Surfaces.CounterBack);
        back.IsHitTestable = false;
        // The plate is 58 - 2 * 7 = 44 high and starts 14 from the left, so the icon, which has
        // the full height of 58, stands out above and below it.
        back.Rect.Fill(BackLeft, BackInset, 0, BackInset);
        var image = Icon(at, icon, Height);
        image.Rect.At(Anchors.Left, IconX, IconY);
        var label = Text(at, amount, TextStyles.Count);
        // The right margin makes room for the plus button if there is one: at the default width of
        // 150 the amount gets 58 units with it and 84 without.
        label.Rect.Fill(TextLeft, 0, hasMore ? MoreSize : TextRight, 0);
        Button? more = null;
        if (hasMore)
        {
            more = RoundButton(at, "plus", Tone.Go, MoreSize, iconScale: .74f);
            more.Rect.At(Anchors.Right, MoreX, 0);
        }
        return at.AddComponent<Counter>(counter =>
        {
            counter.Amount = label;
            counter.Icon = image;
            counter.MoreButton = more;
        });
    }

    public static Toggle Switch(Transform parent, bool isOn = false)
    {
        var toggle = Make<Toggle>(parent, "Switch", 104, 50, made => made.SetSilently(isOn));
        toggle.AddComponent<SwitchFace>(face => face.Toggle = toggle);
        return toggle;
    }

    public static Slider Slider(Transform parent, float value = 0, float width = 200, float min = 0, float max = 1)
    {
        var slider = Make<Slider>(parent, "Slider", width, 56, made =>
        {
            // The range goes in before the value, so that the slider already has its min and max
            // when the value arrives.
            made.SetRange(min, max);
            made.SetSilently(value);
        });
        slider.AddComponent<SliderFace>(face => face.Slider = slider);
        return slider;
    }

    /// <summary>
    /// The fraction is passed on as it is, without clamping here. Without a tone the bar is green
    /// like the main button, as both use Tone.Go.
    /// </summary>
    public static BarGraphic Progress(Transform parent, float fraction, Tone? tone = null, float width = 300, string text = "",
        int planks = 0) =>
        Make<BarGraphic>(parent, "Progress", width, 32, bar =>
        {
            bar.NormalizedValue = fraction;
            bar.Tone = tone ?? Tone.Go;
            bar.Text = text;
            bar.Planks = planks;
            bar.IsHitTestable = false;
        });

    public static LevelLink Link(Transform parent, float length, bool isBuilt) =>
        Make<LevelLink>(parent, "Link", length, 22, link =>
        {
            link.IsBuilt = isBuilt;
            link.IsHitTestable = false;
        });

    public static BlockCard Card(Transform parent, string icon, int left, bool isChosen = false)
    {
        const float Border = 3, Lip = 4, IconSize = 86, IconY = 19, AmountWidth = 80, AmountY = -40;
        var at = Panel(parent, BlockCard.PaintFrame, BlockCard.Width, BlockCard.Height, "Card").Rect;
        var glow = Panel(at, BlockCard.PaintGlow, name: "Glow");
        glow.Rect.Fill();
        glow.IsHitTestable = false;
        // The glow is created for unchosen cards too, but inactive, so that the card can show it
        // later through its Glow reference.
        glow.SceneObject.SetActive(isChosen);
        var face = Panel(at, BlockCard.PaintFace, name: "Face");
        // The frame shows through as a border of 3 on the top and sides and of 3 + 4 = 7 at the
        // bottom, which forms the lip.
        face.Rect.Fill(Border, Border, Border, Border + Lip);
        var picture = Picture(at, "Icon", IconSize, IconSize);
        picture.Icon = icon;
        picture.Rect.At(Anchors.Center, 0, IconY);
        // The label starts empty; the count goes to the card as Left below.
        var amount = Text(at, "", TextStyles.Count, AmountWidth);
        amount.Rect.At(Anchors.Center, 0, AmountY);
        return at.AddComponent<BlockCard>(card =>
        {
            card.Icon = picture;
            card.Amount = amount;
            card.Glow = glow.SceneObject;
            card.Left = left;
        });
    }

    public static InputField Field(Transform parent, string placeholder = "", float width = 260, InputKind kind = InputKind.Text)
    {
        var at = Panel(parent, Surfaces.Field, width, 50, "Field").Rect;
        // The calls from here to the caret set the order of the children: highlight, text, hint,
        // caret. Mark and Line both use the panel above as parent, so it must exist first.
        var highlight = Mark("Highlight", Color.Hex(0xFFD166));
        var text = Line(TextStyles.Label.At(FontSizes.Small));
        var hint = Line(TextStyles.Label.At(FontSizes.Small).In(Color.Hex(0xB79A78)));
        hint.Text = placeholder;
        var caret = Mark("Caret", TextStyles.Brown);
        return at.AddComponent<InputField>(field =>
        {
            field.Label = text;
            field.Placeholder = hint;
            field.Caret = caret;
            field.Highlight = highlight;
            field.Kind = kind;
        });

        // Makes a bar of 3 by 30 at x = 14, which matches the left inset in Line, so that the
        // caret of an empty field stands where its text begins.
        RectTransform Mark(string name, Color color) => Group(at, name, 3, 30).At(Anchors.Left, 14, 0).AddComponent<Image>(image =>
        {
            image.Color = color;
            image.IsHitTestable = false;
        }).Rect;

        // Text and hint share one inset and alignment, so that typed text appears exactly where
        // the placeholder was.
        Label Line(TextStyle style)
        {
            var label = Text(at, "", style);
            label.Align = Align.Left;
            label.Rect.Fill(14, 0, 14, 0);
            return label;
        }
    }

    public static Dropdown Choice(Transform parent, IReadOnlyList<string> options, int value = 0, float width = 260)
    {
        var at = Panel(parent, Surfaces.Field, width, 50, "Choice").Rect;
        var caption = Text(at, "", TextStyles.Label.At(FontSizes.Small));
        caption.Align = Align.Left;
        // The right margin of 50 keeps long captions clear of the arrow.
        caption.Rect.Fill(14, 0, 50, 0);
        var arrow = Icon(at, "right", 34);
        // A turn of -90 degrees is clockwise, so the icon that points right points down.
        arrow.Rect.At(Anchors.Right, -25, 0).LocalAngles = new(0, 0, -90);

        // The list has no height of its own; FitsHeight lets the layout group derive it from the
        // rows and the padding.
        var list = Panel(at, Surfaces.Sheet, width, 0, "List");
        list.AddComponent<VerticalLayoutGroup>(group =>
        {
            group.Padding = new(8, 8, 8, 14);
            group.SizesWidth = true;
            group.SpreadsWidth = true;
            group.FitsHeight = true;
        });
        // This is the only row made here, with blank text; the dropdown receives it as Row, along
        // with the options.
        var row = Make<Button>(list.Transform, "Row", width, 50);
        row.AddComponent<Image>(image =>
        {
            image.Color = Palette.Gold.Fade(.25f);
            image.Radius = 12;
        });
        Text(row.Transform, "", TextStyles.Label.At(FontSizes.Small)).Rect.Fill(12, 0, 12, 0);
        list.SceneObject.SetActive(false);
        return at.AddComponent<Dropdown>(choice =>
        {
            // The options are set before the value, which is an index into them, and the caption
            // before both, since its label is still empty.
            choice.Caption = caption;
            choice.List = list.Rect;
            choice.Row = row;
            choice.Options = options;
            choice.SetSilently(value);
        });
    }

    /// <summary>A bar of three empty key slots, as many as a player can own. The keys that fill them start inactive.</summary>
    public static RectTransform KeyBar(Transform parent, out List<RectTransform> keys)
    {
        const int Slots = 3;
        const float KeySize = 46, Padding = 12, Height = 60;
        // Three slots of 46 and a padding of 12 on both sides give a width of 162.
        var bar = Panel(parent, Surfaces.CounterBack, Slots * KeySize + 2 * Padding, Height, "Keys");
        bar.IsHitTestable = false;
        keys = [];
        for (int i = 0; i < Slots; i++)
        {
            // Centres the row of slots on the bar: the offsets are -46, 0 and 46. Dividing by 2f
            // keeps the halves that an even number of slots would need.
            float x = (i - (Slots - 1) / 2f) * KeySize;
            var silhouette = Icon(bar.Transform, "key", KeySize);
            silhouette.Color = Palette.Ink.Fade(.45f);
            silhouette.Rect.At(Anchors.Center, x, 0);
            // The key lies exactly on its silhouette, which stays active, so a caller fills or
            // empties a slot by toggling the key alone. The list runs from left to right.
            var key = Icon(bar.Transform, "key", KeySize).Rect.At(Anchors.Center, x, 0);
            key.SceneObject.SetActive(false);
            keys.Add(key);
        }
        return bar.Rect;
    }
}
