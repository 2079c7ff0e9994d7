using Engine;
using Engine.Interface;

namespace Art.Controls;

public static partial class Kit
{
    /// <summary>A teal sign with a title, held by joints.</summary>
    public static Label Sign(Transform parent, string title, float width = 300, float height = 84, Tone? tone = null)
    {
        var at = Group(parent, "Sign", width, height);
        var top = Filling(at, "Face");
        at.AddComponent<BlockFace>(face =>
        {
            face.Tone = tone ?? Tone.Teal;
            face.Top = top;
            face.Radius = 24;
            face.HasJoints = true;
        });
        var label = Text(top, title, TextStyles.Heading.At(height * .52f));
        label.Rect.Fill(42, 0, 42, 0);
        return label;
    }

    /// <summary>A wooden frame with a cream sheet, a sign with the title on its upper edge, and a red button to close it.</summary>
    public static Window Window(Transform parent, string title, float width, float height, Tone? tone = null, bool hasClose = true)
    {
        var frame = Panel(parent, Surfaces.Window, width, height, "Window").Rect;
        var sheet = Group(frame, "Sheet").Fill(44, 92, 44, 54);
        var sign = Sign(frame, title, MathF.Min(width - 130, 430), tone: tone);
        ((RectTransform)sign.Transform.Parent!.Parent!).At(Anchors.Top, 0, -2);
        Button? close = null;
        if (hasClose)
        {
            close = RoundButton(frame, "close", Tone.Danger, 68, .6f);
            close.Rect.At(Anchors.TopRight, -18, -12);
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
        Bubble(parent, text, width, height, tail, TextStyles.Body.In(Palette.Cream), true);

    /// <summary>Creates a vertical scroll view whose content is a column that grows with its children.</summary>
    public static ScrollView List(Transform parent, float width, float height, float spacing = 12)
    {
        var at = Group(parent, "List", width, height);
        at.AddComponent<RectMask>(mask => mask.Radius = 18);
        at.AddComponent<Image>(image => image.Color = Color.Clear);
        var content = Group(at, "Content").Anchor(new(0, 1), new(1, 1), Anchors.Top);
        content.SizeDelta = default;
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
