using Art;
using Art.Controls;
using Art.Events;
using Art.Rewards;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The templates of the shop screen and of its scene view.</summary>
public sealed class ShopContent : ContentModule
{
    /// <summary>The view's skins and animations, for <see cref="IShopScreenSettings"/>.</summary>
    public const string PlainSkin = "Plain", FestiveSkin = "Festive", Talking = "Talk", Greeting = "Greet";

    const string View = "Pack/ShopView";
    const float StallX = 96, GroundY = 716, StallScale = 176, AsideX = -236, AsideY = 560;
    const float SlotsY = 970, SlotStep = 232, SlotWidth = 212, SlotHeight = 320, ButtonWidth = 188, ButtonHeight = 88;

    public override void Register()
    {
        UiItemTemplate.RegisterScreen<ShopScreen>(UiScreenType.Shop, BuildScreen);
        Assets.Register(View, BuildView);
    }

    static void BuildScreen(ShopScreen screen)
    {
        const float MedalSize = 200, SpeechWidth = 220, SpeechHeight = 130;
        var stage = Booth.Begin(screen.Transform, Fairground.Shop);
        Booth.Painted(stage, "Shadow", Fairground.Shadow, 480, 40).Put(StallX + 30, GroundY - 4);

        var shop = Kit.Filling(stage, "Shop Text");
        Booth.Title(shop, "BARGAINS");
        Kit.Speech(shop, "Take your\npick!", SpeechWidth, SpeechHeight, tail: .8f).Put(AsideX, AsideY);
        screen.shopTextRoot = shop.SceneObject;

        var lottery = Kit.Filling(stage, "Best Prize");
        Booth.Title(lottery, "PICK A CHEST!");
        var medal = Booth.Painted(lottery, "Medal", Fairground.Medallion, MedalSize, MedalSize).Put(AsideX, AsideY);
        screen.bestPrizeImage = Booth.Picture(medal, MedalSize * .72f);
        screen.bestPrizeImage.AddComponent<Breathing>();
        Kit.Text(medal, "BEST PRIZE", TextStyles.Heading.At(38), SpeechWidth).Rect.At(Anchors.Bottom, 0, -26);
        screen.bestPrizeRoot = lottery.SceneObject;

        for (int i = -1; i <= 1; i++)
            screen.slots.Add(Kit.Group(stage, "Slot", SlotWidth, SlotHeight).Put(i * SlotStep, SlotsY)
                .AddComponent<ShopScreenSlot>(BuildSlot));
        screen.hideButton = Kit.Button(stage, "", Tone.Night, 300, 72);
        screen.hideButton.Put(0, Booth.SkipY);
        screen.hideButtonText = screen.hideButton.Caption();
        screen.hideCanvasGroup = screen.hideButton.AddComponent<CanvasGroup>();
        screen.hud = CurrencyBarLayout.AddBoothHud(screen.Transform);
        screen.shopViewPrefab = Assets.Load<SceneObject>(View)!;
        screen.openScreenSound = new() { soundKey = "ShopkeeperGreeting" };
    }

    static void BuildSlot(ShopScreenSlot slot)
    {
        var root = slot.Transform;
        var card = Booth.Painted(root, "Card", static paint => Fairground.Card(paint, Tone.Gold), SlotWidth, SlotHeight);
        slot.rewardRoot = card.SceneObject;
        (slot.rewardImage, slot.currencyRewardImage, slot.rewardAmount) = AddPrize(card);
        AddChest(slot);

        var foot = Kit.Group(root, "Foot").At(Anchors.Bottom, 0, 0);
        slot.rewardedVideoButton = Widgets.VideoButton<SingleRewardedVideoButton>(foot, "", Tone.Go, ButtonWidth, ButtonHeight);
        slot.buttonText = slot.rewardedVideoButton.rewardButton!.Caption();
        slot.rewardedVideoButtonRoot = slot.rewardedVideoButton.SceneObject;
        slot.videoButtonCanvasGroup = slot.rewardedVideoButton.AddComponent<CanvasGroup>();

        slot.currencyButton = Kit.Button(foot, "", Tone.Gold, ButtonWidth, ButtonHeight);
        slot.currencyButtonRoot = slot.currencyButton.SceneObject;
        var face = slot.currencyButton.GetComponent<BlockFace>()!.Top!;
        slot.currencyImage = Booth.Picture(face, 46);
        slot.currencyImage.Rect.At(Anchors.Center, -48, 0);
        slot.currencyCount = Kit.Text(face, "", TextStyles.Button.At(40), 96);
        slot.currencyCount.Rect.At(Anchors.Center, 26, 0);

        var mark = Booth.Painted(foot, "Mark", static paint => Bevel.Draw(paint, paint.Area, 36, Tone.Go, lip: 6), 72, 72);
        Kit.Icon(mark, "check", 52).Rect.At(Anchors.Center, 0, 3);
        slot.rewardGotMark = mark.AddComponent<CanvasGroup>();
        slot.fxTrailStartPosition = root;
        slot.buttonEffect = RewardEffects.Puff(foot, count: 16, speed: 380);
        slot.rewardEffect = RewardEffects.Puff(root, count: 28, speed: 460);
        slot.openSlotSound = new() { soundKey = "Buy" };
    }

