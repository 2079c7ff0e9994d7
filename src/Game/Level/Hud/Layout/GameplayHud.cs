using Art;
using Art.Controls;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.UiKit;

namespace Gameplay;

/// <summary>Builds the display over a level: bars at the top and the bottom of the screen, and what appears between them.</summary>
static class GameplayHud
{
    const int Order = 10;
    const float StartX = 266, StartY = 120, StartScale = .88f;

    // The hand points with its finger.
    static readonly Vector2 fingertip = new(.26f, .87f);

    public static void Build(SceneObject room) => new SceneObject("Interface", room.Transform).AddComponent<GameplayRoomUI>(ui =>
    {
        var controls = AddCanvas(ui, "Controls", Order);
        ui.canvasTransform = controls;
        ui.canvasGroup = controls.GetComponent<CanvasGroup>()!;
        AddBackground(ui, controls);
        HudRewind.Add(ui, controls);
        HudProgress.Add(ui, controls);
        ui.collectableItems = HudStory.Add(controls);
        AddCorners(ui, controls);
        HudPalette.Add(ui, controls);
        AddStart(ui, controls);
        AddSpeed(ui, controls);
        AddSkip(ui, controls);
        HudAnnouncers.Add(ui, controls);
        AddHand(ui, controls);
        AddFinalScene(ui, AddCanvas(ui, "Final Scene", Order + 1));
        foreach (var button in controls.GetComponentsInChildren<Button>(includeInactive: true))
            if (button.GetComponent<UiSoundPlayer>() == null) UiItemTemplate.AddSound(button, UiSoundSettings.DefaultButton);
        ui.AddComponent<Animator>(animator =>
        {
            animator.Controller = Assets.Load<AnimatorController>("Animation/Hud");
            animator.IsUnscaled = true;
        });
    });

    static RectTransform AddCanvas(Component ui, string name, int order)
    {
        var canvas = Canvas.Make(name, order, ui.Transform);
        canvas.FillsWindow = true;
        canvas.AddComponent<CanvasGroup>();
        return canvas.Rect;
    }

