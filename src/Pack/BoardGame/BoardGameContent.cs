using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Engine.Sound;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The template of the board game. Its four lap rewards are at the quarters of the bar.</summary>
sealed class BoardGameContent : ContentModule
{
    const float BlendSeconds = .2f, BumpSeconds = .16f, PopSeconds = .25f;

    /// <summary>Seconds from the throw until the die comes to rest. The number then shows for the same time.</summary>
    const float NumberDelay = .65f;

    static IEnumerable<int> Faces => Enumerable.Range(1, 6);

    public override void Register() => UiItemTemplate.RegisterScreen<UiMonopolyScreen>(UiScreenType.Monopoly, Build);

    static void Build(UiMonopolyScreen screen)
    {
        var layout = new BoardLayout(screen.Transform, lapShares: [.25f, .5f, .75f, 1]);
        screen.characterStartMoveDelay = Hops.AfterThrow;
        screen.delayBetweenSteps = Hops.Pause;
        screen.delayBetweenStepsNewLaps = Hops.LapPause;
        screen.autoRolldelays = .5f;
        screen.lastRewardApplyDelay = .6f;
        screen.closeButton = layout.Close;
        screen.uiCurrencyHud = layout.Currencies.AddHud(CurrencyKeys.All);
        screen.lapsRewards = [.. layout.Laps.Rewards.Select(AddLapReward)];
        screen.elements = [.. layout.Cells.Select(AddCell)];
        screen.die = AddDie(layout.Die);
        screen.rollDropWeight = [.. Faces.Select(static face => new RandomExtentions.DropWeight { value = face, weight = 1 })];
        screen.lapFinishRootEffect = layout.LapBurst;
        screen.eventTimer = layout.Timer.Root.AddComponent<MonopolyEventTimer>(timer => timer.eventTimeLeftText = layout.Timer.Time);
        screen.monopolyLapsBar = AddLapsBar(layout.Laps);
        screen.rollResultAnnouncer = AddNumber(layout);
        screen.character = AddCharacter(layout);
        screen.characterJumpSound = new() { soundKey = "BoardHop" };
        screen.lapFinishSound = new() { soundKey = "BarFull" };
        screen.diceThrowSound = new() { soundKey = "DieThrow" };
        screen.openScreenSound = new() { soundKey = "ShineUp" };
        screen.vibrationOnCharacterJump = AddFeedback(screen, "JewelrySingle", HapticPreset.Selection);
        screen.vibrationOnCharacterLastStep = AddFeedback(screen, "CoinsCollected", HapticPreset.LightImpact);
        AddControls(screen, layout.Controls);
    }

    static void AddControls(UiMonopolyScreen screen, RollControlsLayout controls)
    {
        var offers = controls.Offers;
        screen.rollButton = controls.Roll;
        screen.rollCurrencyAmountText = controls.RollCount;
        screen.rollButtonRootEffect = controls.RollBurst;
        screen.screenAnimator = controls.Animator;
        screen.tutorialAnimator = controls.Hand.GetComponent<Animator>()!;
        screen.autoRollSwitcher = controls.AutoRoll;
        screen.purchaseRollCurrencyButton = offers.Purchase;
        screen.rollCurrencyForPurchaseAmountText = offers.PurchaseGoods.Amount;
        screen.PurchasePriceText = offers.Price;
        screen.rvButtonWithTimer = offers.VideoCard.AddComponent<MonopolyRvButtonWithTimer>(video =>
        {
            video.rollCurrencyRvButton = offers.Video;
            video.rollCurrencyForRwAmountText = offers.VideoGoods.Amount;
            video.rollCurrencyForRwAfterCooldownAmountText = offers.CooldownGoods.Amount;
            video.timeToNextRwText = offers.CooldownTime;
            video.adsRollButtonRoot = offers.VideoCard.SceneObject;
            video.adsRollAvailableRoot = offers.Ready.SceneObject;
            video.adsRollCooldownRoot = offers.Cooldown.SceneObject;
        });
    }

    static MonopolyDeskElement AddCell(BoardCellLayout layout) => layout.Root.AddComponent<MonopolyDeskElement>(cell =>
    {
        FillElement(cell, layout.Icon, layout.Amount);
        cell.type = layout.IsCorner ? MonopolyDeskElement.ColorType.Yellow : MonopolyDeskElement.ColorType.Blue;
        cell.backUpRectTransform = layout.Tile.Rect;
        cell.backUpBlendImage = AddBlend(layout.Tile, EventSprites.Of(BoardCellLayout.ClaimedSprite));
        cell.backDownBlendImage = AddBlend(layout.Base, EventSprites.Spent(BoardCellLayout.BaseSprite));
        cell.stepRootEffect = layout.StepBurst;
        cell.announcer = layout.Announcer;
        cell.deskElementBumpAnimation = TweenPresets.Move(BumpSeconds, BoardCellLayout.Lowered, BoardCellLayout.Raised);
    });

