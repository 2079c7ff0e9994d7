using Art;
using Art.Builder;
using Art.Controls;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Modules.UiKit;
using Modules.UiKit.Builder;
using ScreenAnimations = Modules.UiKit.Builder.ScreenAnimations;

namespace Metagame;

/// <summary>The template of the builder's screen: one tray at the bottom at a time, and the rest free for the world.</summary>
static class FunFairScreenTemplate
{
    // In canvas units; heights count from the bottom of the screen or the card.
    const float StarsX = 100;
    const float BuyWidth = 176, BuyHeight = 66, BuyY = 49;
    const float TakeWidth = 122, TakeHeight = 64, TakeY = 38;
    const float VideoPadding = 8, VideoSpacing = 2;
    const float HeaderShadeHeight = 380, HeaderShadeOpacity = .6f, HeaderWidth = 640, HeaderHeight = 190, HeaderY = -190;

    public static void Build(BuilderScreen screen)
    {
        screen.GetComponent<Canvas>()!.FillsWindow = true;
        var root = screen.Transform;
        var templates = Kit.Filling(root, "Templates");
        templates.SceneObject.SetActive(false);
        AddTouchZone(screen);
        AddDecorList(screen, templates);
        screen.unlockPanel = AddUnlockPanel(root, templates);
        AddStars(root);
        screen.newTrophyUnlockPanel = AddTrophyPanel(templates);
        screen.continueButtonCanvasGroup = Kit.Filling(root, "Continue").AddComponent<CanvasGroup>();
        screen.continueButton = AddForwardButton(screen.continueButtonCanvasGroup.Transform, "Continue", "CONTINUE");
        screen.continueButton.AddComponent<ContinueCaption>(caption => caption.label = screen.continueButton.Caption());
        screen.closeButton = AddForwardButton(root, "Close", "DONE");
        AddSplash(root);
    }

    static void AddTouchZone(BuilderScreen screen)
    {
        var zone = Kit.Backdrop(screen.Transform, static _ => { });
        var trigger = zone.AddComponent<EventTrigger>(events => events.Kinds = [EventKind.Down, EventKind.Up]);
        screen.AddComponent<BuilderScreenTouchZone>(touches => touches.touchZoneEventTrigger = trigger);
    }

    static void AddStars(Transform screen)
    {
        var counter = Kit.Counter(screen, "star", "0");
        counter.Rect.At(Anchors.TopLeft, StarsX, TopBar.Y);
        counter.AddComponent<StarsLabel>(stars => stars.label = counter.Amount);
    }

    /// <summary>
    /// Adds a button that leads on. A visit can end with three in a row, so all stand in one place, clear of the decor list: a hasty
    /// click then never lands on a decor card.
    /// </summary>
    static Button AddForwardButton(Transform parent, string name, string text)
    {
        var button = Kit.MainButton(parent, text, TraySideButton.Width, TraySideButton.Height);
        button.Name = name;
        button.AddComponent<TraySideButton>();
        button.AddComponent<EscapeButton>();
        return button;
    }

    static BuilderUnlockPanel AddUnlockPanel(Transform screen, Transform templates)
    {
        var (tray, row) = Cards.VariantTray(screen);
        return tray.AddComponent<BuilderUnlockPanel>(panel =>
        {
            panel.canvasGroup = tray.AddComponent<CanvasGroup>();
            panel.variantCellsRoot = row;
            panel.hammerVariantCells = AddVariantCell(templates, card => Kit.Button(card, "{star} ", Tone.Go, BuyWidth, BuyHeight));
            panel.rewardedVariantCells = AddVariantCell(templates, card => AddVideoButton(card, "+{star} ", BuyWidth, BuyHeight));
        });
    }

    static BuilderVariantCell AddVariantCell(Transform templates, Func<Transform, Component> addButton)
    {
        var card = Cards.Variant(templates);
        // The panel plays the sound of a preview instead of a click.
        UiItemTemplate.AddSound(card.Select, UiSoundSettings.DefaultButton, UiSoundTriggerType.None);
        var buy = (RectTransform)addButton(card.Rect).Transform;
        buy.At(Anchors.Bottom, 0, BuyY);
        var price = buy.GetComponentInChildren<Button>(includeInactive: true)!.Caption();
        price.Style = TextStyles.Button;
        return card.Rect.AddComponent<BuilderVariantCell>(cell =>
        {
            cell.variantImage = card.Picture;
            cell.selectionAnimator = AddAnimator(card.Rect, "VariantCard");
            cell.selectButton = card.Select;
            cell.actionButtonGo = buy.SceneObject;
            cell.priceLabel = price;
        });
    }

