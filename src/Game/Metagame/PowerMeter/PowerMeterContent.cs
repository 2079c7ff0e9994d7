using Art.Rewards;
using Engine;
using Engine.Animation;
using Gameplay;
using Modules.UiKit;

namespace Metagame;

/// <summary>The template of the power meter.</summary>
sealed class PowerMeterContent : ContentModule
{
    /// <summary>Seconds between the end of a shelf's animation and the popup, for each strike. The bell may ring out.</summary>
    static readonly float[] popupDelays = [.1f, .2f, .4f];

    static IEnumerable<int> Strikes => Enumerable.Range(1, HighStriker.Strikes);

    public override void Register() => UiItemTemplate.RegisterScreen<PowerMeterScreen>(UiScreenType.PowerMeter, BuildScreen);

    static void BuildScreen(PowerMeterScreen screen)
    {
        var layout = new PowerMeterLayout(screen.Transform);
        screen.moneyCounter = layout.Purse;
        screen.closeButton = layout.Close;
        screen.freeHitButton = layout.FreeHit;
        screen.superHitRewardedButton = layout.SuperHit;
        screen.megaHitRewardedButton = layout.MegaHit;
        screen.hitSoundSettings =
            [.. Strikes.Select(static strike => new Modules.UiKit.SoundSettings { soundKey = $"StrikerHit{strike}" })];
        screen.hitSoundDelays = [.. PowerMeterLayout.StrikeDelays];
        screen.powerMeterController = AddMeter(layout);
        AddCharacter(layout);
        RouletteSpritesController.AddTo(screen, layout.Shelves.Select(static shelf => shelf.Picture));
        UiItemTemplate.AddSound(screen, "BoothOpen", UiSoundTriggerType.OnEnable);
    }

    static PowerMeterController AddMeter(PowerMeterLayout layout)
    {
        var root = layout.EffectsRoot;
        root.SceneObject.Layer = Layers.Interface;
        root.AddComponent<PowerMeterEffects>(effects =>
        {
            effects.idleFrame = layout.FrameGlitter;
            effects.idleSign = layout.SignGlitter;
            effects.wiresSign = layout.SignSparks;
        });
        return root.AddComponent<CustomPowerMeterController>(meter =>
        {
            meter.root = root;
            meter.animator = layout.Meter;
            meter.animations = new()
            {
                idle = HighStriker.Idle,
                fillProgress = HighStriker.Fill,
                fillProgressEvent = HighStriker.FillEvent,
                states = [.. Strikes.Select(StateOf)],
                lampLightEffectPrefab = Effect(RewardEffects.Lamp),
                lampExplodeEffectPrefab = Effect(RewardEffects.LampBurst),
            };
            meter.slots = [.. Strikes.Select(strike => AddSlot(layout, strike))];
            meter.delayBeforUnlockScreen = popupDelays;
        });
    }

    static PowerMeterAnimationState StateOf(int strike) => new()
    {
        hit = HighStriker.Hit(strike),
        slot = HighStriker.Win(strike),
        rewardBone = HighStriker.PrizeBone(strike),
        delay = PowerMeterLayout.StrikeDelays[strike - 1],
        lamps =
        [
            .. PowerMeterLayout.LampDelays.Select((delay, row) =>
                new PowerMeterLampsAnimationState { lightBones = HighStriker.LampBones(strike, row), enableDelay = delay }),
        ],
        rewardReachEffect = Effect(RewardEffects.PrizeBurst),
    };

    static PowerMeterRewardSlot AddSlot(PowerMeterLayout layout, int strike)
    {
        var shelf = layout.Shelves[strike - 1];
        return shelf.Picture.AddComponent<PowerMeterRewardSlot>(slot =>
        {
            slot.image = shelf.Picture;
            slot.rewardText = shelf.Amount;
            slot.powerMeterAnimator = layout.Meter;
            slot.textSlotName = HighStriker.AmountSlot(strike);
            slot.textAttachmentName = HighStriker.AmountPlate;
        });
    }

    static void AddCharacter(PowerMeterLayout layout)
    {
        var root = layout.CharacterRoot.Parent!;
        var effects = root.AddComponent<PowerMeterCharacterEffects>(made =>
        {
            made.charging = layout.Charging;
            made.godRays = layout.RewardGlow;
            made.hitEffectRoot = layout.BlowRoot;
            foreach (int strike in Strikes) made.states.Add(new() { hitEffectPrefab = Effect(RewardEffects.Blow(strike)) });
        });
        root.AddComponent<PowerMeterCharacter>(character =>
        {
            character.effects = effects;
            character.CharacterRoot = layout.CharacterRoot;
            character.hummerAnimator = layout.Hammer;
            character.powerMeterAnimatorController = Assets.Load<AnimatorController>(PowerMeterLayout.HeroAnimator)!;
            character.facesController = AddFaces(new SceneObject("Faces", root));
        });
    }

    static PowerMeterCharacterFacesController AddFaces(SceneObject holder)
    {
        var clips = Assets.Load<AnimatorController>("Animation/StrikingFaces")!;
        return holder.AddComponent<PowerMeterCharacterFacesController>(faces =>
        {
            faces.facesAnimations = holder.AddComponent<Animator>(animator => animator.Controller = clips);
            faces.hit1Animation = clips.Find("Hit1")!.Clip;
            faces.hit2Animation = clips.Find("Hit2")!.Clip;
            faces.hit3Animation = clips.Find("Hit3")!.Clip;
        });
    }

    static SceneObject Effect(string template) => Assets.Load<SceneObject>(template)!;
}
