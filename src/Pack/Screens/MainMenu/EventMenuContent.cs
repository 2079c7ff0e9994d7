/*
 * Registers two templates, the main menu and a line of its mode strip, and builds the menu. Build
 * creates the controls and stores them in the fields of MainMenuScreen, with the tiles and event
 * icons in dictionaries keyed by their type. The helpers place the event column, the tray with its
 * tiles, and the play button, whose height follows from that of the tray. The dimmer is made
 * before the event icons because each of them receives it.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit.FlowKit.Tessel.LiveOps;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The template of the pack's main menu: event icons on the right, five tiles at the bottom, and the middle free for the camp. The kit
/// has a screen of the same type, so see <see cref="PackScreens"/>.
/// </summary>
sealed class EventMenuContent : ContentModule
{
    public const string Template = "Pack/Main", ModeLine = "Pack/ModeLine";

    /// <summary>
    /// The visible part of the tray. The play button's position is derived from it too, so a change
    /// here moves both.
    /// </summary>
    const float TrayHeight = 150;

    public override void Register()
    {
        // Build is passed on as the step that fills the new screen, so the template comes out with
        // its fields set.
        Assets.Register(Template, static () => UiItemTemplate.Screen<MainMenuScreen>(UiScreenType.Main, Build).SceneObject);
        Assets.Register(ModeLine, ModeStripTemplate.MakeLine);
    }

    static void Build(MainMenuScreen menu)
    {
        const float GradientHeight = 240;
        LayoutParts.EdgeGradient(menu.Transform, Anchors.Top, GradientHeight);
        menu.uiCurrencyHud = new CurrencyBarLayout(menu.Transform, CurrencyBarLayout.AllIcons).AddHud(CurrencyKeys.All);
        menu.settingsButton = TopBar.AddButton(menu.Transform, "settings");
        menu.uiModeProgress = ModeStripTemplate.Add(menu.Transform);
        var events = AddEventColumn(menu.Transform);
        var tray = AddTray(menu.Transform);
        // The keys link each tile to its function; the slot affects just the position, so tiles
        // can be rearranged without changing what they open.
        menu.buttons = new()
        {
            [ButtonType.CharacterSkins] = AddTile(tray, slot: -2, "hero", "Heroes"),
            [ButtonType.WeaponsSkins] = AddTile(tray, slot: -1, "sword", "Weapons"),
            [ButtonType.Builder] = AddTile(tray, slot: 0, "builder", "Cottage"),
            [ButtonType.Pets] = AddTile(tray, slot: 1, "pet-beaver", "Pets"),
            [ButtonType.Roulette] = AddTile(tray, slot: 2, "roulette", "Roulette"),
        };
        AddPlayButton(menu);
        // One dimmer serves all four icons, so it must exist before the first of them is added.
        var dimmer = LayoutParts.TutorialDimmer(menu.Transform);
        menu.liveOpsSmallIcons = new()
        {
            [LiveOpsType.SpinOff] = EventIconTemplate.Add(events, "event-detour", dimmer),
            [LiveOpsType.League] = EventIconTemplate.Add(events, "event-league", dimmer),
            [LiveOpsType.Monopoly] = EventIconTemplate.Add(events, "event-board", dimmer),
            [LiveOpsType.SeasonEvent] = EventIconTemplate.Add(events, "event-season", dimmer),
        };
    }

    static RectTransform AddEventColumn(Transform screen)
    {
        const float Height = 580, X = -78, Y = -490, Gap = 4;
        // X and Y run inwards from the top right corner, hence both are negative.
        var column = Kit.Group(screen, "Events", EventIconTemplate.Width, Height).At(Anchors.TopRight, X, Y);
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
        // The panel is 150 + 40 = 190 high with its centre at (150 - 40) / 2 = 55, so it spans -40
        // to 150 and shows exactly TrayHeight. The width has the overhang twice, once for each
        // side.
        var tray = Kit.Panel(screen, Surfaces.Tray, Canvas.Width + 2 * Overhang, TrayHeight + Overhang, "Tray");
        tray.Bleeds = true;
        return tray.Rect.At(Anchors.Bottom, 0, (TrayHeight - Overhang) / 2);
    }

    /// <summary>Slots count from the centre of the tray.</summary>
    static Button AddTile(RectTransform tray, int slot, string icon, string caption)
    {
        const float Size = 108, Step = 134, Y = 20;
        var tile = Kit.Tile(tray, icon, caption, size: Size);
        // Slots -2 to 2 land at -268, -134, 0, 134 and 268. A step of 134 leaves 26 between tiles
        // of 108.
        tile.Rect.At(Anchors.Center, slot * Step, Y);
        return tile;
    }

    static void AddPlayButton(MainMenuScreen menu)
    {
        // Y is 150 + 104 = 254. With a height of 142 the button begins at 254 - 71 = 183, which is
        // 33 above the tray.
        const float Width = 372, Height = 142, Y = TrayHeight + 104, Lip = 14, TextSide = 18, TextBottom = 34, LevelY = 24;
        var play = Kit.MainButton(menu.Transform, "PLAY", Width, Height);
        play.Rect.At(Anchors.Bottom, 0, Y).AddComponent<Pulse>();
        // Relies on the main button carrying a BlockFace; without one this line would throw.
        play.GetComponent<BlockFace>()!.Lip = Lip;
        play.Caption().Style = TextStyles.Title.In(Color.White, Palette.Cream);
        // The larger inset at the bottom lifts the caption, which makes room for the level text on
        // the same face.
        play.Caption().Rect.Fill(TextSide, 0, TextSide, TextBottom);
        menu.playButton = play;
        menu.currentLevelText = Kit.Text(play.Face(), "", TextStyles.Count.In(Palette.Gold));
        menu.currentLevelText.Rect.At(Anchors.Bottom, 0, LevelY);
    }
}
