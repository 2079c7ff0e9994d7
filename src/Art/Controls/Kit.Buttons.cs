/*
 * Builds the clickable buttons, along with badges and ribbons that ignore the pointer. Solid makes
 * the base that the buttons share: a root with BlockFace, Button and ButtonFeedback, and a "Face"
 * child that sinks when pressed. The button methods then shape the BlockFace and put text or an
 * icon on face.Top, so that it moves with the face. A label or icon turns grey with a disabled
 * button only if it is handed to ButtonFeedback, which Solid must have added before.
 */
using Engine;
using Engine.Interface;

namespace Art.Controls;

public static partial class Kit
{
    /// <summary>A wide button; its text may hold icons and shrinks to fit.</summary>
    public static Button Button(Transform parent, string text, Tone? tone = null, float width = 220, float height = 70, float size = 0)
    {
        var (button, face) = Solid(parent, text, tone ?? Tone.Water, width, height);
        // A size of 0 or less picks 44% of the height, at most 54: the default height of 70 gives
        // 30.8, and the cap applies from a height of about 123.
        AddText(button, face, text, size > 0 ? size : MathF.Min(height * .44f, 54));
        return button;
    }

    /// <summary>The green primary button of a screen.</summary>
    public static Button MainButton(Transform parent, string text, float width = 420, float height = 116)
    {
        // The explicit size bypasses the cap of 54 in Button: at the default height the text gets
        // 116 * .48 = 55.7.
        var button = Button(parent, text, Tone.Go, width, height, height * .48f);
        button.GetComponent<BlockFace>()!.Radius = height * .31f;
        return button;
    }

    public static Button RoundButton(Transform parent, string icon, Tone? tone = null, float size = 76, float iconScale = .66f)
    {
        var (button, face) = Solid(parent, icon, tone ?? Tone.Water, size, size);
        // Half the side as radius turns the square into a circle: 38 at the default size of 76.
        face.Radius = size / 2;
        face.Lip = size * .1f;
        button.GetComponent<ButtonFeedback>()!.Icon = Icon(face.Top!, icon, size * iconScale);
        return button;
    }

    /// <summary>The large round button in its ring that starts the crossing.</summary>
    public static Button GoButton(Transform parent, string text = "GO!", Tone? tone = null)
    {
        // The button that is returned is a child of this ring, so position the whole control
        // through its ParentRect(), not its Rect.
        var ring = Panel(parent, static paint =>
        {
            paint.Disc(paint.Area.Center, 90, Palette.Ink);
            paint.Disc(paint.Area.Center, 85, Color.Hex(0xFFFBF0), Color.Hex(0xF3DDB6));
        }, 180, 180, "Go");
        var (button, face) = Solid(ring.Transform, "Button", tone ?? Tone.Go, 148, 148);
        face.Radius = 74;
        face.Lip = 13;
        Text(face.Top!, text, TextStyles.Title.At(FontSizes.DisplayMedium).In(Color.White, Palette.Cream), 130);
        return button;
    }

    /// <summary>A tile with a coloured icon and its name below, for the lobby.</summary>
    public static Button Tile(Transform parent, string icon, string name, Tone? tone = null, float size = 108)
    {
        const float Radius = 26, NameRoom = 14, IconShare = .68f, IconY = 14, NameMargin = 7, NameY = 20, BadgeInset = 8;
        var (button, face) = Solid(parent, name, tone ?? Tone.Cream, size, size + NameRoom);
        face.Radius = Radius;
        var image = Icon(face.Top!, icon, size * IconShare);
        image.Rect.At(Anchors.Center, 0, IconY);
        button.GetComponent<ButtonFeedback>()!.Icon = image;
        Text(face.Top!, name, TextStyles.Label.At(FontSizes.Small), size - 2 * NameMargin).Rect.At(Anchors.Bottom, 0, NameY);
        // The badge hangs on the root rather than on face.Top, so it stays in place while the face
        // sinks.
        Badge(button.Transform).Rect.At(Anchors.TopRight, -BadgeInset, -BadgeInset);
        return button;
    }

    public static Badge Badge(Transform parent, string text = "") =>
        Make<Badge>(parent, "Badge", 38, 38, badge =>
        {
            badge.Text = text;
            badge.IsHitTestable = false;
        });

    public static Ribbon Ribbon(Transform parent, string text, Tone? tone = null) =>
        Make<Ribbon>(parent, "Ribbon", 120, 44, ribbon =>
        {
            ribbon.Text = text;
            ribbon.Tone = tone ?? Tone.Danger;
            ribbon.IsHitTestable = false;
        });

    static (Button, BlockFace) Solid(Transform parent, string name, Tone tone, float width, float height)
    {
        var at = Group(parent, name, width, height);
        var top = Filling(at, "Face");
        var face = at.AddComponent<BlockFace>(made =>
        {
            made.Tone = tone;
            made.Top = top;
        });
        var button = at.AddComponent<Button>();
        at.AddComponent<ButtonFeedback>(feedback =>
        {
            feedback.Control = button;
            feedback.Face = face;
        });
        return (button, face);
    }

    static void AddText(Button button, BlockFace face, string text, float size)
    {
        var label = Text(face.Top!, text, TextStyles.Button.At(size));
        label.Rect.Fill(18, 0, 18, 0);
        // ButtonFeedback restyles this label whenever the control is turned off or on, and
        // Caption() reads it from there.
        button.GetComponent<ButtonFeedback>()!.Label = label;
    }
}
