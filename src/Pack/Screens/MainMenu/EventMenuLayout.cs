using Art;
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The main menu with the events: their icons on the right, five tiles on a tray, and the middle free for the camp.</summary>
public sealed class EventMenuLayout
{
    const float TrayHeight = 150, TileStep = 138;

    public EventMenuLayout(Transform screen)
    {
        Fittings.Shade(screen, Anchors.Top, 240);
        Currencies = new(screen, CurrencyBarLayout.Coins, CurrencyBarLayout.Gems, CurrencyBarLayout.Hammers, CurrencyBarLayout.Dice);
        Settings = Kit.RoundButton(screen, "settings", Tone.Water, 72);
        Settings.Rect.At(Anchors.TopRight, -54, Fittings.TopRow);
        Progress = new(screen);
        Progress.Root.At(Anchors.Top, 0, -146);

        var column = Kit.Group(screen, "Events", 132, 580).At(Anchors.TopRight, -78, -490);
        column.AddComponent<VerticalLayoutGroup>(group => (group.Spacing, group.Alignment) = (4, new(.5f, 0)));
        Detour = new(column, "event-detour");
        League = new(column, "event-league");
        Board = new(column, "event-board");
        Season = new(column, "event-season");

        var tray = Kit.Panel(screen, Surfaces.Tray, Canvas.Width + 80, TrayHeight + 40, "Tray");
        tray.Rect.At(Anchors.Bottom, 0, TrayHeight / 2 - 20);
        tray.Bleeds = true;
        Button Tile(int place, string icon, string name)
        {
            var tile = Kit.Tile(tray.Rect, icon, name, size: 116);
            tile.Rect.At(Anchors.Center, place * TileStep, 26);
            return tile;
        }
        Heroes = Tile(-2, "hero", "Heroes");
        Weapons = Tile(-1, "sword", "Weapons");
        Cottage = Tile(0, "builder", "Cottage");
        Pets = Tile(1, "pet-beaver", "Pets");
        Roulette = Tile(2, "roulette", "Roulette");

        Play = Kit.MainButton(screen, "PLAY", 372, 142);
        Play.Rect.At(Anchors.Bottom, 0, TrayHeight + 104).AddComponent<Pulse>();
        Play.GetComponent<BlockFace>()!.Lip = 14;
        Play.Caption().Style = TextStyles.Title.At(80).In(Color.White, Palette.Cream);
        Play.Caption().Rect.Fill(18, 0, 18, 34);
        Level = Kit.Text(Play.Face(), "", TextStyles.Count.At(32).In(Palette.Gold));
        Level.Rect.At(Anchors.Bottom, 0, 24);
        Fade = Fittings.Veil(screen);
    }

    public CurrencyBarLayout Currencies { get; }
    public Button Settings { get; }
    public ModeStripLayout Progress { get; }

    public EventIconLayout Detour { get; }
    public EventIconLayout League { get; }
    public EventIconLayout Board { get; }
    public EventIconLayout Season { get; }

    /// <summary>Shared by the icons.</summary>
    public Image Fade { get; }

    public Button Heroes { get; }
    public Button Weapons { get; }
    public Button Cottage { get; }
    public Button Pets { get; }
    public Button Roulette { get; }

    public Button Play { get; }
    public Label Level { get; }
}
