/*
 * Builds the whole interface of a level in code, under the room that Build is given. Build creates
 * one GameplayRoomUI and, in its set-up callback, passes it from builder to builder; they create
 * the controls and store references to them in its fields, so that component is the state they
 * share. The order of these calls is also the stacking order, from the background up to the
 * announcers. A second canvas, one sorting step higher, holds the final scene's overlays and stays
 * hidden at first. The sounds come after the builders, because they are added to buttons that must
 * already exist.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.UiKit;

namespace Gameplay;

/// <summary>Builder of a level's HUD: bars at the top and the bottom of the screen, and the overlays between them.</summary>
static class GameplayHud
{
    /// <summary>
    /// Sorting order of the controls canvas, shared by the tap particles here and the burst in
    /// HudAnnouncers. The final scene takes Order + 1, that is 11, and so lies above them.
    /// </summary>
    public const int Order = 10;

    /// <summary>The seconds from press to press of a calm double click.</summary>
    const float DoubleClickTime = .45f;

    // The hand icon's pivot.
    static readonly Vector2 fingertip = new(.26f, .87f);

    public static void Build(SceneObject room) => new SceneObject("Interface", room.Transform).AddComponent<GameplayRoomUI>(ui =>
    {
        var controls = AddCanvas(ui, "Controls", Order);
        ui.canvasTransform = controls;
        // AddCanvas puts a CanvasGroup on the canvas it makes, and the null-forgiving operator
        // relies on that.
        ui.canvasGroup = controls.GetComponent<CanvasGroup>()!;
        // Comes first so that it lies beneath the other controls; added later, it would cover them
        // and compete for their touches.
        AddBackground(ui, controls);
        HudRewind.Add(ui, controls);
        HudProgress.Add(ui, controls);
        ui.collectableItems = HudStory.Add(controls);
        AddCorners(ui, controls);
        HudPalette.Add(ui, controls);
        AddStart(ui, controls);
        AddSpeed(ui, controls);
        AddSkip(ui, controls);
        // Under the banners, or the hand would seem to point at them.
        AddHand(ui, controls);
        HudAnnouncers.Add(ui, controls);
        AddFinalScene(ui, AddCanvas(ui, "Final Scene", Order + 1));
        // Gives the default sound to buttons that have no UiSoundPlayer yet, so the start buttons
        // keep the sounds chosen in AddStart. Inactive objects are included, or the hidden skip
        // button would stay silent. Buttons that are added to the canvas after this loop, and
        // those of the final scene, are not reached.
        foreach (var button in controls.GetComponentsInChildren<Button>(includeInactive: true))
            if (button.GetComponent<UiSoundPlayer>() == null) UiItemTemplate.AddSound(button, UiSoundSettings.DefaultButton);
        ui.AddComponent<Animator>(animator =>
        {
            animator.Controller = Assets.Load<AnimatorController>("Animation/Hud");
            animator.IsUnscaled = true;
        });
    });

    /// <summary>
    /// Makes a canvas under the interface object and returns its rectangle, which the builders use
    /// as the parent of their controls.
    /// </summary>
    static RectTransform AddCanvas(Component ui, string name, int order)
    {
        var canvas = Canvas.Make(name, order, ui.Transform);
        canvas.FillsWindow = true;
        canvas.AddComponent<CanvasGroup>();
        return canvas.Rect;
    }

    /// <summary>Adds the gesture detector, which gets whatever input the other controls leave.</summary>
    static void AddBackground(GameplayRoomUI ui, RectTransform canvas)
    {
        // One object that fills the canvas carries both TapsButton and HoldButton, so taps and
        // holds are detected over the same area.
        var back = Kit.Filling(canvas, "Background");
        back.AddComponent<Surface>(surface => surface.SharesTouches = true);
        ui.backgroundButton = back.AddComponent<TapsButton>(static button => button.timeToDetect = DoubleClickTime);
        ui.speedUpButton = back.AddComponent<HoldButton>();
        // A burst of 7 particles fits into the limit of 8 once, not twice. The longest lifetime,
        // .34, is shorter than the duration of .5, so a burst has died out before its run ends.
        ui.tapCallback = new SceneObject("Tap", canvas) { Layer = Layers.Interface }.AddComponent<Particles>(tap =>
        {
            tap.PlaysOnEnable = false;
            tap.Duration = .5f;
            tap.Bursts = [new(0, 7)];
            tap.MaxParticles = 8;
            tap.IsUnscaled = true;
            tap.Lifetime = new(.22f, .34f);
            tap.Speed = new(1.2f, 1.9f);
            tap.Size = new(.07f, .13f);
            tap.Drag = .9f;
            tap.StartColor = Color.White;
            tap.OtherColor = Palette.Gold;
            tap.SortingOrder = Order;
        });
        ui.tapCallback.SceneObject.SetActive(false);
    }

    static void AddCorners(GameplayRoomUI ui, RectTransform canvas)
    {
        // Positions are the centres of the cells, measured from a corner of the canvas. The home
        // cell starts at 52 - 76 / 2 = 14 from the edge, and the two cells on the right have 143 -
        // 52 - 76 = 15 between them. The coin cell's top, at -250 + 38 = -212, is just under the
        // piggy bank, which ends at -158 - 52 = -210.
        const float cellSize = 76, buttonSize = 68, outerX = 52, innerX = 143, belowPiggyBankY = -250;
        ui.buttonQuit = Corner("home", Tone.Water, Anchors.TopLeft, outerX, TopBar.Y);
        ui.buttonRestart = Corner("restart", Tone.Gold, Anchors.TopRight, -innerX, TopBar.Y);
        ui.buttonSettings = Corner("settings", Tone.Water, Anchors.TopRight, -outerX, TopBar.Y);
        ui.buttonAddCoin = Corner("coin", Tone.Night, Anchors.TopLeft, outerX, belowPiggyBankY);
        ui.buttonAddCoin.AddComponent<DeveloperOnly>();

        // The group is anchored to the corner and the button sits inside it. The icon's name also
        // becomes the group's name.
        Button Corner(string icon, Tone tone, Vector2 corner, float x, float y) =>
            Kit.RoundButton(Kit.Group(canvas, icon, cellSize, cellSize).At(corner, x, y), icon, tone, buttonSize);
    }

    static void AddStart(GameplayRoomUI ui, RectTransform canvas)
    {
        // The scaled button reaches 180 * .88 / 2 = 79 to each side of x, so its right edge is at
        // 345, just inside the tray's half width of 350. Check this sum when changing the size,
        // the scale or the tray.
        const float x = 266, y = 120, size = 180, scale = .88f;
        // At the tray's right end: a wide window's corner would be far from the cards.
        var corner = Kit.Group(canvas, "Tray End").At(Anchors.Bottom, x, y);
        // The scale is set on the outer group, apart from the container that carries
        // PopInOnEnable.
        corner.LocalScale = new(scale);
        var container = Kit.Group(corner, "Start", size, size);
        container.AddComponent<PopInOnEnable>();
        ui.startButtonContainer = container.SceneObject;
        // Both buttons share one container and one place, and differ in tone, sound and reaction.
        // Showing or hiding the container affects the two together.
        ui.buttonPassTheRoadSuccess = Kit.GoButton(container);
        ui.buttonPassTheRoadSuccess.Transform.Parent!.AddComponent<Pulse>();
        UiItemTemplate.AddSound(ui.buttonPassTheRoadSuccess, "GoButton");
        ui.buttonPassTheRoadInvalide = Kit.GoButton(container, tone: Tone.Stone);
        ui.buttonPassTheRoadInvalide.AddComponent<ShakeOnReject>();
        UiItemTemplate.AddSound(ui.buttonPassTheRoadInvalide, "RefusedButton");
    }

    /// <summary>Adds the sign that tells the player to hold the screen. It takes no input itself.</summary>
    static void AddSpeed(GameplayRoomUI ui, RectTransform canvas)
    {
        // The text is centred 24 right of the middle, so it starts at 125 + 24 - 75 = 74 from the
        // sign's left edge, clear of the icon centred at 44.
        const float width = 250, height = 64, y = 84, iconSize = 52, iconX = 44, textWidth = 150, textX = 24;
        var sign = Kit.Panel(canvas, Surfaces.CounterBack, width, height, "Speed");
        sign.IsHitTestable = false;
        sign.Rect.At(Anchors.Bottom, 0, y);
        sign.AddComponent<PopInOnEnable>();
        Kit.Icon(sign.Transform, "skip", iconSize).Rect.At(Anchors.Left, iconX, 0);
        Kit.Text(sign.Transform, "HOLD", TextStyles.Button.At(FontSizes.Large), textWidth).Rect.At(Anchors.Center, textX, 0);
        ui.speedUpSign = sign.SceneObject;
    }

    static void AddSkip(GameplayRoomUI ui, RectTransform canvas)
    {
        // The lower edge is at 252 - 39 = 213, above the top of the start button, at 120 + 79 =
        // 199, and the top of the tray, at 178.
        const float width = 230, height = 78, x = 226, y = 252;
        var container = Kit.Group(canvas, "Skip", width, height).At(Anchors.Bottom, x, y);
        ui.skipButtonContainer = container.SceneObject;
        ui.buttonSkip = Widgets.VideoButton<RewardedVideoAdvertisingButton>(container, "SKIP", Tone.Night, width, height);
        container.AddComponent<PopInOnEnable>();
        // Starts hidden; PopInOnEnable is on this same object, so activating the container is what
        // triggers it.
        container.SceneObject.SetActive(false);
    }

    static void AddHand(GameplayRoomUI ui, RectTransform canvas)
    {
        const float handSize = 128, textWidth = 660, textAboveHand = 70;
        var hand = Kit.Icon(canvas, "hand", handSize);
        // With the pivot on the fingertip, a position given to this rectangle is the point that
        // the finger touches, not the icon's centre.
        hand.Rect.Pivot = fingertip;
        ui.tutorialHand = hand.SceneObject;
        ui.tutorialHandTransform = hand.Rect;
        hand.SceneObject.SetActive(false);

        var text = Kit.Text(canvas, "{gold|Hold} to go faster", TextStyles.Heading.At(FontSizes.XLarge), textWidth);
        ui.tutorialHoldText = text.AddComponent<TutorialHoldText>(hint =>
        {
            hint.canvasGroup = text.AddComponent<CanvasGroup>();
            hint.handTransform = hand.Rect;
            // The offset is given in canvas units, and Canvas.WorldScale turns it into world
            // units.
            hint.offsetPosition = new Vector3(0, textAboveHand, 0) * Canvas.WorldScale;
        });
    }

    static void AddFinalScene(GameplayRoomUI ui, RectTransform canvas)
    {
        ui.customCanvasFinalScene = canvas;
        AddChestOverlay(ui, canvas);
        AddGoblinOverlay(ui, canvas);
        // Hiding the canvas hides both overlays at once, so showing one of them needs the canvas
        // to be active too.
        canvas.SceneObject.SetActive(false);
    }

    static void AddChestOverlay(GameplayRoomUI ui, RectTransform canvas)
    {
        const float textWidth = 660, textY = -240, handSize = 150;
        var chest = Kit.Filling(canvas, "Chest");
        chest.AddComponent<Surface>();
        // Empty until other code sets the text through ui.finalSceneText.
        ui.finalSceneText = Kit.Text(chest, "", TextStyles.Title.At(FontSizes.DisplayMedium), textWidth);
        ui.finalSceneText.Rect.At(Anchors.Top, 0, textY);
        var hand = Kit.Icon(chest, "hand", handSize);
        hand.Rect.Pivot = fingertip;
        hand.AddComponent<Pulse>();
        ui.finalSceneChestOverlay = chest.AddComponent<FinalSceneChestUI>(overlay => overlay.tapOnChest = hand.SceneObject);
    }

    static void AddGoblinOverlay(GameplayRoomUI ui, RectTransform canvas)
    {
        // Above the hero and the goblin, whom the player decides about.
        const float windowWidth = 300, windowHeight = 320, spacing = 28, rowY = -320, padding = 24, lip = 8;
        var goblin = Kit.Filling(canvas, "Goblin");
        // The row starts with no width and grows with its windows: two of them take 300 + 28 + 300
        // = 628, centred on the screen.
        var row = Kit.Group(goblin, "Windows", 0, windowHeight).At(Anchors.Top, 0, rowY);
        ui.windowsContainer = row.AddComponent<HorizontalLayoutGroup>(group =>
        {
            group.Spacing = spacing;
            group.FitsWidth = true;
            group.Alignment = Anchors.Center;
        });
        // The window is a template, so it is hidden and is a child of the overlay, not of the row,
        // where it would be among the windows to lay out.
        var window = Kit.Panel(goblin, Surfaces.Wood, windowWidth, windowHeight, "Window");
        var icon = Kit.Picture(window.Transform, "Icon");
        // One inset is larger by the panel's lip, so that the picture stays clear of it.
        icon.Rect.Fill(padding, padding, padding, padding + lip);
        ui.windowPrefab = window.AddComponent<AnimationWindow>(choice => choice.image = icon);
        window.SceneObject.SetActive(false);
        ui.finalSceneGoblinOverlay = goblin.AddComponent<FinalSceneGoblinUI>();
    }
}
