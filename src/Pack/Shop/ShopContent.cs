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
    const float StallX = 96, GroundY = -716, StallScale = 176, StallTilt = 12;

    /// <summary>The place beside the stall: the customer's in the shop, the best prize's in the lottery.</summary>
    const float AsideX = -232;
    const float SlotsY = -970, SlotStep = 232, SlotWidth = 212, SlotHeight = 320, ButtonWidth = 188, ButtonHeight = 88;

    public override void Register()
    {
        UiItemTemplate.RegisterScreen<ShopScreen>(UiScreenType.Shop, BuildScreen);
        Assets.Register(View, BuildView);
    }

    static void BuildScreen(ShopScreen screen)
    {
        const float Floor = 816, ShadowWidth = 480, ShadowHeight = 40, HideWidth = 300, HideHeight = 72;
        var stage = Booth.CreateStage(screen.Transform, static paint => Fairground.Shop(paint, Floor));
        Booth.Painted(stage, "Shadow", Fairground.Shadow, ShadowWidth, ShadowHeight).Put(StallX, GroundY);
        screen.shopTextRoot = BuildShopDressing(stage);
        AddLotteryDressing(screen, stage);
        for (int i = -1; i <= 1; i++)
            screen.slots.Add(Kit.Group(stage, "Slot", SlotWidth, SlotHeight).Put(i * SlotStep, SlotsY)
                .AddComponent<ShopScreenSlot>(BuildSlot));
        screen.hideButton = Kit.Button(stage, "", Tone.Night, HideWidth, HideHeight);
        screen.hideButton.Put(0, Booth.SkipY);
        screen.hideButtonText = screen.hideButton.Caption();
        screen.hideCanvasGroup = screen.hideButton.AddComponent<CanvasGroup>();
        screen.hud = CurrencyBarLayout.AddBoothHud(screen.Transform);
        screen.shopViewPrefab = Assets.Load<SceneObject>(View)!;
        screen.openScreenSound = new() { soundKey = "ShopkeeperGreeting" };
    }

    static SceneObject BuildShopDressing(Transform stage)
    {
        const float SpeechY = -428, SpeechWidth = 196, SpeechHeight = 104, FeetY = -770, ShadowWidth = 150, ShadowHeight = 30;
        var shop = Kit.Filling(stage, "Shop Text");
        Booth.Title(shop, "BARGAINS");
        Kit.Speech(shop, "Ooh,\nshiny!", SpeechWidth, SpeechHeight, tail: .7f).Put(AsideX - SpeechWidth / 10, SpeechY);
        Booth.Painted(shop, "Shadow", Fairground.Shadow, ShadowWidth, ShadowHeight).Put(AsideX, FeetY);
        Booth.Actor(Booth.ModelRoot(Kit.Group(shop, "Customer").Put(AsideX, FeetY), StallScale, StallTilt), "Traveller", "HeroShopping");
        return shop.SceneObject;
    }

    static void AddLotteryDressing(ShopScreen screen, Transform stage)
    {
        const float MedalY = -590, MedalSize = 210, RaysSize = 380, SignWidth = 236, SignHeight = 54;
        const float StepY = -1066, StepWidth = 690, StepHeight = 220, TreadDepth = 84, RiserInset = 10;
        var lottery = Kit.Filling(stage, "Lottery");
        screen.bestPrizeRoot = lottery.SceneObject;
        Booth.Title(lottery, "PICK A CHEST!");
        Kit.Rays(lottery, RaysSize).Put(AsideX, MedalY);
        var medal = Booth.Painted(lottery, "Medal", Fairground.Medallion, MedalSize, MedalSize).Put(AsideX, MedalY);
        screen.bestPrizeImage = Booth.RewardImage(medal, MedalSize * .74f);
        screen.bestPrizeImage.AddComponent<Pulse>();
        var sign = Kit.Group(lottery, "Caption").Put(AsideX, MedalY - MedalSize * .54f);
        Kit.Sign(sign, "BEST PRIZE", SignWidth, SignHeight, Tone.Danger);
        Booth.Painted(lottery, "Step", static paint => Fairground.Step(paint, tread: paint.Area.Cut(bottom: StepHeight - TreadDepth),
            riser: paint.Area.Cut(RiserInset, TreadDepth, RiserInset)), StepWidth, StepHeight).Put(0, StepY);
    }

    static void BuildSlot(ShopScreenSlot slot)
    {
        const float IconSize = 46, IconX = -48, PriceX = 26, PriceWidth = 96, MarkSize = 72;
        var root = slot.Transform;
        var card = Booth.Painted(root, "Card", static paint => Fairground.Card(paint, Tone.Gold), SlotWidth, SlotHeight);
        slot.rewardRoot = card.SceneObject;
        var prize = AddPrize(card);
        slot.rewardImage = prize.Item;
        slot.currencyRewardImage = prize.Coins;
        slot.rewardAmount = prize.Amount;
        AddChest(slot);

        var foot = Kit.Group(root, "Foot").At(Anchors.Bottom, 0, 0);
        slot.rewardedVideoButton = Widgets.VideoButton<SingleRewardedVideoButton>(foot, "", Tone.Go, ButtonWidth, ButtonHeight);
        slot.buttonText = slot.rewardedVideoButton.rewardButton!.Caption();
        slot.rewardedVideoButtonRoot = slot.rewardedVideoButton.SceneObject;
        slot.videoButtonCanvasGroup = slot.rewardedVideoButton.AddComponent<CanvasGroup>();

        slot.currencyButton = Kit.Button(foot, "", Tone.Gold, ButtonWidth, ButtonHeight);
        slot.currencyButtonRoot = slot.currencyButton.SceneObject;
        var face = slot.currencyButton.Face();
        slot.currencyImage = Booth.RewardImage(face, IconSize);
        slot.currencyImage.Rect.At(Anchors.Center, IconX, 0);
        slot.currencyCount = Kit.Text(face, "", TextStyles.Button, PriceWidth);
        slot.currencyCount.Rect.At(Anchors.Center, PriceX, 0);

        slot.rewardGotMark = Booth.CheckMark(foot, MarkSize).AddComponent<CanvasGroup>();
        slot.fxTrailStartPosition = root;
        slot.buttonEffect = RewardEffects.Puff(foot, count: 16, speed: 380);
        slot.rewardEffect = RewardEffects.Puff(root, count: 28, speed: 460);
        slot.openSlotSound = new() { soundKey = "Buy" };
    }

    static void AddChest(ShopScreenSlot slot)
    {
        const float ChestScale = 182, ChestTilt = 20, LowY = -44, HighY = -26, PrizeY = 44, ShadowWidth = 184, ShadowHeight = 40;
        const float GlowRadius = 70, GlowBlur = 40, LidFlightSeconds = .3f;
        var place = Kit.Panel(slot.Transform,
            static paint => paint.Disc(paint.Area.Center - new Vector2(0, PrizeY), GlowRadius, Palette.Gold.Fade(.5f), blur: GlowBlur),
            SlotWidth, SlotHeight, "Lottery");
        slot.lotteryImageRoot = place.SceneObject;
        slot.lotteryButton = place.AddComponent<Button>();
        slot.startPosition = Kit.Group(place.Transform, "Start").At(Anchors.Center, 0, LowY);
        slot.endPosition = Kit.Group(place.Transform, "End").At(Anchors.Center, 0, HighY);
        slot.lotteryElementRoot = Kit.Group(place.Transform, "Chest");
        Booth.Painted(slot.lotteryElementRoot, "Shadow", Fairground.Shadow, ShadowWidth, ShadowHeight);
        var skeleton = slot.lotteryElementRoot.SceneObject.AddEventSkeleton("LotteryChest");
        var stand = Kit.Group(slot.lotteryElementRoot, "Stand");
        place.AddComponent<HoverLift>(lift => lift.Lifted = stand);
        var model = Booth.Actor(Booth.ModelRoot(stand, ChestScale, ChestTilt), "Chest", "PrizeChest");
        model.IsUnscaled = true;
        SkeletonCueListener.AddTo(model, skeleton);
        slot.lotteryElementController = skeleton.AddComponent<LotteryElementController>(chest =>
        {
            chest.skeletonGraphics = skeleton;
            chest.idleSkeletonAnimation = "Idle";
            chest.openSkeletonAnimation = "Open";
            chest.openSound = new() { soundKey = "PrizeChestOpening" };
        });
        slot.lotteryRewardRoot = Kit.Group(Booth.Foreground(place.Transform, "Front").At(Anchors.Center, 0, PrizeY), "Prize");
        var prize = AddPrize(slot.lotteryRewardRoot);
        slot.lotteryRewardImage = prize.Item;
        slot.currencyLotteryRewardImage = prize.Coins;
        slot.lotteryRewardAmount = prize.Amount;
        // This chest rattles before it bursts.
        slot.lotteryRewardScaleDelay = ChestAnimator.OpeningTime;
        slot.chestHideScaleDelay = ChestAnimator.OpeningTime + LidFlightSeconds;
    }

    static PrizeView AddPrize(Transform parent)
    {
        const float ItemSize = 196, ItemY = 20, CoinsSize = 120, CoinsY = 50, AmountY = -46;
        var item = Booth.RewardImage(parent, ItemSize, "Item");
        item.Rect.At(Anchors.Center, 0, ItemY);
        var coins = Booth.RewardImage(parent, CoinsSize, "Coins");
        coins.Rect.At(Anchors.Center, 0, CoinsY);
        var amount = Kit.Text(parent, "", TextStyles.Title.At(FontSizes.DisplaySmall), ButtonWidth);
        amount.Rect.At(Anchors.Center, 0, AmountY);
        return new(item, coins, amount);
    }

    static SceneObject BuildView()
    {
        const float GlitterHeight = 260;
        var view = Kit.Group(null, "Shop View").Fill();
        var ground = Kit.Group(Kit.DesignFrame(view), "Ground").Put(StallX, GroundY);
        var keeper = Booth.AddStall(Booth.ModelRoot(ground, StallScale, StallTilt));

        var festive = Kit.Group(ground, "Glitter").At(Anchors.Center, 0, GlitterHeight);
        RewardEffects.Twinkle(festive, radius: 240, rate: 12, playsAtOnce: true);
        festive.SceneObject.Tag = FestiveSkin;
        Booth.Deactivate(festive);

        var skeleton = ground.SceneObject.AddEventSkeleton("ShopCharacter", Talking);
        skeleton.Skins = [PlainSkin, FestiveSkin];
        SkeletonCueListener.AddTo(keeper, skeleton);
        return view.AddComponent<ShopCharacterInitializer>(character => character.animation = skeleton).SceneObject;
    }

    sealed record PrizeView(Image Item, Image Coins, Label Amount);
}
