/*
 * Registers the collections screen together with the card that it repeats, and builds the screen's
 * objects. Build loads the card under the key that Register stored it with, so both registrations
 * have to come before the first screen is built. It makes the window, medal and list, assigns them
 * to the screen's fields, and leaves the offer to AddOffer. The container gets no cards here; the
 * screen receives the card as a prefab instead.
 */
using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The template of the collections screen: a window with the cards of one collection, and below them the video button that earns one
/// more.
/// </summary>
sealed class CollectionsContent : ContentModule
{
    /// <summary>
    /// Register and Build must use the same key, or the load does not find the card.
    /// </summary>
    const string Card = "Pack/CollectionsItem";

    public override void Register()
    {
        UiItemTemplate.RegisterScreen<CollectionsScreen>(UiScreenType.Collections, Build);
        Assets.Register(Card, CollectionsItemTemplate.Make);
    }

    static void Build(CollectionsScreen screen)
    {
        const float Width = 664, Height = 880, Y = -30;
        Kit.Dim(screen.Transform);
        var stage = Kit.DesignFrame(screen.Transform);
        var window = Kit.Window(stage, "", Width, Height);
        window.Rect.At(Anchors.Center, 0, Y);
        screen.title = window.Title;
        screen.closeButton = window.CloseButton!;
        UiItemTemplate.MarkAsClose(screen.closeButton);
        screen.icon = AddMedal(stage);
        screen.container = AddGrid(window.Rect);
        screen.itemPrefab = Assets.Load<CollectionsItem>(Card)!;
        AddOffer(screen, window.Rect);
        UiItemTemplate.AddSound(screen, "WindowOpen", UiSoundTriggerType.OnEnable);
    }

    static void AddOffer(CollectionsScreen screen, RectTransform window)
    {
        // The button and the cooldown share a height and a position, so that either can stand in
        // the same spot.
        const float VideoWidth = 440, CooldownWidth = 340, Height = 104, Y = 104;
        screen.rvButton = Widgets.VideoButton<SingleRewardedVideoButton>(window, "ONE MORE", Tone.Go, VideoWidth, Height);
        ((RectTransform)screen.rvButton.Transform).At(Anchors.Bottom, 0, Y);
        screen.cooldownText = LayoutParts.CooldownLabel(window, CooldownWidth, Height);
        // The label's parent is the object that the screen gets to show or hide, so the text and
        // what surrounds it stay together.
        screen.cooldownButton = screen.cooldownText.ParentRect().At(Anchors.Bottom, 0, Y).SceneObject;
        screen.cooldownButton.SetActive(false);
    }

    /// <summary>The collection's icon on a disc, half hidden behind the window's title.</summary>
    static Image AddMedal(RectTransform stage)
    {
        const float Size = 150, Y = 512, Outline = 5, Rim = 12, IconSize = 92, IconY = 4;
        var medal = Booth.Painted(stage, "Medal", Paint, Size, Size);
        // Being first among the siblings puts the medal behind the window, though it is added
        // later.
        medal.At(Anchors.Center, 0, Y).SiblingIndex = 0;
        var icon = EventSprites.Slot(medal, IconSize);
        icon.Frame().At(Anchors.Center, 0, IconY);
        return icon;

        static void Paint(Painter paint)
        {
            // Each smaller disc covers the middle of the last, which leaves an outline 5 wide and
            // a golden rim 12 wide.
            paint.Disc(paint.Area.Center, Size / 2 + Outline, Palette.Ink);
            paint.Disc(paint.Area.Center, Size / 2, Tone.Gold.Light, Tone.Gold.Face);
            paint.Disc(paint.Area.Center, Size / 2 - Rim, Tone.Cream.Face, Tone.Cream.Light);
        }
    }

    static RectTransform AddGrid(RectTransform window)
    {
        const float Width = 600, Height = 660, Top = 58, Gap = 24, VerticalPadding = 20;
        var list = Kit.List(window, Width, Height);
        // The offset is that of the list's centre: -58 - 330 = -388. The list thus ends 718 below
        // the window's top, 162 above its bottom, and just clears the video button, whose top is
        // at 104 + 52 = 156.
        list.Rect.At(Anchors.Top, 0, -Top - Height / 2);
        var items = Kit.Group(list.Content!, "Items", Width, 0);
        // The grid grows with its rows. Three rows need 3 * 188 + 2 * 24 + 2 * 20 = 652 and fit
        // the list's 660, so a tenth card makes it scroll.
        items.AddComponent<GridLayoutGroup>(grid =>
        {
            grid.CellSize = CollectionsItemTemplate.Size;
            grid.Spacing = new(Gap);
            grid.Columns = 3;
            grid.Padding = new(Gap, VerticalPadding, Gap, VerticalPadding);
            grid.FitsHeight = true;
        });
        return items;
    }
}
