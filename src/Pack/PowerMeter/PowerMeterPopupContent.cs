/*
 * Registers two builders: one fills the popup with its buttons, effects and delays, the other
 * builds the room with the meter and the striking character. BuildPopup loads the room by its key
 * and hands it over as a prefab, which the popup instantiates at each Initialize. Both halves take
 * their timing from StrikerLayout.StrikeDelays, which keeps a strike's sound and its visible blow
 * together.
 */
using Art;
using Art.Controls;
using Art.Events;
using Art.Rewards;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The templates of the pack's power meter: the popup with its buttons, and the room that it creates for each showing.</summary>
sealed class PowerMeterPopupContent : ContentModule
{
    const string Room = "Pack/PowerMeterRoom";
    const float FadeSeconds = .2f, WindUpSeconds = .3f;

    /// <summary>
    /// The delay of the last strike's blow. The popup's flash and the character's smoke both wait
    /// for it, so they start together.
    /// </summary>
    static float MegaHitDelay => StrikerLayout.StrikeDelays[^1];

    public override void Register()
    {
        UiItemTemplate.RegisterPopup<TesselPowerMeterPopup>(UiPopupType.PowerMeter, BuildPopup);
        Assets.Register(Room, BuildRoom);
    }

    static void BuildPopup(TesselPowerMeterPopup popup)
    {
        var stage = Kit.DesignFrame(popup.Transform);
        // The caption is empty because the popup's Initialize picks it from the settings.
        popup.freeHitButton = Booth.MainButton(stage, "");
        popup.buttonLabel = popup.freeHitButton.Caption();
        popup.superHitRewardedButton = Booth.VideoOffer(stage, "SUPER HIT", "No, thanks");
        popup.megaHitRewardedButton = Booth.VideoOffer(stage, "MEGA HIT", "No, thanks");
        Booth.Deactivate(popup.superHitRewardedButton, popup.megaHitRewardedButton);
        // The popup indexes the groups and both effect arrays by strike, so this order must hold:
        // after one strike, ShowButtons(1) fades in group 1, the super hit. Alpha starts at 0
        // because hiding only ever lowers it.
        Component[] buttons = [popup.freeHitButton, popup.superHitRewardedButton, popup.megaHitRewardedButton];
        popup.buttonsCanvasGroup = Array.ConvertAll(buttons, static button => button.AddComponent<CanvasGroup>(group => group.Alpha = 0));
        popup.buttonsBlendAnimation = TweenPresets.Factor(FadeSeconds);
        var effectsRoot = Kit.Group(stage, "Button Effects").Put(0, Booth.ButtonY);
        popup.buttonsOnHitEffects = Array.ConvertAll(buttons, _ => RewardEffects.Puff(effectsRoot, count: 16, speed: 420));
        popup.buttonsShineEffects = Array.ConvertAll(buttons, _ => RewardEffects.Twinkle(effectsRoot, radius: 150, rate: 3));

        popup.uiCurrencyHud = CurrencyBarLayout.AddBoothHud(popup.Transform);
        popup.closeButton = Booth.CloseButton(popup.Transform);
        popup.hitSoundSettings = StrikerLayout.HitSounds;
        popup.hitSoundDelays = [.. StrikerLayout.StrikeDelays];
        popup.powerMeterRoomPrefab = Assets.Load<SceneObject>(Room)!;
        // Switched off only when a single strike goes straight to the top, past these two rewards.
        popup.passedRewardBones = [HighStriker.ShelfBone(1), HighStriker.ShelfBone(2)];
        // Closing starts this delay together with the .2 second fade, so the buttons are gone .15
        // seconds before the popup closes.
        popup.preHideDelay = .35f;
        popup.hoverPlateDelay = MegaHitDelay;
        popup.screenOpenSound = new() { soundKey = "ShineUp" };

        // Transparent and closed to clicks, so it can cover the popup without blocking the buttons
        // until the animator's "hit" plays.
        var flash = Kit.Filling(popup.Transform, "Flash").AddComponent<Image>(static image =>
        {
            image.Color = Palette.Cream.WithAlpha(0);
            image.IsHitTestable = false;
            image.Bleeds = true;
        });
        popup.SetAnimator(flash.SceneObject.AddEventAnimator("Flash"));
    }

    static SceneObject BuildRoom()
    {
        var room = Kit.Group(null, "Room").Fill();
        var layout = new StrikerLayout(room);
        layout.AddMeter<PowerMeterController>();
        var root = layout.CharacterRoot.Parent!;
        var skeleton = root.SceneObject.AddEventSkeleton("Striker", "Ready");
        // The meter counts the time to the blow in game time.
        skeleton.IsUnscaled = false;
        SkeletonCueListener.AddTo(Booth.Actor(layout.CharacterRoot, "Traveller", "HeroStriking"), skeleton);
        SkeletonCueListener.AddTo(layout.Hammer, skeleton);

        var effects = layout.AddCharacterEffects<TesselPowerMeterCharacterEffects>();
        effects.auraMonster = RewardEffects.Puff(layout.Charging.Transform.Parent!, count: 40, speed: 560);
        effects.hammerTrail = RewardEffects.Puff(layout.Charging.Transform.Parent!, count: 24, speed: 300);
        effects.fallSmoke = RewardEffects.Puff(layout.HitEffectRoot, count: 30, speed: 700);
        root.AddComponent<TesselPowerMeterCharacterController>(character =>
        {
            character.effects = effects;
            // The same object as the inherited field above; the strikes read this one, whose type
            // has the three added effects.
            character.masterEffects = effects;
            character.animation = skeleton;
            character.idle = "Ready";
            character.HitLight = "HitLight";
            character.HitMedium = "HitMedium";
            character.HitHeavy = "HitHeavy";
            // Read at the strike count minus 1, so each strike needs an entry.
            character.hit_ffectsDelays = [.. StrikerLayout.StrikeDelays];
            // auraSuperDelay stays 0, so the first strike's aura does not wait .3 seconds as the
            // effects of the other two do.
            character.auraMonsterDelay = WindUpSeconds;
            character.chargingDelay = WindUpSeconds;
            character.fallSmokeDelay = MegaHitDelay;
            character.rootShaker = layout.Meter.AddComponent<Shaker>();
            character.shakeSettings = Assets.Settings<PowerMeterShakeSettings>()!;
            character.auraSound = new() { soundKey = "ShineBurst" };
        });
        return room.SceneObject;
    }
}
