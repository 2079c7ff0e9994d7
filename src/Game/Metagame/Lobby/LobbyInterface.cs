/*
 * Builds the lobby's interface on a canvas and wires it to one MetagameRoomUI, which receives the
 * buttons, labels and widgets as they are made. Build places the top bar, piggy bank, side tiles,
 * level strip and play button, plus developer tools in some builds. The helpers either return a
 * finished control or fill in the component's fields themselves. A last pass over the canvas gives
 * the buttons their sounds, so it has to follow the creation of them all. The level strip's
 * confetti must be registered before Build runs.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit;
using Modules.UiKit.Builder;

namespace Metagame;

/// <summary>The template of the lobby's UI. The centre stays free for the hero.</summary>
static class LobbyInterface
{
    /// <summary>
    /// Heights of the centres above the bottom edge. The play button, 142 high, ends at 171 and the
    /// strip, 128 high, begins at 198, which leaves 27 units between them; changing either height
    /// or position eats into that.
    /// </summary>
    const float ChainY = 262, PlayY = 100;
    /// <summary>
    /// Distances from a top corner, so the Y values are negative. TileX is negated for tiles on the
    /// right to mirror those on the left.
    /// </summary>
    const float TileX = 76, GalleryY = -420, BuilderY = -190, RouletteY = -330, UpgradeY = -180;

    /// <summary>A button of at least this height has the main button's sound.</summary>
    const float MainButtonHeight = 120;

    public static void Build(Canvas canvas)
    {
        var screen = canvas.Rect;
        canvas.FillsWindow = true;
        // The developer panel hides the interface through it.
        canvas.AddComponent<CanvasGroup>();
        TopBar.AddShade(screen);
        screen.AddComponent<MetagameRoomUI>(ui =>
        {
            AddBar(ui, screen);
            ui.piggyBankWidget = AddPiggyBank(screen);
            ui.buttonGallery = AddTile(screen, "gallery", "Gallery", Anchors.TopLeft, TileX, GalleryY);
            // The tip is the tile's own badge, so it can be toggled separately but stays invisible
            // while the tile is hidden.
            ui.newItemInGalleryTip = BadgeOf(ui.buttonGallery).SceneObject;
            ui.buttonBuilder = AddBuilderTile(screen);
            ui.buttonRoulette = AddTile(screen, "roulette", "Roulette", Anchors.TopRight, -TileX, RouletteY);
            ui.rouletteFreeSpinTip = BadgeOf(ui.buttonRoulette).SceneObject;
            // Hidden unless a lobby enables upgrades.
            ui.upgradeMeta = Kit.Tile(screen, "hammer", "Upgrade");
            ui.upgradeMeta.Rect.At(Anchors.TopRight, -TileX, UpgradeY);
            ui.upgradeMeta.SceneObject.SetActive(false);
            ui.animationCurve = new(new CurveKey(0, 0, 0, 7), new(.27f, 1.2f), new(.45f, 1.1f));
            // The same effect the level strip uses, loaded by its registered name.
            ui.confettiFXPrefab = Assets.Load<SceneObject>(LevelChainTemplate.Confetti);
            ui.levelChainView = LevelChainTemplate.Build(screen, ChainY);
            AddPlay(ui, screen);
            // In other builds the four tool buttons stay unassigned here, so code that uses them
            // has to allow for that.
            if (Env.IsUABuild) AddTools(ui, screen);
        });
        // Inactive buttons are included because the side tiles are still hidden at this point.
        // Height picks the sound: the play button at 142 gets the main one, a tool button at 44
        // the default. A button added after this loop gets neither from here.
        foreach (var button in canvas.GetComponentsInChildren<Button>(includeInactive: true))
            UiItemTemplate.AddSound(button, button.Rect.Height >= MainButtonHeight ? "MainButton" : UiSoundSettings.DefaultButton);
    }

    /// <summary>Adds the coin counter in the top left corner.</summary>
    public static Counter AddPurse(Transform screen)
    {
        // Centred at 106 with a width of 176, the counter starts 18 units from the screen's edge.
        const float Width = 176, X = 106;
        var purse = Kit.Counter(screen, "coin", "0", width: Width);
        purse.Rect.At(Anchors.TopLeft, X, TopBar.Y);
        return purse;
    }

    static void AddBar(MetagameRoomUI ui, RectTransform screen)
    {
        var purse = AddPurse(screen);
        ui.coinsText = purse.Amount;
        // The updater and the room's UI share one label, so a text set by either replaces the
        // other's.
        purse.AddComponent<CoinsTextUpdater>(updater => updater.coinsText = purse.Amount);
        ui.buttonSettings = TopBar.AddButton(screen, "settings");
    }

    static MetagamePiggyBankWidget AddPiggyBank(RectTransform screen)
    {
        const float Width = 160, Height = 190, X = 96, Y = -212, RaysSize = 250, RaysY = 14, PigSize = 140, PigY = 18;
        const float TroughWidth = 136, TroughHeight = 28, TroughY = 22, BadgeX = -18, BadgeY = -24;
        var place = Kit.Group(screen, "Piggy Bank", Width, Height).At(Anchors.TopLeft, X, Y);
        var shine = Kit.Rays(place, RaysSize);
        shine.Rect.At(Anchors.Center, 0, RaysY);
        var lifted = Kit.Filling(place, "Pig");
        // Hovering lifts only this inner group. The hit area belongs to the outer one and stays
        // put, and the pig's hop runs on a child of the lifted group, so the two movements add up
        // instead of overwriting each other.
        place.AddComponent<HoverLift>(lift => lift.Lifted = lifted);
        var pig = Kit.Icon(lifted, "piggy", PigSize);
        pig.Rect.At(Anchors.Center, 0, PigY);
        // Plays while the piggy bank is full.
        var hop = pig.AddComponent<UIBouncer>(bouncer =>
        {
            bouncer.isInfinity = true;
            bouncer.UIAnimationSet.MoveYAmplitude = 12;
            // The hop takes .32 seconds and the rest of the 1.5 second cycle is a pause. The scale
            // curves have the same length and keep time with it: the pig is narrow and tall at the
            // peak (.95 by 1.06) and wide and flat after landing (1.08 by .92). Change the key
            // times of the three together.
            bouncer.UIAnimationSet.MoveYCurve = new(new(0, 0), new(.16f, 1), new(.32f, 0), new(1.5f, 0));
            bouncer.UIAnimationSet.ScaleXCurve = new(new(0, 1.06f), new(.16f, .95f), new(.34f, 1.08f), new(.5f, 1), new(1.5f, 1));
            bouncer.UIAnimationSet.ScaleYCurve = new(new(0, .93f), new(.16f, 1.06f), new(.34f, .92f), new(.5f, 1), new(1.5f, 1));
        });
        var trough = Kit.Panel(place, Surfaces.Groove, TroughWidth, TroughHeight, "Trough");
        trough.Rect.At(Anchors.Bottom, 0, TroughY);
        trough.IsHitTestable = false;
        var fill = Kit.Filling(trough.Transform, "Fill", 1).AddComponent<Image>(image =>
        {
            image.Color = Tone.Gold.Face;
            // One unit less than half the trough's height, 13, so the fill's rounded ends follow
            // the trough's.
            image.Radius = TroughHeight / 2 - 1;
            image.IsHitTestable = false;
        });
        var mark = Kit.Badge(place, "!");
        mark.Rect.At(Anchors.TopRight, BadgeX, BadgeY);
        return place.AddComponent<MetagamePiggyBankWidget>(widget =>
        {
            widget.fillImage = fill;
            widget.fullPiggyBankAnimation = hop;
            widget.importantSymbolObject = mark.SceneObject;
            widget.fxShining = shine.SceneObject;
            widget.piggyButton = place.AddHitArea().AddComponent<Button>();
        });
    }

    /// <summary>Adds a side button, hidden until it is revealed.</summary>
    static Button AddTile(RectTransform screen, string icon, string name, Vector2 corner, float x, float y)
    {
        var tile = Kit.Tile(screen, icon, name);
        tile.Rect.At(corner, x, y);
        tile.SceneObject.SetActive(false);
        // The text is set once here; showing or hiding the badge is left to whoever holds it.
        BadgeOf(tile).Text = "!";
        return tile;
    }

    /// <summary>
    /// Inactive children have to be searched, since AddTile hides the tile before its badge is
    /// fetched again. The tile must contain a badge: the result is not checked for null.
    /// </summary>
    static Badge BadgeOf(Button tile) => tile.GetComponentInChildren<Badge>(includeInactive: true)!;

    static Button AddBuilderTile(RectTransform screen)
    {
        var tile = AddTile(screen, "builder", "Builder", Anchors.TopRight, -TileX, BuilderY);
        tile.AddComponent<BuilderButton>(builder =>
        {
            builder.button = tile;
            // The builder button drives its own badge, so the room's UI gets no tip for this tile.
            builder.notificationIcon = BadgeOf(tile);
        });
        return tile;
    }

    static void AddPlay(MetagameRoomUI ui, RectTransform screen)
    {
        const float Width = 420, Height = 142, Lip = 14, WordMargin = 18, WordBottom = 34, LevelWidth = 300, LevelY = 26;
        const float HandSize = 96, HandX = -46, HandY = 34;
        var place = Kit.Group(screen, "Play", Width, Height).At(Anchors.Bottom, 0, PlayY);
        // The pulse sits on the group, so the button and the pointing hand move together, while
        // the hand's tapping is added on its own object.
        place.AddComponent<Pulse>();
        ui.buttonStart = Kit.MainButton(place, "PLAY", Width, Height);
        var face = ui.buttonStart.GetComponent<BlockFace>()!;
        face.Lip = Lip;
        var word = ui.buttonStart.Caption();
        word.Style = TextStyles.Title.In(Color.White, Palette.Cream);
        // The bottom margin of 34 keeps the word clear of the level number, which is centred 26
        // units up.
        word.Rect.Fill(WordMargin, 0, WordMargin, WordBottom);
        // The number is a child of the button's top face rather than of the group, so it goes
        // wherever that face goes.
        ui.levelText = Kit.Text(face.Top!, "", TextStyles.Count.At(FontSizes.XLarge).In(Palette.Gold), LevelWidth);
        ui.levelText.Rect.At(Anchors.Bottom, 0, LevelY);
        var hand = Kit.Icon(place, "hand", HandSize);
        hand.Rect.At(Anchors.BottomRight, HandX, HandY);
        hand.AddComponent<UIBouncer>(tap =>
        {
            tap.isInfinity = true;
            tap.UIAnimationSet.MoveYAmplitude = 16;
            // The hand dips, jumps to its highest point at .5 seconds, and rests from .75 to 1.4.
            // It is smallest, .9, at that high point, which reads as a tap.
            tap.UIAnimationSet.MoveYCurve = new(new(0, 0), new(.35f, -1), new(.5f, 1), new(.75f, 0), new(1.4f, 0));
            tap.UIAnimationSet.ScaleXCurve = new(new(0, 1), new(.35f, 1.06f), new(.5f, .9f), new(.75f, 1), new(1.4f, 1));
            // Sharing one curve keeps the hand's proportions.
            tap.UIAnimationSet.ScaleYCurve = tap.UIAnimationSet.ScaleXCurve;
        });
        ui.tapToPlayTip = hand;
    }

    /// <summary>Adds the developers' buttons for the piggy bank and the reward for returning.</summary>
    static void AddTools(MetagameRoomUI ui, RectTransform screen)
    {
        const float Width = 130, Height = 44, X = -74, FirstY = 40, Pitch = 52;
        ui.addPiggyCoinsButton = Add("Pig +", 0);
        ui.removePiggyCoinsButton = Add("Pig 0", 1);
        ui.giveRewardForReturnButton = Add("Return", 2);
        ui.giveRewardForReturnTimeMachineButton = Add("Hours later", 3);

        // Stacks the buttons downwards: rows 0 to 3 are at 40, -12, -64 and -116, with 8 units
        // between neighbours.
        Button Add(string name, int row)
        {
            var button = Kit.Button(screen, name, Tone.Stone, Width, Height);
            button.Rect.At(Anchors.Right, X, FirstY - row * Pitch);
            return button;
        }
    }
}
