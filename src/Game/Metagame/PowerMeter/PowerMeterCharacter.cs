/*
 * Keeps the hero's body, hammer and face in step during a strike. Enabling creates the skin and
 * hands it to the faces controller, and disabling takes both back. Each strike override runs the
 * base version and then Swing, while events of the hammer's clips return through Hammer_OnEvent.
 */
using Engine;
using Engine.Animation;
using Gameplay.Character;
using Metagame;
using Modules.UiKit;

/// <summary>The hero with the hammer. He wears the skin that was current when the meter opened.</summary>
public sealed class PowerMeterCharacter : PowerMeterCharacterController
{
    [Authored] public Transform CharacterRoot = null!;
    [Authored] public Animator hummerAnimator = null!;
    [Authored] public AnimatorController powerMeterAnimatorController = null!;
    [Authored] public PowerMeterCharacterFacesController facesController = null!;

    /// <summary>
    /// Null while disabled, and also while enabled if the skin couldn't be loaded.
    /// </summary>
    CharController? activeSkin;

    // For developers: each plays a swing without striking the meter.
    public void Hit1() => PowerMeter_OnHitStart(1);
    public void Hit2() => PowerMeter_OnHitStart(2);
    public void Hit3() => PowerMeter_OnHitStart(3);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        hummerAnimator.EventFired += Hammer_OnEvent;
        activeSkin = BoothHero.Create(CharacterRoot, powerMeterAnimatorController);
        animator = activeSkin?.Animator;
        facesController.Init(activeSkin, activeSkin?.face);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        hummerAnimator.EventFired -= Hammer_OnEvent;
        // The faces let go of the skin before it is destroyed.
        facesController.DeInit();
        BoothHero.Remove(ref activeSkin);
    }

    protected override void PlayHit()
    {
        base.PlayHit();
        Swing(HitLight, 1);
    }

    protected override void PlaySuperHit()
    {
        base.PlaySuperHit();
        Swing(HitMedium, 2);
    }

    protected override void PlayMegaHit()
    {
        base.PlayMegaHit();
        Swing(HitHeavy, 3);
    }

    /// <summary>
    /// The strike, 1 to 3, picks the face clip.
    /// </summary>
    void Swing(int trigger, int strike)
    {
        hummerAnimator.SetTrigger(trigger);
        facesController.PlayHit(strike);
    }

    void Hammer_OnEvent(ClipEvent clipEvent)
    {
        // The clips' event names must equal these method names, so renaming a method silently cuts
        // its link. Other events are ignored.
        if (clipEvent.Name == nameof(Charging)) Charging();
        else if (clipEvent.Name == nameof(Discharge)) Discharge();
    }
}