    static MonopolyLapsElement AddLapReward(LapRewardLayout layout) => layout.Back.AddComponent<MonopolyLapsElement>(element =>
    {
        FillElement(element, layout.Icon, layout.Amount);
        // The icon's slot fits any native size by itself.
        element.ScaleIconSkinsMultiplier = 1;
        element.backBlendImage = AddBlend(layout.Back, EventSprites.Spent(LapRewardLayout.BackSprite));
        element.lapsInfoBlendImage = AddBlend(layout.Tag, EventSprites.Spent(LapRewardLayout.TagSprite));
        element.lapsTextInfo = layout.Laps;
        element.claimDoneIcon = layout.Check.SceneObject;
        element.idleEffect = layout.Twinkle;
        element.claimDoneAnimation = TweenPresets.Scale(PopSeconds, 0, 1, TweenPresets.Overshoot);
    });

    static void FillElement(MonopolyElement element, Image icon, Label amount)
    {
        element.textInfo = amount;
        element.icon = BlendImage.AddTo(icon);
        element.iconCurrencyTransform = icon.Transform;
        element.materialTextOutlineAnimation = TweenPresets.Tint(BlendSeconds, TextStyles.Count.OutlineColor,
            TextStyles.ButtonOff.OutlineColor);
        element.materialTextAnimation = TweenPresets.Tint(BlendSeconds, TextStyles.Count.Top, TextStyles.ButtonOff.Top);
        element.materialBlendAnimation = TweenPresets.Factor(BlendSeconds);
    }

    static BlendImage AddBlend(Image image, Sprite? claimed) => image.AddComponent<BlendImage>(blend => blend.secondSprite = claimed);

    static MonopolyDie AddDie(Die model) => model.Root.AddComponent<MonopolyDie>(die =>
    {
        die.diceRoot = model.Root;
        die.diceAnimator = model.Animator;
        die.diceNumbersTransform = model.Faces;
        die.rollData =
            [.. Faces.Select(static face => new MonopolyDie.DieRollData { rollNumber = face, diceNumbersRotation = Die.AnglesOf(face) })];
    });

    static MonopolyLapsBar AddLapsBar(LapBarLayout layout) => layout.Root.AddComponent<MonopolyLapsBar>(bar =>
    {
        bar.scaleLapsNumberRoot = layout.Sign;
        bar.lapsNumberText = layout.Count;
        bar.barFillImage = layout.Fill;
        bar.laspScaleAnimation = TweenPresets.Scale(BumpSeconds, from: 1, to: 1.15f);
        bar.lapsFillDuration = .5f;
    });

    static MonopolyRollResultAnnouncer AddNumber(BoardLayout layout) => layout.Number.AddComponent<MonopolyRollResultAnnouncer>(number =>
    {
        number.numberImage = layout.Number;
        number.numberShowScaleAnimation = TweenPresets.Scale(PopSeconds, 0, 1, TweenPresets.Overshoot);
        number.numberShowScaleAnimation.delay = NumberDelay;
        number.numberShowAlphaAnimation = TweenPresets.Factor(PopSeconds);
        number.numberShowAlphaAnimation.delay = NumberDelay;
        number.rollResultNumberRootEffect = layout.NumberBurst;
        number.rollResultNumberRootEffect.StartDelay = NumberDelay + PopSeconds / 2;
        number.rollData = [.. Faces.Select(static face =>
            new MonopolyRollResultAnnouncer.RollResultAnnouncerData { rollNumber = face, sprite = EventSprites.Of($"roll-{face}") })];
        number.diceResultSound = new() { soundKey = "BadgePop" };
    });

    static MonopolyCharacter AddCharacter(BoardLayout layout) => layout.HeroRoot.AddComponent<MonopolyCharacter>(character =>
    {
        character.skeletonGraphic = layout.Hero.Skeleton;
        character.idleAnimation = "Idle";
        character.jumpStartAnimation = "JumpStart";
        character.jumpFinishAnimation = "JumpFinish";
        character.idleEmotionAnimations = ["Scratch", "LookAround", "Wave"];
        character.characterMoveHorizontalCurveX = Hops.Across;
        character.characterMoveHorizontalCurveY = Hops.Arc;
        character.characterMoveVerticalCurveX = Hops.Across;
        character.characterMoveVerticalCurveY = Hops.Down;
        character.characterMoveVerticalCurveYUp = Hops.Up;
        character.characterMoveAnimation = TweenPresets.Move(Hops.Seconds);
    });

    static UiSoundPlayer AddFeedback(Component screen, string sound, HapticPreset vibration) => screen.AddComponent<UiSoundPlayer>(player =>
    {
        player.trigger = UiSoundTriggerType.None;
        player.customSoundKey = sound;
        player.vibrationType = vibration;
    });
}
