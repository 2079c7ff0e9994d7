using Engine;
using static Gameplay.GoblinSceneVariant;

namespace Gameplay.Construction;

/// <summary>Final scene in which a goblin guards the princess.</summary>
public sealed class ConstructionFinalScenePrincess : ConstructionFinalSceneGoblin
{
    [Authored] public PrincessActor princess = null!;

    static SoundHelper Sound => Env.Instance.Sound;

    public override GoblinSceneVariant ResolveSceneVariant() =>
        ResolveRotation("Princess", Threatening, HandHit, SwordInToe, SwordHit, ScaryGoblin);

    public override List<GoblinSceneVariant> GetAllowedSceneVariants() => [HandHit, SwordInToe, SwordHit, Threatening, ScaryGoblin];

    public override void Init()
    {
        base.Init();
        Sound.GoblinPrincessStart.Play(Transform.Position);
        princess.Face.SetState(princess.Faces.Idle);
    }

    protected override SoundTrackSingle? SoundOf(GoblinSceneVariant variant) => variant switch
    {
        HandHit => Sound.GoblinPrincessHit,
        SwordHit => Sound.GoblinPrincessSwordHit,
        SwordInToe => Sound.GoblinPrincessSwordInToe,
        ScaryGoblin => Sound.GoblinPrincessScary,
        Threatening => Sound.GoblinPrincessThreatening,
        _ => null,
    };

    protected override void DoScene()
    {
        // The scare frightens her too, so she doesn't rejoice.
        if (SceneVariant != ScaryGoblin) goblinAnimationEventsListener.AddListener(() => princess.Rejoice());
        base.DoScene();
    }

    protected override void DoScaryScene()
    {
        princess.Animator.SetTrigger(ScaryKey);
        princess.Events.AddListener(() => princess.Face.SetState(princess.Faces.Angry));
        base.DoScaryScene();
    }
}
