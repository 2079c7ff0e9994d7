/*
 * Lays out headings, sheets, labelled controls, button rows and a log on one framed canvas. The
 * constructor makes the canvas, its backdrop and the Stage, and the other methods add elements to
 * that Stage and place them by their centres through Put. The methods that add a switch or slider
 * return the control, so that the caller can attach its own handler.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Showcases;

/// <summary>The plain page on which showcases of services stand. Positions are in canvas units from its upper left corner.</summary>
sealed class ShowcasePage
{
    const float Middle = 360, TitleY = 70, SheetWidth = 640, InnerWidth = 560;
    const float LabelX = 280, LabelWidth = 360, ControlRight = 620, ButtonGap = 14, ButtonHeight = 64, ButtonTextSize = 26;
    const float SliderWidth = 260, LogPadding = 28, LogTextSize = 24, LogLineHeight = 32;

    public ShowcasePage(string title)
    {
        var canvas = Canvas.Make(title);
        AddBackdrop(canvas);
        Stage = Kit.DesignFrame(canvas.Transform);
        Put(Kit.Text(Stage, title, TextStyles.Title, SheetWidth), Middle, TitleY);
    }

    public RectTransform Stage { get; }

    /// <summary>Fills a canvas with the gradient from sky to meadow that all plain showcases share.</summary>
    public static void AddBackdrop(Canvas canvas) =>
        Kit.Backdrop(canvas.Transform, static paint => paint.Box(paint.Area.Widen(2), 0, Palette.Sky, Palette.FarGreen));

    /// <summary>Centres an element on a position.</summary>
    public static void Put(Component element, float x, float y) => ((RectTransform)element.Transform).At(Anchors.TopLeft, x, -y);

    /// <summary>
    /// Put centres, so half the height is added to the top edge: a sheet from 605 with height 320
    /// is centred on 765.
    /// </summary>
    public void AddSheet(float top, float height) => Put(Kit.Panel(Stage, Surfaces.Sheet, SheetWidth, height), Middle, top + height / 2);

    public Label AddHeading(string text, float y)
    {
        var heading = Kit.Text(Stage, text, TextStyles.Heading, SheetWidth);
        Put(heading, Middle, y);
        return heading;
    }

    public Toggle AddSwitch(string name, float y, bool isOn) => AddLabelled(name, y, Kit.Switch(Stage, isOn));

    public Slider AddSlider(string name, float y, float value) => AddLabelled(name, y, Kit.Slider(Stage, value, SliderWidth));

    /// <summary>A row of buttons of equal width.</summary>
    public void AddButtons(float y, params (string Text, Action OnClick)[] buttons)
    {
        // One gap is added to the width because n buttons have only n - 1 gaps between them. Four
        // buttons give a pitch of 143.5 and a width of 129.5, and 4 * 129.5 + 3 * 14 is again 560.
        float pitch = (InnerWidth + ButtonGap) / buttons.Length;
        for (int i = 0; i < buttons.Length; i++)
        {
            var button = Kit.Button(Stage, buttons[i].Text, Tone.Water, pitch - ButtonGap, ButtonHeight, ButtonTextSize);
            // Offsets are symmetric about the middle: four buttons stand at -1.5, -.5, .5 and 1.5
            // pitches. Dividing by 2f keeps the halves.
            Put(button, Middle + (i - (buttons.Length - 1) / 2f) * pitch, y);
            button.Clicked += buttons[i].OnClick;
        }
    }

    /// <summary>A sheet with the newest lines of a log.</summary>
    /// <returns>Appends a line; it does nothing once the page is gone.</returns>
    public Action<string> AddLog(float top, int lineCount)
    {
        float textHeight = lineCount * LogLineHeight;
        AddSheet(top, textHeight + 2 * LogPadding);
        var rows = new Label[lineCount];
        for (int i = 0; i < lineCount; i++)
        {
            rows[i] = Kit.Paragraph(Stage, "", InnerWidth, LogLineHeight, LogTextSize);
            rows[i].Align = Align.Left;
            Put(rows[i], Middle, top + LogPadding + (i + .5f) * LogLineHeight);
        }
        var lines = new List<string>();
        return line =>
        {
            // The caller may hold this delegate longer than the page lives, and the rows go with
            // the page.
            if (Stage == null) return;
            lines.Add(line);
            // Dropping the oldest line keeps the list no longer than the rows, so the loop below
            // stays within the array. The newest line is the lowest.
            if (lines.Count > lineCount) lines.RemoveAt(0);
            for (int i = 0; i < lines.Count; i++) rows[i].Text = lines[i];
        };
    }

    T AddLabelled<T>(string name, float y, T control) where T : Component
    {
        var label = Kit.Text(Stage, name, TextStyles.Label, LabelWidth);
        label.Align = Align.Left;
        // The label spans 100 to 460 and a slider 360 to 620, so without this the label could take
        // touches meant for the slider's left part.
        label.IsHitTestable = false;
        Put(label, LabelX, y);
        // Aligns right edges whatever the control's width: a slider 260 wide is centred on 490 and
        // ends at 620.
        Put(control, ControlRight - ((RectTransform)control.Transform).Width / 2, y);
        return control;
    }
}
