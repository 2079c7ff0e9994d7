/*
 * Makes the card object that the collections screen uses as its prefab. Make builds a root without
 * a parent and fills the fields of its CollectionsItem: two full looks, an icon and a button over
 * everything. Which look and face are visible is decided later, when the card is initialized with
 * a reward.
 */
using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The template of a collection's card: cream or, for a premium item, violet with a star. The selected one has a golden frame.
/// </summary>
static class CollectionsItemTemplate
{
    /// <summary>
    /// The grid of the screen takes its cell size from here, and a wider card would no longer fit
    /// three to a row.
    /// </summary>
    public static readonly Vector2 Size = new(168, 188);

    public static SceneObject Make()
    {
        const float CheckSize = 60, CheckX = -22, CheckY = 26, IconSize = 124, IconY = 8;
        var root = Kit.Group(null, "Item", Size.X, Size.Y);
        return root.AddComponent<CollectionsItem>(card =>
        {
            card.inactiveBackgrounds = AddBackgrounds(root, "Inactive", BlockCard.PaintFrame);
            card.activeBackgrounds = AddBackgrounds(root, "Active", BlockCard.PaintGlow);
            // The check belongs to the active look, so SetState needs no extra step to hide it.
            var check = Kit.Icon(card.activeBackgrounds.main.Transform, "check", CheckSize);
            check.Rect.At(Anchors.BottomRight, CheckX, CheckY);
            check.Color = Tone.Go.Light;
            var icon = EventSprites.Slot(root, IconSize);
            icon.Frame().At(Anchors.Center, 0, IconY);
            card.icons = [icon];
            // The card subscribes to this button in OnCreated, so it must be set by then.
            card.selectButton = LayoutParts.InvisibleButton(root, "Select");
            UiItemTemplate.AddSound(card.selectButton, "Tab");
        }).SceneObject;
    }

    static CollectionsItem.Backgrounds AddBackgrounds(RectTransform root, string name, Action<Painter> paintFrame)
    {
        const float Border = 7, BottomBorder = 11;
        var frame = Booth.Painted(root, name, paintFrame, Size.X, Size.Y);
        // Both faces fill the same area, and Show turns on exactly one of them.
        return new()
        {
            main = frame.SceneObject,
            common = AddFace("Common", BlockCard.PaintFace),
            premium = AddFace("Premium", PaintPremium),
        };

        SceneObject AddFace(string faceName, Action<Painter> paint) =>
            Booth.Painted(frame, faceName, paint, 0, 0).Fill(Border, Border, Border, BottomBorder).SceneObject;
    }

    static void PaintPremium(Painter paint)
    {
        const float CornerRadius = 17, GlowRadius = 52, StarInset = 20, StarSize = 38;
        // The box has to be painted first, or it would cover the glow and the star.
        paint.Box(paint.Area, CornerRadius, Tone.Night.Face, Tone.Night.Light.Lighter(.12f));
        paint.Disc(paint.Area.Center, GlowRadius, Palette.Gold.Fade(.45f), blur: 22);
        paint.Icon("star", paint.Area.Min + new Vector2(StarInset), StarSize);
    }
}
