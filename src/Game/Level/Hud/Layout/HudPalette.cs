/*
 * Lays out the tray of block cards and connects it to BlocksScroll, which does the scrolling and
 * dragging. The tray holds a masked view, the view holds the content strip, and the arrows lie on
 * the tray, outside the mask. MakeItem and PaintSlot supply the hidden templates that
 * BlocksScroll.Init clones into the strip for each kind of block.
 */
using Art.Controls;
using Engine.Interface;

namespace Gameplay;

/// <summary>Builder of the block palette's tray at the bottom of the HUD.</summary>
static class HudPalette
{
    const float TrayWidth = 700, TrayHeight = 214, TrayBelowWindow = 36;
    const float CardWidth = BlockCard.Width, CardHeight = BlockCard.Height, Gap = 11, VisibleCards = 5;

    /// <summary>The view ends in the middle of a gap, so that nothing of the next card shows.</summary>
    const float ViewWidth = VisibleCards * (CardWidth + Gap), ViewHeight = 176, ViewLeft = 16, CardsY = -92;

    const float ArrowSize = 46, ArrowY = 12;

    public static void Add(GameplayRoomUI ui, RectTransform canvas)
    {
        // The centre is at 107 - 36 = 71, so the tray runs from 36 below the window's edge to 178
        // above it.
        var tray = Kit.Panel(canvas, Surfaces.Tray, TrayWidth, TrayHeight, "Palette").Rect
            .At(Anchors.Bottom, 0, TrayHeight / 2 - TrayBelowWindow);
        // BlocksScroll.SetVisible fetches this group from its own object and fails without it.
        tray.AddComponent<CanvasGroup>();
        var view = Kit.Group(tray, "View", ViewWidth, ViewHeight).At(Anchors.TopLeft, ViewLeft + ViewWidth / 2, CardsY);
        view.AddComponent<RectMask>();
        var content = Kit.Group(view, "Content", 0, CardHeight);
        content.AddComponent<HorizontalLayoutGroup>(row =>
        {
            row.Spacing = Gap;
            row.Padding = new(Gap / 2, 0, Gap / 2, 0);
            row.FitsWidth = true;
            row.Alignment = Anchors.Center;
        });

        Button left = Arrow("left", ViewLeft + ArrowSize / 2), right = Arrow("right", ViewLeft + ViewWidth - ArrowSize / 2);
        // The arrows must be set by the time BlocksScroll.OnCreated runs, because it subscribes to
        // their clicks.
        ui.blocksScroll = tray.AddComponent<BlocksScroll>(scroll =>
        {
            scroll.Content = content;
            scroll.Viewport = view;
            scroll.Vertical = false;
            // Both templates are children of the view, not of the content, so the layout does not
            // count them.
            scroll.scrollItemPrefab = MakeItem(view);
            scroll.slotPrefab = Kit.Panel(view, PaintSlot, CardWidth, CardHeight, "Slot").Rect;
            scroll.slotPrefab.SceneObject.SetActive(false);
            scroll.LeftArrow = left;
            scroll.RightArrow = right;
        });

        Button Arrow(string icon, float x)
        {
            var arrow = Kit.RoundButton(tray, icon, Tone.Cream, ArrowSize, .74f);
            arrow.Rect.At(Anchors.TopLeft, x, ArrowY);
            return arrow;
        }
    }

    static ScrollItem MakeItem(RectTransform parent)
    {
        var root = Kit.Group(parent, "Item", CardWidth, CardHeight);
        var card = Kit.Card(root, "", 1);
        // The hover lifts the card, not the root, so the item itself keeps its place in the slot.
        root.AddComponent<HoverLift>(lift => lift.Lifted = card.Rect);
        root.SceneObject.SetActive(false);
        return root.AddComponent<ScrollItem>(item =>
        {
            item.countText = card.Amount;
            item.IconImage = card.Icon;
            item.glowObject = card.Glow;
            item.showAnimationCurve = new(new(0, 0, 0, 5), new(.22f, 1));
            item.hideAnimationCurve = new(new(0, 1), new(.16f, 0, -9, 0));
        });
    }

    /// <summary>The recess that a card leaves in the tray.</summary>
    static void PaintSlot(Painter paint)
    {
        const float inset = 4, radius = 18;
        paint.Box(paint.Area.Widen(-inset), radius, Tone.Wood.Lip.Fade(.5f), Tone.Wood.Lip.Fade(.28f));
    }
}