    static void AddChest(ShopScreenSlot slot)
    {
        const float ChestScale = 150, ChestTilt = 16, LowY = -110, HighY = -60;
        var place = Kit.Ground(slot.Transform, static paint => paint.Disc(paint.Area.Center, 70, Palette.Gold.Fade(.4f), blur: 40),
            SlotWidth, SlotHeight, "Lottery");
        slot.lotteryImageRoot = place.SceneObject;
        slot.lotteryButton = place.AddComponent<Button>();
        slot.startPosition = Kit.Group(place.Transform, "Start").At(Anchors.Center, 0, LowY);
        slot.endPosition = Kit.Group(place.Transform, "End").At(Anchors.Center, 0, HighY);
        slot.lotteryElementRoot = Kit.Group(place.Transform, "Chest");
        Booth.Painted(slot.lotteryElementRoot, "Shadow", Fairground.Shadow, 190, 40);
        var skeleton = slot.lotteryElementRoot.SceneObject.AddEventSkeleton("LotteryChest");
        var model = Booth.Actor(Booth.Floor(Kit.Group(slot.lotteryElementRoot, "Stand"), ChestScale, ChestTilt), "Chest", "PrizeChest");
        model.IsUnscaled = true;
        Understudy.AddTo(model, skeleton);
        slot.lotteryElementController = skeleton.AddComponent<LotteryElementController>(chest =>
        {
            chest.skeletonGraphics = skeleton;
            chest.idleSkeletonAnimation = "Idle";
            chest.openSkeletonAnimation = "Open";
            chest.openSound = new() { soundKey = "PrizeChestOpening" };
        });
        slot.lotteryRewardRoot = Kit.Group(place.Transform, "Prize");
        (slot.lotteryRewardImage, slot.currencyLotteryRewardImage, slot.lotteryRewardAmount) = AddPrize(slot.lotteryRewardRoot);
        // This chest rattles before it bursts.
        slot.lotteryRewardScaleDelay = ChestAnimator.OpeningTime;
        slot.chestHideScaleDelay = ChestAnimator.OpeningTime;
    }

    static (Image Item, Image Coins, Label Amount) AddPrize(Transform parent)
    {
        var item = Booth.Picture(parent, 188, "Item");
        item.Rect.At(Anchors.Center, 0, 20);
        var coins = Booth.Picture(parent, 120, "Coins");
        coins.Rect.At(Anchors.Center, 0, 50);
        var amount = Kit.Text(parent, "", TextStyles.Title.At(56), ButtonWidth);
        amount.Rect.At(Anchors.Center, 0, -50);
        return (item, coins, amount);
    }

    static SceneObject BuildView()
    {
        const float GlitterHeight = 260;
        var view = Kit.Group(null, "Shop View").Fill();
        var ground = Kit.Group(Kit.Stage(view), "Ground").Put(StallX, GroundY);
        var floor = Booth.Floor(ground, StallScale, 12);
        Booth.Stand(floor.Show("Stall", Stall.Build, Materials.Toy()).SceneObject);
        var keeper = Booth.Actor(floor, "Shopkeeper", "ShopkeeperSelling");
        keeper.Transform.LocalPosition = Stall.Keeper;

        var festive = Kit.Group(ground, "Glitter").At(Anchors.Center, 0, GlitterHeight);
        RewardEffects.Twinkle(festive, radius: 240, rate: 12, playsAtOnce: true);
        festive.SceneObject.Tag = FestiveSkin;
        Booth.Hide(festive);

        var skeleton = ground.SceneObject.AddEventSkeleton("ShopCharacter", Talking);
        skeleton.Skins = [PlainSkin, FestiveSkin];
        Understudy.AddTo(keeper, skeleton);
        return view.AddComponent<ShopCharacterInitializer>(character => character.animation = skeleton).SceneObject;
    }
}
