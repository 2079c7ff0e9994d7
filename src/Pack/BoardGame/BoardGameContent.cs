using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Engine.Sound;
using static Modules.UiKit.FlowKit.Tessel.RollControlsLayout;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The template of the board game. Its four lap rewards stand at the quarters of the bar.</summary>
sealed class BoardGameContent : ContentModule
{
    const float BlendSeconds = .2f, BumpSeconds = .16f, KnobSeconds = .14f, PopSeconds = .25f;

    /// <summary>From the throw until the die lies; the number stays as long again.</summary>
    const float NumberDelay = .65f;

    static IEnumerable<int> Faces => Enumerable.Range(1, 6);

    public override void Register() => UiItemTemplate.RegisterScreen<UiMonopolyScreen>(UiScreenType.Monopoly, Build);

    static void Build(UiMonopolyScreen screen)
    {
        var layout = new BoardLayout(screen.Transform, .25f, .5f, .75f, 1);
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
        screen.rollCurrencyAmountText = controls.Rolls;
        screen.rollButtonRootEffect = controls.RollBurst;
        screen.screenAnimator = controls.Animator;
        screen.tutorialAnimator = controls.Hint.GetComponent<Animator>()!;
        screen.purchaseRollCurrencyButton = offers.Purchase;
        screen.rollCurrencyForPurchaseAmountText = offers.PurchaseAmount;
        screen.PurchasePriceText = offers.Price;
        screen.rvButtonWithTimer = offers.VideoCard.AddComponent<MonopolyRvButtonWithTimer>(video =>
        {
            video.rollCurrencyRvButton = offers.Video;
            video.rollCurrencyForRwAmountText = offers.VideoAmount;
            video.rollCurrencyForRwAfterCooldownAmountText = offers.WaitingAmount;
            video.timeToNextRwText = offers.WaitingTime;
            video.adsRollButtonRoot = offers.VideoCard.SceneObject;
            video.adsRollAvailableRoot = offers.Ready.SceneObject;
            video.adsRollCooldownRoot = offers.Waiting.SceneObject;
        });
        UiItemTemplate.AddSound(controls.Auto, "Switch");
        screen.autoRollSwitcher = controls.Auto.AddComponent<MonopolyAutoRollSwitcher>(switcher =>
        {
            switcher.button = controls.Auto;
            switcher.toggleRectTransform = controls.AutoKnob;
            switcher.toEnableAnimation = TweenPresets.Move(KnobSeconds, KnobOff, KnobOn);
            switcher.toDisableAnimation = TweenPresets.Move(KnobSeconds, KnobOn, KnobOff);
            switcher.visualData = [new() { graphic = controls.AutoGroove, enabledColor = GrooveOn, disabledColor = GrooveOff }];
        });
    }

    static MonopolyDeskElement AddCell(BoardCellLayout layout) => layout.Root.AddComponent<MonopolyDeskElement>(cell =>
    {
        FillElement(cell, layout.Icon, layout.Amount);
        cell.type = layout.IsCorner ? MonopolyDeskElement.ColorType.Yellow : MonopolyDeskElement.ColorType.Blue;
        cell.backUpRectTransform = layout.Top.Rect;
        cell.backUpBlendImage = Blended(layout.Top, EventSprites.Of(BoardCellLayout.SpentPicture));
        cell.backDownBlendImage = Blended(layout.Base, EventSprites.Spent(BoardCellLayout.BasePicture));
        cell.stepRootEffect = layout.StepBurst;
        cell.announcer = layout.Announcer.AddAnnouncer();
        cell.deskElementBumpAnimation = TweenPresets.Move(BumpSeconds, BoardCellLayout.Lowered, BoardCellLayout.Raised);
    });

    static MonopolyLapsElement AddLapReward(LapRewardLayout layout) => layout.Back.AddComponent<MonopolyLapsElement>(element =>
    {
        FillElement(element, layout.Icon, layout.Amount);
        // The icon's slot fits any native size by itself.
        element.ScaleIconSkinsMultiplier = 1;
        element.backBlendImage = Blended(layout.Back, EventSprites.Spent(LapRewardLayout.BackPicture));
        element.lapsInfoBlendImage = Blended(layout.Tag, EventSprites.Spent(LapRewardLayout.TagPicture));
        element.lapsTextInfo = layout.Laps;
        element.claimDoneIcon = layout.Done.SceneObject;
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

    static BlendImage Blended(Image image, Sprite? spent) => image.AddComponent<BlendImage>(blend => blend.secondSprite = spent);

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
        bar.laspScaleAnimation = TweenPresets.Scale(BumpSeconds, 1, 1.15f);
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

    static MonopolyCharacter AddCharacter(BoardLayout layout) => layout.HeroPlace.AddComponent<MonopolyCharacter>(character =>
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
