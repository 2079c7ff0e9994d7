using Art;
using Art.Controls;
using Art.Rewards;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Metagame;

/// <summary>The template of the single chest: on a stage between curtains, with its gift in a frame above it.</summary>
static class SingleChestTemplate
{
    public const string Model = Booth.Parts + "PrizeChest";

    const float GiftY = -404, ChestY = -870;

    public static void Build(UiScreenSingleChest screen)
    {
        const float IdleScale = 1.08f, IdleSeconds = .7f;
        var stage = Booth.CreateStage(screen.Transform, Fairground.Gift);
        var frame = AddGift(screen, stage);
        var place = AddChest(screen, stage);
        screen.giftOpenConfetti = RewardEffects.Confetti(frame, count: 45);
        screen.giftOpenConfetti.PlaysOnEnable = true;
        Booth.Deactivate(screen.giftOpenConfetti);
        AddClaim(screen, stage, place);
        screen.rewardButton = AddOffer(stage);
        screen.iconIdleAnimation = new()
        {
            beginValue = Vector3.One,
            endValue = new(IdleScale),
            duration = IdleSeconds,
            easeType = Ease.InOutSine,
            loop = true,
            loopType = LoopKind.Yoyo,
            shouldUseUnscaledDeltaTime = true,
        };
        screen.shineScaleDelay = .3f;
        screen.openChestSoundSettings = new() { soundKey = PrizeChest.OpeningSound };
        UiItemTemplate.AddSound(screen, "BoothOpen", UiSoundTriggerType.OnEnable);
    }

    /// <returns>The gift's frame.</returns>
    static RectTransform AddGift(UiScreenSingleChest screen, RectTransform stage)
    {
        const float RaysSize = 620, FrameSize = 330, GiftSize = 240, AmountWidth = 200, AmountY = -84;
        Kit.Rays(stage, RaysSize).Put(0, GiftY);
        screen.headerGiftText = Booth.Title(stage, "");
        var frame = Booth.Painted(stage, "Gift", Fairground.Medallion, FrameSize, FrameSize).Put(0, GiftY);
        screen.giftImage = Booth.RewardImage(frame, GiftSize);
        screen.rewardAmountText = Kit.Text(frame, "", TextStyles.Title.At(FontSizes.DisplayMedium), AmountWidth);
        screen.rewardAmountText.Rect.AnchoredPosition = new(0, AmountY);
        screen.giftImage.AddComponent<PrizeShifter>(shifter =>
        {
            shifter.For = screen.rewardAmountText.SceneObject;
            shifter.Scale = .68f;
            shifter.Shift = new(0, 32);
        });
        Booth.Deactivate(screen.rewardAmountText);
        return frame;
    }

    /// <returns>Where the chest stands.</returns>
    static RectTransform AddChest(UiScreenSingleChest screen, RectTransform stage)
    {
        const float ShadowWidth = 560, ShadowHeight = 110, ShadowY = ChestY - 116, Scale = 330, Tilt = 14, LidY = 150;
        Booth.Painted(stage, "Shadow", Fairground.Shadow, ShadowWidth, ShadowHeight).Put(0, ShadowY);
        var place = Kit.Group(stage, "Chest").Put(0, ChestY);
        screen.chestModel = Assets.Load<ChestAnimator>(Model)!;
        screen.chestRoot = Booth.ModelRoot(place, Scale, Tilt);
        Booth.DrawAboveScreen(screen.chestRoot.Show("Drum", Stall.Drum, Materials.Toy()).SceneObject);
        var lid = Kit.Group(place, "Lid").At(Anchors.Center, 0, LidY);
        screen.shineSystem = RewardEffects.Twinkle(lid, radius: 240, rate: 7);
        screen.chestParticleSystems = [RewardEffects.Puff(lid, count: 30, speed: 700), RewardEffects.Confetti(lid, count: 78)];
        return place;
    }

    /// <summary>For a screen that hands the gift over itself, without the popup.</summary>
    static void AddClaim(UiScreenSingleChest screen, RectTransform stage, RectTransform chest)
    {
        const float RewardY = 220, RewardSize = 230;
        var reward = Booth.Foreground(chest, "Reward").At(Anchors.Center, 0, RewardY);
        screen.rewardPanel = reward.SceneObject;
        screen.rewardIcon = Booth.RewardImage(reward, RewardSize);
        var claim = Kit.Filling(stage, "Claim");
        screen.giftClaimPanel = claim.SceneObject;
        screen.claimButton = Booth.MainButton(claim, "CLAIM");
        Booth.Deactivate(reward, claim);
    }

    static CompositeRewardedVideoButton AddOffer(RectTransform stage)
    {
        const float Y = Booth.ButtonY - 47;
        var offer = Widgets.VideoOffer(stage, "OPEN", "OPEN", "No, thanks");
        offer.Put(0, Y);
        offer.rewardButton!.AddComponent<Pulse>();
        offer.freeRewardButton.AddComponent<Pulse>();
        return offer;
    }
}
