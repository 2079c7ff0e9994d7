using Engine;
using Engine.Animation;

namespace Gameplay.Character;

// The acting in final scenes.
public sealed partial class CharController
{
    const string PunchChestKey = "PunchChest";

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

    /// <param name="scene">The scene to act.</param>
    /// <param name="princessSceneVariant">The variant of a goblin scene.</param>
    /// <param name="animationCallback">Called at the decisive event of a punch or a goblin scene; may be null.</param>
    /// <param name="chestSceneVariant">The index of the dance at a chest.</param>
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
                animator.Play(PunchChestKey);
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
        // A hit has two events: the blow, and the end of the animation.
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
