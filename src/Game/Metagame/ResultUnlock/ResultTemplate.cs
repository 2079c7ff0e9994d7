/*
 * Builds the result screen in code and hands its parts to the fields of CustomResultUnlock, which
 * runs the show. Build lays the backdrop and the stage first, then calls one method for each
 * section: coins, target, stars and effects. The coins and the target share one place, as do their
 * buttons, so the screen has to show them in turn. MakeFlyingStar makes the separate prefab that
 * AddEffects loads for the star flight.
 */
using Art;
using Art.Controls;
using Art.Rewards;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.UiKit;

namespace Metagame;

/// <summary>The template of the result screen: stars over turning rays, and below them first the coins, then the next building.</summary>
static class ResultTemplate
{
    /// <summary>
    /// The key under which the star is registered and loaded. It must be registered before Build
    /// runs.
    /// </summary>
    public const string FlyingStar = "effects/FlyingStar";
    const float RaysSize = 860, RaysY = -310, TitleWidth = 616, TitleY = -132;
    const float PanelWidth = 620, PanelY = -690, ButtonsY = -1010, ButtonScale = 1.22f;

    /// <summary>Relative sorting orders: bursts fly in front of the screen, and the endless rain falls behind its texts.</summary>
    const int EffectsOrder = 30, RainOrder = -1;

    /// <summary>
    /// From left to right, which is also the order of the star indexes. The outer two mirror each
    /// other, 32 units below the middle one and leaning by 12 degrees.
    /// </summary>
    static readonly StarSlot[] starSlots =
    [
        new(X: -190, Y: -338, Size: 168, Angle: 12),
        new(X: 0, Y: -306, Size: 224, Angle: 0),
        new(X: 190, Y: -338, Size: 168, Angle: -12),
    ];

    public static SceneObject MakeFlyingStar()
    {
        const float Size = 46;
        var star = RectTransform.Make("Star");
        star.SizeDelta = new(Size);
        var image = star.AddComponent<Image>();
        image.Icon = "star";
        // A star in flight must not catch taps meant for the buttons under it.
        image.IsHitTestable = false;
        return star.SceneObject;
    }

    /// <summary>
    /// AddTarget has to run before AddEffects, which hangs the star flight on the reward image made
    /// there.
    /// </summary>
    public static void Build(CustomResultUnlock screen)
    {
        screen.GetComponent<Canvas>()!.FillsWindow = true;
        // Opaque, since the level behind it is no longer drawn.
        ScreenLayers.CachedBackdrop(screen.Transform, EveningGorge.Paint);
        screen.AddComponent<CrossFadeTransitions>();
        var stage = Kit.DesignFrame(screen.Transform);
        Kit.Rays(stage, RaysSize).Rect.At(Anchors.Top, 0, RaysY);
        screen.moneyWidget = Booth.Money<CustomMoneyWidget>(screen.Transform);
        Kit.Text(stage, "LEVEL COMPLETE", TextStyles.ArchedTitle, TitleWidth).Rect.At(Anchors.Top, 0, TitleY);
        AddCoins(screen, stage);
        AddTarget(screen, stage);
        AddStars(screen, stage);
        AddEffects(screen, stage);
    }

    static void AddStars(CustomResultUnlock screen, RectTransform stage)
    {
        var root = Kit.Filling(stage, "Stars");
        screen.starsRoot = root.SceneObject;
        // Stars and sounds are added in pairs, so that an index means the same star in both lists.
        // The sound keys count from 1: index 0 plays ResultBigStars_1.
        for (int i = 0; i < starSlots.Length; i++)
        {
            var star = starSlots[i];
            var slot = Kit.Group(root, $"Star {i + 1}", star.Size, star.Size).At(Anchors.Top, star.X, star.Y);
            slot.LocalAngles = new(0, 0, star.Angle);
            screen.stars.Add(new()
            {
                back = Kit.Icon(slot, "star-empty", star.Size),
                icon = Kit.Icon(slot, "star", star.Size),
                particle = AddConfetti(slot, count: 21),
            });
            screen.starSounds.Add(new() { soundKey = $"ResultBigStars_{i + 1}" });
        }
        screen.starsAnimationDuration = .45f;
        screen.starsAnimationTimeOffset = .25f;
        // A star grows from nothing to 1.12 of its size at .62 of the curve, then settles at 1.
        screen.starsScaleCurve = new(new CurveKey(0, 0), new CurveKey(.62f, 1.12f), new CurveKey(1, 1));
    }