    static void AddDecorList(BuilderScreen screen, Transform templates)
    {
        var (tray, row) = Cards.DecorTray(screen.Transform);
        var card = Cards.Decor(templates);
        var cell = card.Rect.AddComponent<DecorCell>(cell =>
        {
            cell.getButton = Kit.Button(card.Incomplete.Transform, "GET", Tone.Go, TakeWidth, TakeHeight);
            cell.getButton.Rect.At(Anchors.Bottom, 0, TakeY);
            cell.adsGetButton = AddVideoButton(card.Incomplete.Transform, "GET", TakeWidth, TakeHeight);
            ((RectTransform)cell.adsGetButton.Transform).At(Anchors.Bottom, 0, TakeY);
            cell.previewButton = card.Preview;
            cell.incompleteRoot = card.Incomplete;
            cell.completeRoot = card.Complete;
            cell.lockedRoot = card.Locked;
            cell.freeMark = card.FreeMark;
            cell.videoMark = card.VideoMark;
            cell.progressSlider = card.Progress;
            cell.progressLabels = card.Count;
            cell.icons = card.Pictures;
        });
        screen.AddComponent<BuilderDecorations>(list =>
        {
            list.decorCell = cell;
            list.decorRoot = tray.SceneObject;
            list.contentRoot = row;
        });
    }

    /// <summary>The kit's video button, with its icon and text set closer together to fit on a card.</summary>
    static RewardedVideoAdvertisingButton AddVideoButton(Transform card, string text, float width, float height)
    {
        var video = Widgets.VideoButton<RewardedVideoAdvertisingButton>(card, text, Tone.Water, width, height);
        var row = video.GetComponentInChildren<HorizontalLayoutGroup>(includeInactive: true)!;
        ((RectTransform)row.Transform).Fill(VideoPadding, 0, VideoPadding, 0);
        row.Spacing = VideoSpacing;
        return video;
    }

    static NewTrophyUnlockPanel AddTrophyPanel(Transform templates)
    {
        var root = Kit.Filling(templates, "Trophy Panel");
        root.AddComponent<CanvasGroup>(group => group.Alpha = 0);
        Kit.Backdrop(root, static paint => paint.Box(paint.Area.Widen(2) with { Height = HeaderShadeHeight }, 0,
            Palette.Night.Fade(HeaderShadeOpacity), Palette.Night.Fade(0)));
        var header = Kit.Text(root, "", TextStyles.Title, HeaderWidth, HeaderHeight);
        header.Name = "Header";
        header.Wraps = true;
        header.Rect.At(Anchors.Top, 0, HeaderY);
        var button = AddForwardButton(root, "Continue", "HOORAY!");
        root.AddComponent<ScreenAnimations>(animations => animations.screenAnimator = AddAnimator(root, "TrophyPanel"));
        return root.AddComponent<NewTrophyUnlockPanel>(panel =>
        {
            panel.headerLabel = header;
            panel.continueButton = button;
        });
    }

    /// <summary>It lasts as long as the camera holds its opening view, which leaves the upper quarter of the picture free.</summary>
    static void AddSplash(Transform screen)
    {
        const float Width = 640, Height = 300, Y = -240, RaysSize = 620;
        const float GreetingWidth = 500, GreetingY = 114, TitleWidth = 620, TitleY = 20, TitleBow = .24f;
        const float MottoWidth = 440, MottoHeight = 72, MottoY = -110;
        var root = Kit.Filling(screen, "Welcome");
        var announcer = Kit.Group(root, "Announcer", Width, Height).At(Anchors.Top, 0, Y);
        Kit.Rays(announcer, RaysSize);
        Kit.Text(announcer, "Welcome to the", TextStyles.Heading, GreetingWidth).Rect.At(Anchors.Center, 0, GreetingY);
        var titleStyle = TextStyles.Title.At(FontSizes.Giant) with { Arch = TitleBow };
        Kit.Text(announcer, "SKY FAIR", titleStyle, TitleWidth).Rect.At(Anchors.Center, 0, TitleY);
        Kit.Sign(announcer, "Build it with your {star}", MottoWidth, MottoHeight).SignRoot().At(Anchors.Center, 0, MottoY);
        announcer.AddComponent<UiSoundPlayer>(jingle =>
        {
            jingle.customSoundKey = "BuilderWelcome";
            jingle.trigger = UiSoundTriggerType.OnStart;
        });
        root.AddComponent<FunFairWelcomeSplashscreen>(splash =>
        {
            splash.CanvasGroup = root.AddComponent<CanvasGroup>();
            splash.CanvasGroup.Alpha = 0;
            splash.CanvasGroup.BlocksTouches = false;
            splash.AnnouncerImage = announcer.SceneObject;
            splash.FadingCurve = new(new(0, 0), new(.1f, 1), new(2.6f, 1), new(2.7f, 0));
            splash.ScalingCurve = new(new(0, .05f), new(.28f, 1.08f), new(.45f, 1), new(2.3f, 1.02f), new(2.45f, 1.1f), new(2.7f, .05f));
        });
    }

    static Animator AddAnimator(Transform root, string name) =>
        root.AddComponent<Animator>(animator => animator.Controller = Assets.Load<AnimatorController>($"Animation/{name}"));
}
