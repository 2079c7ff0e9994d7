using Engine;
using Engine.Interface;

namespace DevMenu.Controls;

/// <summary>The controls of a stepper: a text between two arrow buttons.</summary>
readonly record struct StepperParts(Button Left, Label Text, Button Right);

/// <summary>Turns rectangles into the plain controls of the developer tools.</summary>
static class FormControls
{
    /// <summary>Height of a <see cref="ColorPicker"/>: a row each for hue, saturation and value.</summary>
    public const float PickerHeight = 3 * PickerRowHeight;
    public const float PickerRowHeight = 40, PickerCaptionShare = .25f;

    const float TrackHeight = 8, ColorTrackHeight = 18, KnobSize = 26, CaretWidth = 2, OptionHeight = 42;
    const float PillWidth = 64, PillHeight = 32, MarkInset = 6, ArrowShare = .14f;

    /// <summary>A button without a text.</summary>
    public static Button BlankButton(this RectTransform area, Color? color = null) => area.Tinted<Button>(color ?? Theme.Control);

    public static Button TextButton(this RectTransform area, string text = "")
    {
        RectTransform.Make("Text", area).Fill(Theme.Gap).Text(text);
        return area.BlankButton();
    }

    public static Button IconButton(this RectTransform area, string icon)
    {
        area.Icon(icon);
        return area.BlankButton();
    }

    /// <summary>The label of a <see cref="TextButton"/> or a <see cref="RadioToggle"/>.</summary>
    public static Label TextLabel(this Control control) => control.GetComponentInChildren<Label>(includeInactive: true)!;

    /// <summary>A text between a left and a right arrow, in what the caption leaves of a row.</summary>
    public static StepperParts Stepper(this Transform row)
    {
        var area = RectTransform.Make("Stepper", row).Fill().Anchor(new(Theme.CaptionShare, 0), Vector2.One);
        return new(
            Left: area.Cell("Left", 0, ArrowShare).IconButton("left"),
            Text: area.Cell("Value", ArrowShare, 1 - ArrowShare).Text(),
            Right: area.Cell("Right", 1 - ArrowShare).IconButton("right"));
    }

    /// <summary>One of the two states of an on/off switch, at the right end of a row.</summary>
    public static Image Pill(this Transform row, bool isOn)
    {
        var pill = RectTransform.Make(isOn ? "On" : "Off", row)
            .At(Anchors.Right, -Theme.Padding - PillWidth / 2, 0, PillWidth, PillHeight);
        float knobX = (PillWidth - PillHeight) / 2;
        RectTransform.Make("Knob", pill).At(Anchors.Center, isOn ? knobX : -knobX, 0, KnobSize, KnobSize).Box(Color.White, KnobSize / 2);
        return pill.Box(isOn ? Theme.Accent : Theme.Control, PillHeight / 2);
    }

    public static Slider Slider(this RectTransform area, float min = 0, float max = 1)
    {
        var slider = area.BareSlider(TrackHeight, out var track);
        track.Box(Theme.Control);
        slider.Fill = RectTransform.Make("Fill", track).Fill().Box(Theme.Accent).Rect;
        slider.SetRange(min, max);
        return slider;
    }

    public static InputField InputField(this RectTransform area, InputKind kind)
    {
        var field = area.Tinted<InputField>(Theme.Field);
        area.AddComponent<RectMask>();
        field.Kind = kind;
        field.Highlight = RectTransform.Make("Highlight", area).At(Anchors.Left, 0, 0, 0, KnobSize).Box(Theme.Accent, 0).Rect;
        field.Placeholder = Line("Placeholder").Text("", Align.Left, Theme.Hint);
        field.Label = Line("Text").Text("", Align.Left);
        // Shrunk letters would leave the caret in the wrong place.
        field.Label.Overflows = true;
        field.Caret = RectTransform.Make("Caret", area).At(Anchors.Left, 0, 0, CaretWidth, KnobSize).Box(Color.White, 0).Rect;
        field.Caret.SceneObject.SetActive(false);
        return field;

        RectTransform Line(string name) => RectTransform.Make(name, area).Fill(Theme.Padding, 0, Theme.Gap, 0);
    }