    static void AddCoins(CustomResultUnlock screen, RectTransform stage)
    {
        // The coin, the gap and the amount take 110 + 18 + 280 = 408 of the panel's 620 units,
        // which leaves room for the padding.
        const float Height = 250, Padding = 40, Gap = 18, CoinSize = 110, AmountWidth = 280, AmountHeight = 120, MultiplierWidth = 90;
        var frame = Kit.Panel(stage, PaintFrame, PanelWidth, Height, "Coins").Rect.At(Anchors.Top, 0, PanelY);
        screen.moneyRewardComponent = frame.SceneObject;
        var row = Kit.Filling(frame, "Row", Padding);
        row.AddComponent<HorizontalLayoutGroup>(line =>
        {
            line.Spacing = Gap;
            line.Alignment = Anchors.Center;
            line.SizesWidth = true;
        });
        // The row sets the widths of its children, so the coin has to state its own.
        Kit.Icon(row, "coin", CoinSize).AddComponent<LayoutElement>(element => element.PreferredWidth = CoinSize);
        var amountStyle = TextStyles.Title.At(FontSizes.DisplayXLarge) with { Shadow = 0 };
        screen.moneyRewardLabel = Kit.Text(row, "", amountStyle, AmountWidth, AmountHeight);

        // The buttons hang on the stage and not on the panel, so that their canvas group can fade
        // them without the coins.
        var group = Kit.Filling(stage, "Coin Buttons");
        screen.coinsRewardButtonGroup = group.AddComponent<CanvasGroup>();
        screen.coinsRewardedButton = AddOffer(group, "CLAIM", "CLAIM", "Just collect");
        screen.coinsRewardedButtonObject = screen.coinsRewardedButton.SceneObject;
        screen.coinsRewardedButton.rewardButton!.AddComponent<Pulse>();
        // The multiplier goes into the row that holds the button's caption, so it stands beside
        // "CLAIM" and moves with it.
        var captionRow = screen.coinsRewardedButton.rewardButton!.Caption().Transform.Parent!;
        screen.moneyRewardMultiplierLabel =
            Kit.Text(captionRow, "", TextStyles.Button.At(FontSizes.DisplaySmall).In(Palette.Gold, Tone.Gold.Face), MultiplierWidth);
    }

    static void AddTarget(CustomResultUnlock screen, RectTransform stage)
    {
        const float Height = 260, SheetHeight = 230, BuildingSize = 176, BuildingX = 108, BuildingY = 4;
        const float TextLeft = 206, NameWidth = 330, NameY = -64, BarWidth = 380, BarY = -120;
        const float StarSize = 48, CountLeft = 264, CountWidth = 300, CountY = -174;
        // At the same height as the coin panel, which it replaces.
        var root = Kit.Group(stage, "Target", PanelWidth, Height).At(Anchors.Top, 0, PanelY);
        screen.starsRewardRoot = root.SceneObject;
        var sheet = Kit.Panel(root, Surfaces.Sheet, PanelWidth, SheetHeight, "Next building").Rect;
        screen.shapeImageTransform = sheet;
        screen.receiveScale = 1.05f;
        screen.receiveDuration = .14f;
        // Stars above the price are kept for the next building, so the label must count them too.
        screen.canOverChargeProgress = true;
        // Both images have the same place and size. The back one is added first, so that the front
        // one covers more of it as its fill grows.
        screen.rewardBackImage = AddImage(sheet);
        screen.rewardImage = AddImage(sheet);
        screen.rewardImage.FillKind = FillKind.Vertical;
        screen.errorSpriteFront = Assets.Load<Sprite>("icons/star");
        screen.errorSpriteBack = Assets.Load<Sprite>("icons/star-empty");
        // For stars without a target.
        screen.rewardImage.Sprite = screen.errorSpriteFront;
        screen.rewardBackImage.Sprite = screen.errorSpriteBack;
        var name = Kit.Text(sheet, "Next building", TextStyles.Label.At(FontSizes.XLarge), NameWidth);
        name.Align = Align.Left;
        // Positions are those of centres, so half the width is added to align left edges: 206 +
        // 330 / 2 = 371 for the name and 206 + 380 / 2 = 396 for the bar. The star ends at 206 +
        // 48 = 254, ten units before the count.
        name.Rect.At(Anchors.TopLeft, TextLeft + NameWidth / 2, NameY);
        var bar = Kit.Progress(sheet, 0, Tone.Gold, BarWidth);
        bar.Rect.At(Anchors.TopLeft, TextLeft + BarWidth / 2, BarY);
        // The bar takes its value from the image, so only the image's fill has to be animated.
        bar.AddComponent<FillBar>(follower =>
        {
            follower.bar = bar;
            follower.followed = screen.rewardImage;
        });
        Kit.Icon(sheet, "star", StarSize).Rect.At(Anchors.TopLeft, TextLeft + StarSize / 2, CountY);
        screen.starsCountLabel = Kit.Text(sheet, "", TextStyles.Label.At(FontSizes.XLarge), CountWidth);
        screen.starsCountLabel.Align = Align.Left;
        screen.starsCountLabel.Rect.At(Anchors.TopLeft, CountLeft + CountWidth / 2, CountY);

        var group = Kit.Filling(stage, "Star Buttons");
        screen.starsRewardButtonGroup = group.AddComponent<CanvasGroup>();
        // The 3 is plain text here, so change it together with the bonus it announces.
        screen.starsRewardedButton = AddOffer(group, "+3 {star}", "+3 {star}", "CONTINUE");
        screen.starsRewardedButtonObject = screen.starsRewardedButton.SceneObject;
        // This button and the next share one place, so only one of them may be visible at a time.
        screen.starsContinueButton = AddMain(group, "CONTINUE");
        screen.builderButton = AddMain(group, "{hammer} BUILD");

        static Image AddImage(RectTransform sheet)
        {
            var image = Kit.Picture(sheet, "Building", BuildingSize, BuildingSize);
            image.Rect.At(Anchors.Left, BuildingX, BuildingY);
            return image;
        }
    }

