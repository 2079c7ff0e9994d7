using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.UiKit;

namespace Metagame;

/// <summary>What the end of a won level looks like: stars before turning rays, below them the coins, and then the next building.</summary>
static class ResultTemplate
{
    public const string FlyingStar = "effects/FlyingStar";
    const float PanelWidth = 620, PanelY = -690, ButtonsY = -1010, ButtonScale = 1.22f;
    const int EffectsOrder = 30;

    static readonly (float X, float Y, float Size, float Turn)[] places = [(-190, -338, 168, 12), (0, -306, 224, 0), (190, -338, 168, -12)];

    public static SceneObject MakeFlyingStar()
    {
        const float Size = 46;
        var star = RectTransform.Make("Star");
        star.SizeDelta = new(Size);
        var image = star.AddComponent<Image>();
        image.Icon = "star";
        image.IsHitTestable = false;
        return star.SceneObject;
    }

    public static void Build(CustomResultUnlock screen)
    {
        // The level behind is over, and nothing of it is drawn any more.
        Kit.Backdrop(screen.Transform, PaintEvening);
        screen.AddComponent<CrossFadeTransitions>();
        var stage = Kit.Stage(screen.Transform);
        screen.moneyWidget = Widgets.Money<CustomMoneyWidget>(stage);
        ((RectTransform)screen.moneyWidget.Transform).At(Anchors.TopLeft, 112, -54);
        Kit.Rays(stage, 860).Rect.At(Anchors.Top, 0, -310);
        Kit.Text(stage, "LEVEL COMPLETE", TextStyles.Title.At(80) with { Bow = .32f }, 616).Rect.At(Anchors.Top, 0, -132);
        AddCoins(screen, stage);
        AddTarget(screen, stage);
        AddStars(screen, stage);
        AddEffects(screen, stage);
    }

    static void AddStars(CustomResultUnlock screen, RectTransform stage)
    {
        var root = Kit.Filling(stage, "Stars");
        screen.starsRoot = root.SceneObject;
        for (int i = 0; i < places.Length; i++)
        {
            var (x, y, size, turn) = places[i];
            var slot = Kit.Group(root, $"Star {i + 1}", size, size).At(Anchors.Top, x, y);
            slot.LocalAngles = new(0, 0, turn);
            screen.stars.Add(new()
            {
                back = Kit.Icon(slot, "star-empty", size),
                icon = Kit.Icon(slot, "star", size),
                particle = AddConfetti(slot, 21),
            });
            screen.starSounds.Add(new() { soundKey = $"ResultBigStars_{i + 1}" });
        }
        screen.starsAnimationDuration = .45f;
        screen.starsAnimationTimeOffset = .25f;
        screen.starsScaleCurve = new(new CurveKey(0, 0), new CurveKey(.62f, 1.12f), new CurveKey(1, 1));
    }

    static void AddCoins(CustomResultUnlock screen, RectTransform stage)
    {
        var frame = Kit.Ground(stage, PaintFrame, PanelWidth, 250, "Coins").Rect.At(Anchors.Top, 0, PanelY);
        screen.moneyRewardComponent = frame.SceneObject;
        var row = Kit.Filling(frame, "Row", 40);
        row.AddComponent<HorizontalLayoutGroup>(line =>
        {
            line.Spacing = 18;
            line.Alignment = Anchors.Center;
            line.SizesWidth = true;
        });
        Kit.Icon(row, "coin", 110).AddComponent<LayoutElement>(element => element.PreferredWidth = 110);
        screen.moneyRewardLabel = Kit.Text(row, "", TextStyles.Title.At(96) with { Shadow = 0 }, 280, 120);

        var group = Kit.Filling(stage, "Coin Buttons");
        screen.coinsRewardButtonGroup = group.AddComponent<CanvasGroup>();
        screen.coinsRewardedButton = AddOffer(group, "CLAIM", "CLAIM", "Just collect");
        screen.coinsRewardedButtonObject = screen.coinsRewardedButton.SceneObject;
        screen.coinsRewardedButton.rewardButton!.AddComponent<Breathing>();
        var words = screen.coinsRewardedButton.rewardButton!.GetComponent<PressLook>()!.Label!.Transform.Parent!;
        screen.moneyRewardMultiplierLabel = Kit.Text(words, "", TextStyles.Button.At(60).In(Palette.Gold, Tone.Gold.Face), 90);
    }

