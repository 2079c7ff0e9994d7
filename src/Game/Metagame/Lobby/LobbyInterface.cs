using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit;
using Modules.UiKit.Builder;

namespace Metagame;

/// <summary>Builds the lobby's controls. The middle stays free for the hero.</summary>
static class LobbyInterface
{
    const float ChainHeight = 262, PlayHeight = 100;

    public static void Build(Canvas canvas)
    {
        var screen = canvas.Rect;
        canvas.FillsWindow = true;
        // The developer panel hides the interface through it.
        canvas.AddComponent<CanvasGroup>();
        var shade = Kit.Backdrop(screen, Surfaces.TopShade);
        shade.Rect.Anchor(new(0, 1), new(1, 1), Anchors.Top).SizeDelta = new(0, 190);
        shade.IsHitTestable = false;
        screen.AddComponent<MetagameRoomUI>(ui =>
        {
            AddBar(ui, screen);
            ui.piggyBankWidget = AddPiggyBank(screen);
            (ui.buttonGallery, ui.newItemInGalleryTip) = AddTile(screen, "gallery", "Gallery", Anchors.TopLeft, 76, -420);
            ui.buttonBuilder = AddBuilderTile(screen);
            (ui.buttonRoulette, ui.rouletteFreeSpinTip) = AddTile(screen, "roulette", "Roulette", Anchors.TopRight, -76, -330);
            // For whoever switches the upgrades on.
            ui.upgradeMeta = Kit.Tile(screen, "hammer", "Upgrade");
            ui.upgradeMeta.Rect.At(Anchors.TopRight, -76, -180);
            ui.upgradeMeta.SceneObject.SetActive(false);
            ui.animationCurve = new(new CurveKey(0, 0, 0, 7), new(.27f, 1.2f), new(.45f, 1.1f));
            ui.confettiFXPrefab = Assets.Load<SceneObject>(LevelChainTemplate.Confetti);
            ui.levelChainView = LevelChainTemplate.Build(screen, ChainHeight);
            AddPlay(ui, screen);
            if (Env.IsUABuild) AddTools(ui, screen);
        });
        foreach (var button in canvas.GetComponentsInChildren<Button>(includeInactive: true))
            UiItemTemplate.AddSound(button, button.Rect.Height >= 120 ? "MainButton" : UiSoundSettings.DefaultButton);
    }

    static void AddBar(MetagameRoomUI ui, RectTransform screen)
    {
        var purse = Kit.Counter(screen, "coin", "0", width: 176);
        purse.Rect.At(Anchors.TopLeft, 106, -54);
        ui.coinsText = purse.Amount;
        purse.AddComponent<CoinsTextUpdater>(updater => updater.coinsText = purse.Amount);
        ui.buttonSettings = Kit.RoundButton(screen, "settings", Tone.Water, 72);
        ui.buttonSettings.Rect.At(Anchors.TopRight, -56, -54);
    }

    static MetagamePiggyBankWidget AddPiggyBank(RectTransform screen)
    {
        var place = Kit.Group(screen, "Piggy Bank", 160, 190).At(Anchors.TopLeft, 96, -212);
        var shine = Kit.Rays(place, 250);
        shine.Rect.At(Anchors.Center, 0, 14);
        var lifted = Kit.Filling(place, "Pig");
        place.AddComponent<HoverLift>(lift => lift.Lifted = lifted);
        var pig = Kit.Icon(lifted, "piggy", 140);
        pig.Rect.At(Anchors.Center, 0, 18);
        // A full pig can't keep still.
        var hop = pig.AddComponent<UIBouncer>(bouncer =>
        {
            bouncer.isInfinity = true;
            bouncer.UIAnimationSet.MoveYAmplitude = 12;
            bouncer.UIAnimationSet.MoveYCurve = new(new(0, 0), new(.16f, 1), new(.32f, 0), new(1.5f, 0));
            bouncer.UIAnimationSet.ScaleXCurve = new(new(0, 1.06f), new(.16f, .95f), new(.34f, 1.08f), new(.5f, 1), new(1.5f, 1));
            bouncer.UIAnimationSet.ScaleYCurve = new(new(0, .93f), new(.16f, 1.06f), new(.34f, .92f), new(.5f, 1), new(1.5f, 1));
        });
        var trough = Kit.Ground(place, Surfaces.Groove, 136, 28, "Trough");
        trough.Rect.At(Anchors.Bottom, 0, 22);
        trough.IsHitTestable = false;
        var fill = Kit.Filling(trough.Transform, "Fill", 1).AddComponent<Image>(image =>
        {
            image.Color = Tone.Gold.Face;
            image.Radius = 13;
            image.IsHitTestable = false;
        });
        var mark = Kit.Badge(place, "!");
        mark.Rect.At(Anchors.TopRight, -18, -24);
        return place.AddComponent<MetagamePiggyBankWidget>(widget =>
        {
            widget.fillImage = fill;
            widget.fullPiggyBankAnimation = hop;
            widget.importantSymbolObject = mark.SceneObject;
            widget.fxShining = shine.SceneObject;
            widget.piggyButton = place.AddComponent<Button>();
            // It has no ground of its own that a finger could find.
            place.AddComponent<Image>(image => image.Color = Color.Clear);
        });
    }

