using Art.Controls;
using Engine.Interface;

namespace Gameplay;

/// <summary>The tray at the bottom of the display, with the blocks to build with.</summary>
static class HudPalette
{
    const float CardWidth = 120, Gap = 10, VisibleCards = 3;

    public static void Add(GameplayRoomUI ui, RectTransform canvas)
    {
        var tray = Kit.Ground(canvas, Surfaces.Tray, 700, 230, "Palette").Rect.At(Anchors.Bottom, 0, 79);
        tray.AddComponent<CanvasGroup>();
        // Ends before the next card, with room for the golden frame of the outer ones.
        var view = Kit.Group(tray, "View", VisibleCards * (CardWidth + Gap) + 5, 176).At(Anchors.TopLeft, 248, -98);
        view.AddComponent<RectMask>();
        var content = Kit.Group(view, "Content", 0, 142);
        content.AddComponent<HorizontalLayoutGroup>(row =>
        {
            row.Spacing = Gap;
            row.Padding = new(10, 0, 10, 0);
            row.FitsWidth = true;
            row.Alignment = Anchors.Center;
        });

        var place = Kit.Group(view, "Item", CardWidth, 142);
        var card = Kit.Card(place, "", 1);
        var item = place.AddComponent<ScrollItem>(one =>
        {
            one.countText = card.Amount;
            one.IconImage = card.Icon;
            one.glowObject = card.Glow;
            one.width = CardWidth;
            one.showAnimationCurve = new(new(0, 0, 0, 5), new(.22f, 1));
            one.hideAnimationCurve = new(new(0, 1), new(.16f, 0, -9, 0));
        });
        item.SceneObject.SetActive(false);

        Button left = Arrow("left", 25), right = Arrow("right", 471);
        ui.blocksScroll = tray.AddComponent<BlocksScroll>(scroll =>
        {
            scroll.Content = content;
            scroll.Viewport = view;
            scroll.Vertical = false;
            scroll.scrollItemPrefab = item;
            scroll.LeftArrow = left;
            scroll.RightArrow = right;
        });

        Button Arrow(string icon, float x)
        {
            var arrow = Kit.RoundButton(tray, icon, Tone.Cream, 44, .74f);
            arrow.Rect.At(Anchors.TopLeft, x, -102);
            return arrow;
        }
    }
}
