/*
 * Builds the objects of one card under a root without a parent, and exposes the parts that its
 * user has to fill or listen to. The two looks lie on top of each other at full size, each with an
 * ordinary and a premium face. Nothing is chosen between them here: that takes a call of Show on
 * both Backgrounds.
 */
using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A card of a collection: cream or, for a premium item, violet with a star. The selected one has a golden frame.</summary>
public sealed class CollectionItemLayout
{
    /// <summary>
    /// The offsets move the check left and up from the bottom right corner.
    /// </summary>
    const float CheckSize = 60, CheckX = -22, CheckY = 26, IconSize = 124, IconY = 8;

    public static readonly Vector2 Size = new(168, 188);

    public CollectionItemLayout()
    {
        Root = Kit.Group(null, "Item", Size.X, Size.Y);
        Inactive = AddBackgrounds("Inactive", BlockCard.PaintFrame);
        Active = AddBackgrounds("Active", BlockCard.PaintGlow);
        // As a child of the active look, the check appears and disappears with the selection.
        var check = Kit.Icon(Active.main.Transform, "check", CheckSize);
        check.Rect.At(Anchors.BottomRight, CheckX, CheckY);
        check.Color = Tone.Go.Light;
        Icon = EventSprites.Slot(Root, IconSize);
        Icon.Frame().At(Anchors.Center, 0, IconY);
        // Added last, so that the icon and the looks do not lie over the button.
        Select = LayoutParts.InvisibleButton(Root, "Select");
    }

    public RectTransform Root { get; }
    public CollectionsItem.Backgrounds Active { get; }
    public CollectionsItem.Backgrounds Inactive { get; }
    public Image Icon { get; }
    public Button Select { get; }

    static void PaintPremium(Painter paint)
    {
        const float CornerRadius = 17, GlowRadius = 52, StarInset = 20, StarSize = 38;
        // The order matters: the glow and the star are painted over the box.
        paint.Box(paint.Area, CornerRadius, Tone.Night.Face, Tone.Night.Light.Lighter(.12f));
        paint.Disc(paint.Area.Center, GlowRadius, Palette.Gold.Fade(.45f), blur: 22);
        paint.Icon("star", paint.Area.Min + new Vector2(StarInset), StarSize);
    }

    CollectionsItem.Backgrounds AddBackgrounds(string name, Action<Painter> paintFrame)
    {
        // The insets leave a face of 168 - 14 = 154 by 188 - 18 = 170, with the frame visible
        // around it.
        const float Border = 7, BottomBorder = 11;
        var frame = Booth.Painted(Root, name, paintFrame, Size.X, Size.Y);
        return new()
        {
            main = frame.SceneObject,
            common = AddFace("Common", BlockCard.PaintFace),
            premium = AddFace("Premium", PaintPremium),
        };

        // The size of 0 is only a start, as Fill stretches the face to the frame less its borders.
        SceneObject AddFace(string faceName, Action<Painter> paint) =>
            Booth.Painted(frame, faceName, paint, 0, 0).Fill(Border, Border, Border, BottomBorder).SceneObject;
    }
}