    static void AddTarget(CustomResultUnlock screen, RectTransform stage)
    {
        var root = Kit.Group(stage, "Target", PanelWidth, 260).At(Anchors.Top, 0, PanelY);
        screen.starsRewardRoot = root.SceneObject;
        var sheet = Kit.Ground(root, Surfaces.Sheet, PanelWidth, 230, "Next building").Rect;
        screen.shapeImageTransform = sheet;
        screen.receiveScale = 1.05f;
        screen.receiveDuration = .14f;
        screen.rewardBackImage = AddPicture(sheet);
        screen.rewardImage = AddPicture(sheet);
        screen.rewardImage.FillKind = FillKind.Vertical;
        screen.errorSpriteFront = Assets.Load<Sprite>("icons/star");
        screen.errorSpriteBack = Assets.Load<Sprite>("icons/star-empty");
        var name = Kit.Text(sheet, "Next building", TextStyles.Label.At(36), 330);
        name.Align = Align.Left;
        name.Rect.At(Anchors.TopLeft, 206 + 165, -64);
        var bar = Kit.Progress(sheet, 0, Tone.Gold, 380);
        bar.Rect.At(Anchors.TopLeft, 206 + 190, -120);
        bar.AddComponent<FillBar>(follower =>
        {
            follower.bar = bar;
            follower.followed = screen.rewardImage;
        });
        Kit.Icon(sheet, "star", 48).Rect.At(Anchors.TopLeft, 230, -174);
        screen.starsCountLabel = Kit.Text(sheet, "", TextStyles.Label.At(40), 300);
        screen.starsCountLabel.Align = Align.Left;
        screen.starsCountLabel.Rect.At(Anchors.TopLeft, 264 + 150, -174);

        var group = Kit.Filling(stage, "Star Buttons");
        screen.starsRewardButtonGroup = group.AddComponent<CanvasGroup>();
        screen.starsRewardedButton = AddOffer(group, "+3 {star}", "+3 {star}", "CONTINUE");
        screen.starsRewardedButtonObject = screen.starsRewardedButton.SceneObject;
        screen.starsContinueButton = AddMain(group, "CONTINUE");
        screen.builderButton = AddMain(group, "{hammer} BUILD");

        static Image AddPicture(RectTransform sheet) => Kit.Group(sheet, "Building", 176, 176).At(Anchors.Left, 108, 4)
            .AddComponent<Image>(image =>
            {
                image.PreservesAspect = true;
                image.IsHitTestable = false;
            });
    }

    static CompositeRewardedVideoButton AddOffer(RectTransform group, string video, string free, string skip)
    {
        var offer = Widgets.VideoOffer(group, video, free, skip);
        ((RectTransform)offer.Transform).At(Anchors.Top, 0, ButtonsY).LocalScale = new(ButtonScale);
        return offer;
    }

    static Button AddMain(RectTransform group, string text)
    {
        var button = Kit.MainButton(group, text);
        button.Rect.At(Anchors.Top, 0, ButtonsY + 47 * ButtonScale).LocalScale = new(ButtonScale);
        return button;
    }

    static void PaintEvening(Painter paint)
    {
        var area = paint.Area.Widen(2);
        var high = Palette.Mix(Palette.FarBlue, Palette.Night, .45f);
        var middle = Palette.Mix(Palette.Night, Palette.Rosy, .28f);
        var low = Palette.Mix(Palette.WaterDeep, Palette.Night, .55f);
        paint.Box(area with { Height = area.Height / 2 + 1 }, 0, high, middle);
        paint.Box(area.Cut(top: area.Height / 2), 0, middle, low);
    }

    static void PaintFrame(Painter paint)
    {
        Surfaces.Wood(paint, paint.Area, 40, joints: true);
        var sheet = paint.Area.Cut(22, 22, 22, 30);
        paint.Box(sheet.Widen(4), 28, Palette.Ink);
        paint.Box(sheet, 24, Palette.Cream, Color.Hex(0xFAE6C3));
    }

    static void AddEffects(CustomResultUnlock screen, RectTransform stage)
    {
        screen.starsFlightController = Kit.Group(screen.rewardImage.Transform, "Flight").AddComponent<CoinsFlightController>(flight =>
        {
            flight.targetRoot = flight.Transform;
            flight.coinPrefab = Assets.Load<SceneObject>(FlyingStar)!;
            flight.flyingCoinsCount = 4;
            flight.flightOutTime = .22f;
            flight.flightTime = .3f;
        });
        var top = Kit.Group(stage, "Confetti").At(Anchors.Top, 0, -300);
        screen.fireworks = AddConfetti(top, 90);
        screen.rewardParticle = AddConfetti(Kit.Group(stage, "Coin Confetti").At(Anchors.Top, 0, PanelY), 60);
        var rain = Kit.Group(screen.Transform, "Paper Rain").At(Anchors.Top, 0, 40);
        screen.startParticles = [AddConfetti(rain, 0, static scraps =>
        {
            scraps.IsLooping = true;
            scraps.Rate = 2.2f;
            scraps.Bursts = [];
            scraps.Duration = 3;
            scraps.Source = ParticleSource.Box;
            scraps.SourceSize = new(Canvas.Width, 0, 0);
            scraps.Speed = (-1.4f, -.8f);
            scraps.Lifetime = (9, 12);
            scraps.Gravity = default;
            scraps.Drag = 0;
            scraps.Size = (.09f, .17f);
        })];
        screen.confettiDropSound = new() { soundKey = "Confetti" };
    }

    static Particles AddConfetti(Transform parent, int count, Action<Particles>? prepare = null) =>
        Kit.Confetti(parent, EffectsOrder, count, scraps =>
        {
            scraps.AddComponent<RelativeSortingOrder>(order => order.order = EffectsOrder);
            prepare?.Invoke(scraps);
        });
}
