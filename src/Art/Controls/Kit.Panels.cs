using Engine;
using Engine.Interface;

namespace Art.Controls;

public static partial class Kit
{
    /// <summary>A teal sign with a title, held by joints.</summary>
    public static Label Sign(Transform parent, string title, float width = 300, float height = 84, Tone? tone = null)
    {
        const float Radius = 24, FontShare = .52f, TextSide = 42;
        var at = Group(parent, "Sign", width, height);
        var top = Filling(at, "Face");
        at.AddComponent<BlockFace>(face =>
        {
            face.Tone = tone ?? Tone.Teal;
            face.Top = top;
            face.Radius = Radius;
            face.HasJoints = true;
        });
        var label = Text(top, title, TextStyles.Heading.At(height * FontShare));
        label.Rect.Fill(TextSide, 0, TextSide, 0);
        return label;
    }

    /// <summary>A wooden frame with a cream sheet, a sign with the title on its upper edge, and a red button to close it.</summary>
    public static Window Window(Transform parent, string title, float width, float height, Tone? tone = null, bool hasClose = true)
    {
        const float SheetSide = 44, SheetTop = 92, SheetBottom = 54, SignMargin = 65, MaxSignWidth = 430, SignY = -2;
        const float CloseSize = 68, CloseX = -18, CloseY = -12;
        var frame = Panel(parent, Surfaces.Window, width, height, "Window").Rect;
        var sheet = Group(frame, "Sheet").Fill(SheetSide, SheetTop, SheetSide, SheetBottom);
        var sign = Sign(frame, title, MathF.Min(width - 2 * SignMargin, MaxSignWidth), tone: tone);
        sign.SignRoot().At(Anchors.Top, 0, SignY);
        Button? close = null;
        if (hasClose)
        {
            close = RoundButton(frame, "close", Tone.Danger, CloseSize, iconScale: .6f);
            close.Rect.At(Anchors.TopRight, CloseX, CloseY);
        }
        return frame.AddComponent<Window>(window =>
        {
            window.Sheet = sheet;
            window.Title = sign;
            window.CloseButton = close;
        });
    }

    /// <summary>Creates a speech bubble.</summary>
    /// <param name="parent">The parent transform.</param>
    /// <param name="text">The text, with markup.</param>
    /// <param name="width">The width in canvas units.</param>
    /// <param name="height">The height in canvas units.</param>
    /// <param name="tail">The tail's position, as a fraction of the width.</param>
    public static Bubble Speech(Transform parent, string text, float width, float height, float tail = .2f) =>
        Bubble(parent, text, width, height, tail, TextStyles.Label, false);

    /// <summary>Creates a tooltip.</summary>
    public static Bubble Tooltip(Transform parent, string text, float width, float height = 56, float tail = .5f) =>
        Bubble(parent, text, width, height, tail, TextStyles.Label.In(Palette.Cream), true);

    /// <summary>Creates a vertical scroll view whose content is a column that grows with its children.</summary>
    public static ScrollView List(Transform parent, float width, float height, float spacing = 12)
    {
        var at = Group(parent, "List", width, height);
        at.AddComponent<RectMask>(mask => mask.Radius = 18);
        at.AddHitArea();
        var content = Group(at, "Content").StretchAlong(Anchors.Top, 0);
        content.AddComponent<VerticalLayoutGroup>(group =>
        {
            group.Spacing = spacing;
            group.FitsHeight = true;
            group.Alignment = new(.5f, 0);
        });
        return at.AddComponent<ScrollView>(view =>
        {
            view.Content = content;
            view.Horizontal = false;
        });
    }

    static Bubble Bubble(Transform parent, string text, float width, float height, float tail, TextStyle style, bool isDark)
    {
        var bubble = Make<Bubble>(parent, "Bubble", width, height, made =>
        {
            made.Tail = tail;
            made.IsDark = isDark;
        });
        var label = Text(bubble.Transform, text, style);
        label.Rect.Fill(14, 4, 14, 4);
        label.Wraps = true;
        return bubble;
    }
}