    static CompositeRewardedVideoButton AddOffer(RectTransform group, string video, string free, string skip)
    {
        var offer = Widgets.VideoOffer(group, video, free, skip);
        ((RectTransform)offer.Transform).At(Anchors.Top, 0, ButtonsY).LocalScale = new(ButtonScale);
        return offer;
    }

    /// <summary>
    /// Puts a lone button at the height of the offer's video button. The offer is scaled, so the
    /// offset inside it is scaled too: -1010 + 47 * 1.22 = -952.66.
    /// </summary>
    static Button AddMain(RectTransform group, string text)
    {
        const float OfferButtonY = 47;
        var button = Kit.MainButton(group, text);
        button.Rect.At(Anchors.Top, 0, ButtonsY + OfferButtonY * ButtonScale).LocalScale = new(ButtonScale);
        return button;
    }

    static void PaintFrame(Painter paint)
    {
        Surfaces.Wood(paint, paint.Area, 40, joints: true);
        var sheet = paint.Area.Cut(22, 22, 22, 30);
        // Painted from back to front. The ink box is 4 units wider on each side and shows as an
        // outline, and its radius of 28 = 24 + 4 keeps the corners' curves parallel.
        paint.Box(sheet.Widen(4), 28, Palette.Ink);
        paint.Box(sheet, 24, Palette.Cream, Color.Hex(0xFAE6C3));
    }

    static void AddEffects(CustomResultUnlock screen, RectTransform stage)
    {
        const float FireworksY = -300, RainY = 40, RainWidth = 1.5f * Canvas.Width;
        // As a child of the reward image and its own target, the flight ends on the building
        // wherever the panel stands.
        screen.starsFlightController = Kit.Group(screen.rewardImage.Transform, "Flight").AddComponent<CoinsFlightController>(flight =>
        {
            flight.targetRoot = flight.Transform;
            flight.coinPrefab = Assets.Load<SceneObject>(FlyingStar)!;
            flight.flyingCoinsCount = 4;
            flight.flightOutTime = .22f;
            flight.flightTime = .3f;
        });
        var top = Kit.Group(stage, "Confetti").At(Anchors.Top, 0, FireworksY);
        screen.fireworks = AddConfetti(top, count: 90);
        screen.rewardParticle = AddConfetti(Kit.Group(stage, "Coin Confetti").At(Anchors.Top, 0, PanelY), count: 60);
        var rain = Kit.Group(screen.Transform, "Paper Rain").At(Anchors.Top, 0, RainY);
        // A steady stream in place of a burst, hence the count of 0 and the empty Bursts. At 3.3
        // pieces a second that live 9 to 12 seconds, some 30 to 40 are in the air once the rain
        // has settled in.
        screen.startParticles = [AddConfetti(rain, count: 0, RainOrder, static particles =>
        {
            particles.IsLooping = true;
            particles.Rate = 3.3f;
            particles.Bursts = [];
            particles.Duration = 3;
            particles.Shape = EmitterShape.Box;
            particles.ShapeSize = new(RainWidth, 0, 0);
            // Without gravity or drag a piece keeps its starting speed, so this range alone sets
            // the pace of the fall.
            particles.Speed = (-1.4f, -.8f);
            particles.Lifetime = (9, 12);
            particles.Gravity = default;
            particles.Drag = 0;
            particles.Size = (.09f, .17f);
        })];
        screen.confettiDropSound = new() { soundKey = "Confetti" };
    }

    /// <summary>
    /// The prepare action runs last, so it can override the settings of a common burst, as the rain
    /// does.
    /// </summary>
    static Particles AddConfetti(Transform parent, int count, int order = EffectsOrder, Action<Particles>? prepare = null) =>
        Kit.Confetti(parent, order, count, particles =>
        {
            particles.AddComponent<RelativeSortingOrder>(relative => relative.order = order);
            prepare?.Invoke(particles);
        });

    /// <summary>
    /// X and Y are measured from the top centre of the stars' root, and Size serves as both width
    /// and height.
    /// </summary>
    readonly record struct StarSlot(float X, float Y, float Size, float Angle);
}