    /// <summary>Gives the button and the mark on it that says there is something new.</summary>
    static (Button, SceneObject) AddTile(RectTransform screen, string icon, string name, Vector2 corner, float x, float y)
    {
        var tile = Kit.Tile(screen, icon, name);
        tile.Rect.At(corner, x, y);
        tile.SceneObject.SetActive(false);
        var badge = tile.GetComponentInChildren<Badge>(includeInactive: true)!;
        badge.Text = "!";
        return (tile, badge.SceneObject);
    }

    static Button AddBuilderTile(RectTransform screen)
    {
        var (tile, dot) = AddTile(screen, "builder", "Builder", Anchors.TopRight, -76, -190);
        tile.AddComponent<BuilderButton>(builder =>
        {
            builder.button = tile;
            builder.notificationIcon = dot.GetComponent<Badge>()!;
        });
        return tile;
    }

    static void AddPlay(MetagameRoomUI ui, RectTransform screen)
    {
        var place = Kit.Group(screen, "Play", 420, 142).At(Anchors.Bottom, 0, PlayHeight);
        place.AddComponent<Breathing>();
        ui.buttonStart = Kit.MainButton(place, "PLAY", 420, 142);
        var face = ui.buttonStart.GetComponent<BlockFace>()!;
        face.Lip = 14;
        var word = ui.buttonStart.GetComponent<PressLook>()!.Label!;
        word.Style = TextStyles.Title.At(80).In(Color.White, Palette.Cream);
        word.Rect.Fill(18, 0, 18, 34);
        ui.levelText = Kit.Text(face.Top!, "", TextStyles.Count.At(38).In(Palette.Gold), 300);
        ui.levelText.Rect.At(Anchors.Bottom, 0, 26);
        var hand = Kit.Icon(place, "hand", 96);
        hand.Rect.At(Anchors.BottomRight, -46, 8);
        hand.AddComponent<UIBouncer>(tap =>
        {
            tap.isInfinity = true;
            tap.UIAnimationSet.MoveYAmplitude = 16;
            tap.UIAnimationSet.MoveYCurve = new(new(0, 0), new(.35f, -1), new(.5f, 1), new(.75f, 0), new(1.4f, 0));
            tap.UIAnimationSet.ScaleXCurve = tap.UIAnimationSet.ScaleYCurve =
                new(new(0, 1), new(.35f, 1.06f), new(.5f, .9f), new(.75f, 1), new(1.4f, 1));
        });
        ui.tapToPlayTip = hand;
    }

    /// <summary>What developers need to try the pig and the welcome.</summary>
    static void AddTools(MetagameRoomUI ui, RectTransform screen)
    {
        ui.addPiggyCoinsButton = Add("Pig +", 0);
        ui.removePiggyCoinsButton = Add("Pig 0", 1);
        ui.giveRewardForReturnButton = Add("Return", 2);
        ui.giveRewardForReturnTimeMachineButton = Add("Hours later", 3);

        Button Add(string name, int row)
        {
            var button = Kit.Button(screen, name, Tone.Stone, 130, 44);
            button.Rect.At(Anchors.Right, -74, 40 - row * 52);
            return button;
        }
    }
}
