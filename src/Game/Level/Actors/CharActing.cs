/*
 * Turns a final scene into a face, an animator trigger and, where the caller must be told of a
 * moment, a listener for animation events. Only the chest punch and the goblin scenes use the
 * callback; the other scenes ignore it. Goblin scenes go on to FightGoblin, and both of its
 * branches finish in Triumph, the same dance and happy face that the intro uses.
 */
using Engine;
using Engine.Animation;
using Faces;
using Modules.UiKit;
using FinalScene = Gameplay.Character.CharController.FinalScene;

namespace Gameplay.Character;

/// <summary>The hero's animations and faces in the final scenes.</summary>
sealed class CharActing(CharController hero)
{
    static readonly int PunchChestKey = Animator.IdOf("PunchChest"), DanceChestKey = Animator.IdOf("DanceChest"),
        DancePrincessKey = Animator.IdOf("DancePrincess"), DanceArtifactKey = Animator.IdOf("DanceArtifact"),
        GoblinHitKey = Animator.IdOf("GoblinHandHit"), GoblinSwordHitKey = Animator.IdOf("GoblinSwordHit"),
        GoblinThreateningKey = Animator.IdOf("GoblinThreatening"), GoblinSwordInToe = Animator.IdOf("GoblinSwordInToe"),
        GoblinScary = Animator.IdOf("GoblinScary"), ChestSceneVariantKey = Animator.IdOf("ChestSceneVariant");

    /// <summary>
    /// These four are read from the hero once, at construction, so his parts must be assigned
    /// before this object is created.
    /// </summary>
    readonly FaceController face = hero.face;
    readonly PlayerFaces faces = hero.faces;
    readonly Animator animator = hero.animator;
    readonly AnimationEventsListener animationEvents = hero.animationEvents;

    /// <inheritdoc cref="CharController.DoFinalScene"/>
    public void Play(FinalScene scene, GoblinSceneVariant princessSceneVariant, Action? animationCallback, int chestSceneVariant)
    {
        switch (scene)
        {
            case FinalScene.Intro:
                face.SetState(faces.Happy);
                animator.SetTrigger(DancePrincessKey);
                break;
            case FinalScene.ChestPunch:
                face.SetState(faces.Threatening);
                // He may still have to return to idling after the last blow. That goes first, and would end a state played at once.
                animator.SetTrigger(PunchChestKey);
                // The wrapper gives the listener a real delegate even when the caller passed no
                // callback.
                animationEvents.AddListener(() => animationCallback?.Invoke());
                break;
            case FinalScene.Chest:
                face.SetState(faces.Chest);
                // The variant is set before the trigger so that it is already in place when the
                // dance starts.
                animator.SetNumber(ChestSceneVariantKey, chestSceneVariant);
                // A trolley's first catch asks for the cheer in the same frame, which would cut the dance short.
                animator.ResetTrigger(CharController.WinKey);
                animator.SetTrigger(DanceChestKey);
                break;
            case FinalScene.Artifact:
                face.SetState(faces.Artifact);
                animator.SetTrigger(DanceArtifactKey);
                break;
            case FinalScene.Goblin:
                FightGoblin(princessSceneVariant, animationCallback);
                break;
        }
    }

    void FightGoblin(GoblinSceneVariant variant, Action? animationCallback)
    {
        // Variants listed here need a single event; null sends the rest to the two-event hit
        // below.
        int? oneStep = variant switch
        {
            GoblinSceneVariant.SwordInToe => GoblinSwordInToe,
            GoblinSceneVariant.ScaryGoblin => GoblinScary,
            GoblinSceneVariant.Threatening => GoblinThreateningKey,
            _ => null,
        };
        if (oneStep is { } act)
        {
            face.SetState(faces.Threatening);
            animator.SetTrigger(act);
            // Here one event does both jobs: the dance starts first, then the caller hears of it.
            // In the hit below the caller is told at the blow, before the dance.
            animationEvents.AddListener(() =>
            {
                Triumph();
                animationCallback?.Invoke();
            });
            return;
        }
        // A hit has two events: the blow, and the end of the animation.
        animator.SetTrigger(variant == GoblinSceneVariant.SwordHit ? GoblinSwordHitKey : GoblinHitKey);
        // The first event is the blow: a light tap, then the callback.
        animationEvents.AddListener(() =>
        {
            Env.Instance.Taptic.Make(HapticPreset.LightImpact);
            // Registered only once the blow has landed, so that Triumph waits for the second
            // event. Added up front, it would answer the blow itself and cut the hit animation
            // short.
            animationEvents.AddListener(Triumph);
            animationCallback?.Invoke();
        });
    }

    /// <summary>
    /// A heavier tap than the blow's marks the win.
    /// </summary>
    void Triumph()
    {
        Env.Instance.Taptic.Make(HapticPreset.HeavyImpact);
        animator.SetTrigger(DancePrincessKey);
        face.SetState(faces.Happy);
    }
}
