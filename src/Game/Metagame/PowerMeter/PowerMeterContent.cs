/*
 * Registers the power meter's screen and assembles it. BuildScreen gets the stage, shelves and
 * hammer from one StrikerLayout, then adds the money widget, the controls, the meter and the hero.
 * AddCharacter and AddFaces connect the hero to the layout's parts and to the clips of his faces.
 */
using Engine;
using Engine.Animation;
using Modules.UiKit;

namespace Metagame;

/// <summary>The template of the power meter.</summary>
sealed class PowerMeterContent : ContentModule
{
    /// <summary>Seconds between the end of a shelf's animation and the popup, for each strike. The bell may ring out.</summary>
    static readonly float[] popupDelays = [.1f, .2f, .4f];

    public override void Register() => UiItemTemplate.RegisterScreen<PowerMeterScreen>(UiScreenType.PowerMeter, BuildScreen);

    static void BuildScreen(PowerMeterScreen screen)
    {
        var layout = new StrikerLayout(screen.Transform);
        screen.moneyCounter = Booth.Money<CustomMoneyWidget>(screen.Transform);
        StrikerLayout.AddControls(screen, layout.Stage);
        var meter = layout.AddMeter<CustomPowerMeterController>();
        // The meter reads this array at Hits - 1, so it needs an entry for each strike: the third
        // waits .4 seconds.
        meter.delayBeforUnlockScreen = popupDelays;
        screen.powerMeterController = meter;
        AddCharacter(layout);
        RouletteSpritesController.AddTo(screen, layout.Shelves.Select(static shelf => shelf.Icon));
    }

    static void AddCharacter(StrikerLayout layout)
    {
        // The component sits on the parent, so the skin created under CharacterRoot is a child of
        // its object.
        var root = layout.CharacterRoot.Parent!;
        root.AddComponent<PowerMeterCharacter>(character =>
        {
            character.effects = layout.AddCharacterEffects<PowerMeterCharacterEffects>();
            character.CharacterRoot = layout.CharacterRoot;
            character.hummerAnimator = layout.Hammer;
            character.powerMeterAnimatorController = Assets.Load<AnimatorController>(StrikerLayout.HeroAnimator)!;
            character.facesController = AddFaces(new SceneObject("Faces", root));
        });
    }

    static PowerMeterCharacterFacesController AddFaces(SceneObject holder)
    {
        var clips = Assets.Load<AnimatorController>("Animation/StrikingFaces")!;
        return holder.AddComponent<PowerMeterCharacterFacesController>(faces =>
        {
            // The animator shares the object with the faces controller, because the clips' events
            // call the setters there.
            faces.facesAnimations = holder.AddComponent<Animator>(animator => animator.Controller = clips);
            // The state names must exist in the asset, since a missing one fails here while the
            // template is built.
            faces.hit1Animation = clips.Find("Hit1")!.Clip;
            faces.hit2Animation = clips.Find("Hit2")!.Clip;
            faces.hit3Animation = clips.Find("Hit3")!.Clip;
        });
    }
}
