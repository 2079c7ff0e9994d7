/*
 * Builds the tile that the gallery clones: a closed picture, four looks for opened and selected
 * states, the item's icon, a ribbon, confetti, sounds and check marks. The looks are put into
 * groups by rarity and state, which GalleryItem gets through itemState. Parts are created from
 * back to front, so moving a call changes what covers what.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.UiKit;
using static Modules.UiKit.GalleryItem;

namespace Metagame;

/// <summary>The template of a gallery's tile. It stretches with its cell.</summary>
static class GalleryTileTemplate
{
    public static void Build(RectTransform root)
    {
        const float RibbonX = 44, RibbonY = -20, RibbonScale = .85f, IconSide = 9, IconTop = 7, IconBottom = 11;
        // The size is that of a three-column cell; a grid with other cells resizes the tile, and
        // its parts follow because they fill the root.
        root.SizeDelta = GalleryTemplate.TileSize;
        // Takes the pointer for the whole tile, as the closed picture is excluded from hit tests.
        root.AddHitArea();
        // The only look left active, so a fresh tile appears closed.
        var closed = Kit.Filling(root, "Closed", margin: -2).AddComponent<Image>(image =>
        {
            image.Sprite = Assets.Load<Sprite>("icons/tile-closed");
            image.IsHitTestable = false;
        });
        var opened = AddLook("Opened", static paint => PaintCell(paint, Color.Hex(0xBFE6F2), Palette.Cream));
        var premiumOpened = AddLook("Premium", static paint => PaintCell(paint, Color.Hex(0xCDB4F0), Palette.Cream));
        var selected = AddLook("Selected", static paint => PaintChosen(paint, Tone.Gold));
        var premiumSelected = AddLook("Premium Selected", static paint => PaintChosen(paint, Tone.Night));
        root.AddComponent<GalleryItem>(tile =>
        {
            tile.icon = Booth.RewardImage(root, 0);
            // The size of 0 above gives way to these insets. In a cell of 190 the icon gets 190 -
            // 18 = 172 both ways, so it stays square.
            tile.icon.Rect.Fill(IconSide, IconTop, IconSide, IconBottom);
            var ribbon = Kit.Ribbon(root, "NEW");
            ribbon.Rect.At(Anchors.TopLeft, RibbonX, RibbonY).LocalScale = new(RibbonScale);
            tile.newItemIndicator = ribbon.SceneObject;
            tile.confettiFX = RewardEffects.Confetti(root, count: 30);
            Booth.Deactivate(tile.icon, ribbon);
            tile.unlockSoundPlayer = AddSound("Confetti");
            tile.selectedSoundPlayer = AddSound("ToggleOn");
            // A state may own several parts: Selected has a background and a mark. The marks are
            // made here, after the icon, because they must lie over it. The premium group lists no
            // closed part.
            tile.itemState.groups =
            [
                Group(GroupTypes.Default, (ElementTypes.Closed, closed.SceneObject), (ElementTypes.Opened, opened),
                    (ElementTypes.Selected, selected), (ElementTypes.Selected, AddLook("Mark", PaintMark))),
                Group(GroupTypes.Premium, (ElementTypes.Opened, premiumOpened), (ElementTypes.Selected, premiumSelected),
                    (ElementTypes.Selected, AddLook("Premium Mark", PaintMark))),
            ];
        });

        // The size of 0 doesn't matter, since Fill stretches the part over the tile.
        SceneObject AddLook(string name, Action<Painter> look)
        {
            var part = Booth.Painted(root, name, look, 0, 0).Fill();
            Booth.Deactivate(part);
            return part.SceneObject;
        }

        UiSoundPlayer AddSound(string key) => root.AddComponent<UiSoundPlayer>(player =>
        {
            player.customSoundKey = key;
            // No event of the interface starts the sound; the tile holds the player to start it
            // itself.
            player.trigger = UiSoundTriggerType.None;
        });
    }

    /// <summary>
    /// Turns the pairs into the elements of one group, in the given order; a type may occur twice.
    /// </summary>
    static VisualElementGroup Group(GroupTypes type, params (ElementTypes Type, SceneObject Part)[] elements) => new()
    {
        groupTypes = type,
        groupVisualElements =
            [.. elements.Select(static element => new VisualElement { elementType = element.Type, visualElement = element.Part })],
    };

    static void PaintCell(Painter paint, Color top, Color bottom)
    {
        var area = paint.Area;
        paint.Box(area.Widen(3), 28, Palette.Ink);
        paint.Box(area, 25, Color.Hex(0xD9B98C));
        // Stops 7 short of the bottom, so that the darker box beneath shows as a lip.
        paint.Box(area.Cut(bottom: 7), 25, top, bottom);
        // The width follows the cell, about 106 in one of 190, while the height stays 12.
        paint.Box(Areas.Around(area.Center.X, area.Max.Y - 20, area.Width * .56f, 12), 6, Palette.Ink.Fade(.2f), blur: 6);
    }

    static void PaintChosen(Painter paint, Tone tone)
    {
        var area = paint.Area;
        paint.Box(area.Widen(5), 30, Palette.Gold, blur: 7);
        paint.Box(area.Widen(3), 28, Palette.Cream);
        // The cream box reaches 3 outside and this one starts 3 inside, which leaves a frame 6
        // wide.
        paint.Box(area.Widen(-3), 23, tone.Light, tone.Face);
        paint.Icon("rays", area.Center, area.Width - 6, Color.White);
    }

    /// <summary>On top of the item's icon, which may fill its tile.</summary>
    static void PaintMark(Painter paint)
    {
        var area = paint.Area;
        // In a square of 40 the radius of 20 makes a disc, 7 from the right edge and 8 from the
        // bottom.
        var mark = Areas.Around(area.Max.X - 27, area.Max.Y - 28, 40, 40);
        Bevel.Draw(paint, mark, 20, Tone.Go, lip: 4);
        // Raised by 2, half the lip's height, to centre the check on the face above the lip.
        paint.Icon("check", mark.Center - new Vector2(0, 2), 30);
    }
}