    public static Dropdown Dropdown(this RectTransform area)
    {
        var dropdown = area.Tinted<Dropdown>(Theme.Control);
        dropdown.Caption = RectTransform.Make("Caption", area).Fill(Theme.Padding, 0, Theme.RowHeight, 0).Text("", Align.Left);
        area.Icon("down").Rect.At(Anchors.Right, -Theme.RowHeight / 2, 0);

        var list = Forms.Column("List", area, new(Theme.Gap), fitsHeight: true);
        list.Box(Theme.Field);
        list.SceneObject.SetActive(false);
        var option = RectTransform.Make("Option", list);
        option.AddComponent<LayoutElement>(element => element.MinHeight = OptionHeight);
        option.Caption(to: 1);
        dropdown.Row = option.BlankButton();
        dropdown.List = list;
        return dropdown;
    }

    /// <summary>Replaces the entries and the selection without reporting a change.</summary>
    public static void Refill(this Dropdown dropdown, IEnumerable<string> options, int selected)
    {
        dropdown.SetSilently(-1);
        dropdown.Options = [.. options];
        dropdown.SetSilently(selected);
    }

    /// <summary>A row with a radio button and its text.</summary>
    public static Toggle RadioToggle(string name)
    {
        var row = RectTransform.Make(name);
        row.AddComponent<LayoutElement>(element => element.MinHeight = OptionHeight);
        row.Caption(to: 1).Rect.Fill(2 * Theme.Padding + KnobSize, 0, 0, 0);
        var ring = RectTransform.Make("Ring", row).At(Anchors.Left, Theme.Padding + KnobSize / 2, 0, KnobSize, KnobSize);
        ring.Box(Theme.Control, KnobSize / 2);
        var dot = RectTransform.Make("Dot", ring).Fill(MarkInset).Box(Color.White, KnobSize / 2 - MarkInset);
        var toggle = row.Tinted<Toggle>(Theme.Row);
        row.AddComponent<ToggleMark>(mark =>
        {
            mark.toggle = toggle;
            mark.mark = dot;
        });
        return toggle;
    }

    /// <summary>Sliders for hue, saturation and value. Alpha is left to a slider of the caller's.</summary>
    public static ColorPicker ColorPicker(this RectTransform area, Graphic swatch) => area.AddComponent<ColorPicker>(picker =>
    {
        picker.Swatch = swatch;
        picker.Hue = Channel(ColorChannel.Hue, "Тон");
        picker.Saturation = Channel(ColorChannel.Saturation, "Насыщенность");
        picker.Brightness = Channel(ColorChannel.Value, "Яркость");

        Slider Channel(ColorChannel channel, string caption)
        {
            var row = area.Strip(channel.ToString(), (int)channel * PickerRowHeight, PickerRowHeight);
            row.Caption(caption, PickerCaptionShare).Style = Theme.Hint;
            var slider = row.Cell("Slider", PickerCaptionShare).BareSlider(ColorTrackHeight, out var track);
            track.AddComponent<ColorTrack>(graphic =>
            {
                graphic.picker = picker;
                graphic.channel = channel;
            });
            return slider;
        }
    });

    static Slider BareSlider(this RectTransform area, float trackHeight, out RectTransform track)
    {
        // The knob overhangs the ends of the track by half its size.
        var travel = RectTransform.Make("Travel", area).Fill(KnobSize / 2, 0, KnobSize / 2, 0);
        travel.Box(Color.Clear);
        track = RectTransform.Make("Track", travel).Anchor(Anchors.Left, Anchors.Right);
        track.SizeDelta = new(0, trackHeight);
        var knob = RectTransform.Make("Knob", travel).At(Anchors.Left, 0, 0, KnobSize, KnobSize);
        knob.Box(Color.White, KnobSize / 2);
        return travel.AddComponent<Slider>(slider => slider.Handle = knob);
    }

    static T Tinted<T>(this RectTransform area, Color color) where T : Control, new()
    {
        var face = area.Box(color);
        var control = area.AddComponent<T>();
        area.AddComponent<ControlTint>(tint =>
        {
            tint.control = control;
            tint.face = face;
            tint.normalColor = color;
        });
        return control;
    }
}
