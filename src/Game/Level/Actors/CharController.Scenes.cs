using Engine;
using Engine.Animation;

namespace Gameplay.Character;

/// <summary>How the hero acts at the end of a level.</summary>
public sealed partial class CharController
{
    static readonly int DanceChestKey = Animator.IdOf("DanceChest"), DancePrincessKey = Animator.IdOf("DancePrincess"),
        DanceArtifactKey = Animator.IdOf("DanceArtifact"), GoblinHitKey = Animator.IdOf("GoblinHandHit"),
        GoblinSwordHitKey = Animator.IdOf("GoblinSwordHit"), GoblinThreateningKey = Animator.IdOf("GoblinThreatening"),
        GoblinSwordInToe = Animator.IdOf("GoblinSwordInToe"), GoblinScary = Animator.IdOf("GoblinScary"),
        ChestSceneVariantKey = Animator.IdOf("ChestSceneVariant");

    public enum FinalScene { Intro, ChestPunch, Chest, Goblin, Artifact }

    public enum SpecialScene { Flowers }

    public void DoSpecialScene(SpecialScene scene)
    {
        BeginScene();
        if (scene == SpecialScene.Flowers) face.SetState(faces.Happy);
    }

    /// <param name="scene">What he does.</param>
    /// <param name="princessSceneVariant">How he deals with the goblin.</param>
    /// <param name="animationCallback">Called when his part in it is done, if others wait for it.</param>
    /// <param name="chestSceneVariant">Which dance he dances.</param>
    public void DoFinalScene(FinalScene scene, GoblinSceneVariant princessSceneVariant, Action? animationCallback, int chestSceneVariant)
    {
        BeginScene();
        switch (scene)
        {
            case FinalScene.Intro:
                face.SetState(faces.Happy);
                animator.SetTrigger(DancePrincessKey);
                break;
            case FinalScene.ChestPunch:
                face.SetState(faces.Threatening);
                animator.Play("PunchChest");
                animationEvents.AddListener(() => animationCallback?.Invoke());
                break;
            case FinalScene.Chest:
                face.SetState(faces.Chest);
                animator.SetNumber(ChestSceneVariantKey, chestSceneVariant);
                // A trolley's first catch asks for the cheer in the same frame, which would cut the dance short.
                animator.ResetTrigger(WinKey);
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

    void BeginScene()
    {
        bubble.Hide();
        isFaceOverriden = true;
    }

    void FightGoblin(GoblinSceneVariant variant, Action? animationCallback)
    {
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
            animationEvents.AddListener(() =>
            {
                Triumph();
                animationCallback?.Invoke();
            });
            return;
        }
        // The blow lands in the middle of the movement.
        animator.SetTrigger(variant == GoblinSceneVariant.SwordHit ? GoblinSwordHitKey : GoblinHitKey);
        animationEvents.AddListener(() =>
        {
            Env.Instance.Taptic.Make(HapticPreset.LightImpact);
            animationEvents.AddListener(Triumph);
            animationCallback?.Invoke();
        });
    }

    void Triumph()
    {
        Env.Instance.Taptic.Make(HapticPreset.HeavyImpact);
        animator.SetTrigger(DancePrincessKey);
        face.SetState(faces.Happy);
    }
}
