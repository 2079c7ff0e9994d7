/*
 * Builds the main menu in its constructor and exposes each control through a read-only property,
 * leaving texts, clicks and event states to the caller. The event icons go into a column that
 * spaces them itself, while the tiles are placed by slot number in the tray. The level label lies
 * on the face of the play button, so that button has to be created first. The dimmer comes last
 * and is exposed once for the icons to share.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The pack's main menu: event icons on the right, five tiles at the bottom, and the middle free for the camp.</summary>
public sealed class EventMenuLayout
{
    /// <summary>
    /// TrayHeight sets both the tray's visible height and, through AddPlayButton, the place of the
    /// play button above it.
    /// </summary>
    const float GradientHeight = 240, ProgressY = -146, TrayHeight = 150, LevelY = 24;

    public EventMenuLayout(Transform screen)
    {
        LayoutParts.EdgeGradient(screen, Anchors.Top, GradientHeight);
        Currencies = new(screen, CurrencyBarLayout.AllIcons);
        Settings = TopBar.AddButton(screen, "settings");
        Progress = new(screen);
        Progress.Root.At(Anchors.Top, 0, ProgressY);

        var column = AddEventColumn(screen);
        // The layout group of the column arranges the icons, so they are given no position here.
        SpinOff = new(column, "event-detour");
        League = new(column, "event-league");
        Board = new(column, "event-board");
        Season = new(column, "event-season");

        var tray = AddTray(screen);
        Heroes = AddTile(tray, slot: -2, "hero", "Heroes");
        Weapons = AddTile(tray, slot: -1, "sword", "Weapons");
        Cottage = AddTile(tray, slot: 0, "builder", "Cottage");
        Pets = AddTile(tray, slot: 1, "pet-beaver", "Pets");
        Roulette = AddTile(tray, slot: 2, "roulette", "Roulette");

        Play = AddPlayButton(screen);
        // Made as a child of the button's face, the label moves with the button. It stays empty
        // until the caller sets the level.
        Level = Kit.Text(Play.Face(), "", TextStyles.Count.In(Palette.Gold));
        Level.Rect.At(Anchors.Bottom, 0, LevelY);
        Dimmer = LayoutParts.TutorialDimmer(screen);
    }

    public CurrencyBarLayout Currencies { get; }
    public Button Settings { get; }
    public ModeStripLayout Progress { get; }

    public EventIconLayout SpinOff { get; }
    public EventIconLayout League { get; }
    public EventIconLayout Board { get; }
    public EventIconLayout Season { get; }

    /// <summary>Shared by the event icons.</summary>
    public Image Dimmer { get; }

    public Button Heroes { get; }
    public Button Weapons { get; }
    public Button Cottage { get; }
    public Button Pets { get; }
    public Button Roulette { get; }

    public Button Play { get; }
    public Label Level { get; }

    static RectTransform AddEventColumn(Transform screen)
    {
        const float Height = 580, X = -78, Y = -490, Gap = 4;
        var column = Kit.Group(screen, "Events", EventIconLayout.Width, Height).At(Anchors.TopRight, X, Y);
        // The group spaces its children by Gap, so an icon can be added without computing its
        // place.
        column.AddComponent<VerticalLayoutGroup>(group =>
        {
            group.Spacing = Gap;
            group.Alignment = new(.5f, 0);
        });
        return column;
    }

    static RectTransform AddTray(Transform screen)
    {
        // It reaches past the screen's sides and bottom, which hides its rounded corners.
        const float Overhang = 40;
        // The height is 150 + 40 = 190 and the centre lies at 55, so the panel runs from 40 below
        // the screen's edge to 150 above it. Twice the overhang in the width covers both sides.
        var tray = Kit.Panel(screen, Surfaces.Tray, Canvas.Width + 2 * Overhang, TrayHeight + Overhang, "Tray");
        tray.Bleeds = true;
        return tray.Rect.At(Anchors.Bottom, 0, (TrayHeight - Overhang) / 2);
    }

    /// <summary>Slots count from the centre of the tray.</summary>
    static Button AddTile(RectTransform tray, int slot, string icon, string caption)
    {
        const float Size = 108, Step = 134, Y = 20;
        var tile = Kit.Tile(tray, icon, caption, size: Size);
        // Slot 0 is the middle and each step is 134, so slot -2 lands at -268. Tiles of 108 keep a
        // gap of 26.
        tile.Rect.At(Anchors.Center, slot * Step, Y);
        return tile;
    }

    static Button AddPlayButton(Transform screen)
    {
        // The centre lies at 150 + 104 = 254, so the button spans 183 to 325 and clears the tray
        // by 33. This follows TrayHeight when that changes.
        const float Width = 372, Height = 142, Y = TrayHeight + 104, Lip = 14, TextSide = 18, TextBottom = 34;
        var play = Kit.MainButton(screen, "PLAY", Width, Height);
        play.Rect.At(Anchors.Bottom, 0, Y).AddComponent<Pulse>();
        play.GetComponent<BlockFace>()!.Lip = Lip;
        play.Caption().Style = TextStyles.Title.In(Color.White, Palette.Cream);
        // The bottom inset of 34 keeps the caption above the level label, which the constructor
        // places on the same face.
        play.Caption().Rect.Fill(TextSide, 0, TextSide, TextBottom);
        return play;
    }
}
