using Engine;
using Modules.UiKit;

namespace Metagame;

/// <summary>The templates of the single chest's screen and model.</summary>
sealed class SingleChestContent : ContentModule
{
    const string Model = Booth.Parts + "PrizeChest";
    const float IdleScale = 1.08f, IdleSeconds = .7f, ClaimDelay = .3f;

    public override void Register()
    {
        UiItemTemplate.RegisterScreen<UiScreenSingleChest>(UiScreenType.SingleChest, BuildScreen);
        Assets.Register(Model, static () => PrizeChest.Make(null).SceneObject);
    }

    static void BuildScreen(UiScreenSingleChest screen)
    {
        var layout = new SingleChestLayout(screen.Transform);
        screen.rewardButton = layout.Open;
        screen.headerGiftText = layout.Header;
        screen.giftClaimPanel = layout.ClaimPanel;
        screen.claimButton = layout.Claim;
        screen.giftImage = layout.Gift;
        screen.giftOpenConfetti = layout.Confetti;
        screen.chestParticleSystems = layout.OpenEffects;
        screen.shineSystem = layout.Shine;
        screen.rewardPanel = layout.RewardPanel;
        screen.rewardIcon = layout.RewardIcon;
        screen.rewardAmountText = layout.Amount;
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
        screen.shineScaleDelay = ClaimDelay;
        screen.chestModel = Assets.Load<ChestAnimator>(Model)!;
        screen.chestRoot = layout.ChestRoot;
        screen.openChestSoundSettings = new() { soundKey = PrizeChest.OpeningSound };
        UiItemTemplate.AddSound(screen, "BoothOpen", UiSoundTriggerType.OnEnable);
    }
}