    /// <summary>Whatever the other controls leave of the screen.</summary>
    static void AddBackground(GameplayRoomUI ui, RectTransform canvas)
    {
        var back = Kit.Filling(canvas, "Background");
        back.AddComponent<Surface>(surface => surface.SharesTouches = true);
        ui.backgroundButton = back.AddComponent<TapsButton>();
        ui.speedUpButton = back.AddComponent<HoldButton>();
        ui.tapCallback = new SceneObject("Tap", canvas) { Layer = Layers.Interface }.AddComponent<Particles>(tap =>
        {
            tap.PlaysAtOnce = false;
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
        ui.buttonQuit = Corner("home", Tone.Water, Anchors.TopLeft, 52);
        ui.buttonRestart = Corner("restart", Tone.Gold, Anchors.TopRight, -143);
        ui.buttonSettings = Corner("settings", Tone.Water, Anchors.TopRight, -52);
        ui.buttonAddCoin = Corner("coin", Tone.Night, Anchors.TopLeft, 52, -250);
        // A gift from developers to themselves.
        ui.buttonAddCoin.AddComponent<DeveloperOnly>();

        Button Corner(string icon, Tone tone, Vector2 corner, float x, float y = -54) =>
            Kit.RoundButton(Kit.Group(canvas, icon, 76, 76).At(corner, x, y), icon, tone, 68);
    }

    static void AddStart(GameplayRoomUI ui, RectTransform canvas)
    {
        // The tray's right end; a wide window's corner would be far from the cards.
        var corner = Kit.Group(canvas, "Tray End").At(Anchors.Bottom, StartX, StartY);
        corner.LocalScale = new(StartScale);
        var place = Kit.Group(corner, "Start", 180, 180);
        place.AddComponent<Popping>();
        ui.startButtonContainer = place.SceneObject;
        ui.buttonPassTheRoadSuccess = Kit.GoButton(place);
        ui.buttonPassTheRoadSuccess.Transform.Parent!.AddComponent<Breathing>();
        UiItemTemplate.AddSound(ui.buttonPassTheRoadSuccess, "GoButton");
        ui.buttonPassTheRoadInvalide = Kit.GoButton(place, tone: Tone.Stone);
        ui.buttonPassTheRoadInvalide.AddComponent<ShakeOnReject>();
        UiItemTemplate.AddSound(ui.buttonPassTheRoadInvalide, "RefusedButton");
    }

    /// <summary>The whole screen can be held; this tells so.</summary>
    static void AddSpeed(GameplayRoomUI ui, RectTransform canvas)
    {
        var sign = Kit.Ground(canvas, Surfaces.Purse, 250, 64, "Speed").Rect.At(Anchors.Bottom, 0, 84);
        sign.GetComponent<Surface>()!.IsHitTestable = false;
        Kit.Icon(sign, "skip", 52).Rect.At(Anchors.Left, 44, 0);
        Kit.Text(sign, "HOLD", TextStyles.Button.At(34), 150).Rect.At(Anchors.Center, 24, 0);
        sign.AddComponent<Popping>();
        ui.speedUpSign = sign.SceneObject;
    }

    static void AddSkip(GameplayRoomUI ui, RectTransform canvas)
    {
        var place = Kit.Group(canvas, "Skip", 230, 78).At(Anchors.Bottom, 226, 252);
        var button = Kit.Button(place, "SKIP", Tone.Night, 230, 78, 36);
        var label = button.GetComponent<PressLook>()!.Label!;
        label.Rect.Fill(74, 0, 14, 0);
        var face = button.GetComponent<BlockFace>()!.Top!;
        var video = Kit.Icon(face, "video", 56);
        video.Rect.At(Anchors.Left, 46, 0);
        var waiting = Kit.Icon(face, "restart", 52);
        waiting.Rect.At(Anchors.Left, 46, 0);
        waiting.AddComponent<Art.Rotator>(turning =>
        {
            turning.speed = new(0, 0, -200);
            turning.IsUnscaled = true;
        });
        waiting.SceneObject.SetActive(false);
        var counter = Kit.Text(waiting.Transform, "", TextStyles.Count.At(24), 50);
        ui.skipButtonContainer = place.SceneObject;
        ui.buttonSkip = button.AddComponent<RewardedVideoAdvertisingButton>(skip =>
        {
            skip.rewardButton = button;
            skip.videoImageComponent = video.SceneObject;
            skip.advertisingLoaderComponent = waiting.SceneObject;
            skip.counter = counter;
        });
        place.AddComponent<Popping>();
        place.SceneObject.SetActive(false);
    }

    static void AddHand(GameplayRoomUI ui, RectTransform canvas)
    {
        var hand = Kit.Icon(canvas, "hand", 128);
        hand.Rect.Pivot = fingertip;
        ui.tutorialHand = hand.SceneObject;
        ui.tutorialHandTransform = hand.Rect;
        hand.SceneObject.SetActive(false);

        var text = Kit.Text(canvas, "{gold|Hold} to go faster", TextStyles.Heading.At(37), 660);
        ui.tutorialHoldText = text.AddComponent<TutorialHoldText>(hint =>
        {
            hint.canvasGroup = text.AddComponent<CanvasGroup>();
            hint.handTransform = hand.Rect;
            hint.offsetPosition = new Vector3(0, 70, 0) * Canvas.WorldScale;
        });
    }

    static void AddFinalScene(GameplayRoomUI ui, RectTransform canvas)
    {
        ui.customCanvasFinalScene = canvas;
        var chest = Kit.Filling(canvas, "Chest");
        chest.AddComponent<Surface>();
        ui.finalSceneText = Kit.Text(chest, "", TextStyles.Title.At(64), 660);
        ui.finalSceneText.Rect.At(Anchors.Top, 0, -240);
        var hand = Kit.Icon(chest, "hand", 150);
        hand.Rect.Pivot = fingertip;
        hand.AddComponent<Breathing>();
        ui.finalSceneChestOverlay = chest.AddComponent<FinalSceneChestUI>(overlay => overlay.tapOnChest = hand.SceneObject);

        var goblin = Kit.Filling(canvas, "Goblin");
        var row = Kit.Group(goblin, "Windows", 0, 320).At(Anchors.Bottom, 0, 260);
        ui.windowsContainer = row.AddComponent<HorizontalLayoutGroup>(group =>
        {
            group.Spacing = 28;
            group.FitsWidth = true;
            group.Alignment = Anchors.Center;
        });
        var window = Kit.Ground(goblin, Surfaces.Wood, 300, 320, "Window");
        var picture = Kit.Group(window.Transform, "Picture").Fill(24, 24, 24, 32).AddComponent<Image>(image =>
        {
            image.PreservesAspect = true;
            image.IsHitTestable = false;
        });
        ui.windowPrefab = window.AddComponent<AnimationWindow>(choice => choice.image = picture);
        window.SceneObject.SetActive(false);
        ui.finalSceneGoblinOverlay = goblin.AddComponent<FinalSceneGoblinUI>();
        canvas.SceneObject.SetActive(false);
    }
}
