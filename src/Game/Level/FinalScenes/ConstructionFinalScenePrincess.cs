using Engine;
using Engine.Animation;

namespace Gameplay.Construction;

/// <summary>The goblin guards the princess.</summary>
public sealed class ConstructionFinalScenePrincess : ConstructionFinalSceneGoblin
{
    static readonly int ScaryKey = Animator.IdOf("Scary");

    [Authored] public PrincessActor princess = null!;

    protected override string Kind => "Princess";

    protected override GoblinSceneVariant[] Rotation { get; } =
        [GoblinSceneVariant.Threatening, GoblinSceneVariant.HandHit, GoblinSceneVariant.SwordInToe, GoblinSceneVariant.SwordHit,
            GoblinSceneVariant.ScaryGoblin];

    static SoundHelper Sound => Env.Instance.Sound;

    public override void Init()
    {
        base.Init();
        Sound.GoblinPrincessStart.Play(Transform.Position);
        princess.Face.SetState(princess.Faces.Idle);
    }

    protected override SoundTrackSingle? SoundOf(GoblinSceneVariant way) => way switch
    {
        GoblinSceneVariant.HandHit => Sound.GoblinPrincessHit,
        GoblinSceneVariant.SwordHit => Sound.GoblinPrincessSwordHit,
        GoblinSceneVariant.SwordInToe => Sound.GoblinPrincessSwordInToe,
        GoblinSceneVariant.ScaryGoblin => Sound.GoblinPrincessScary,
        GoblinSceneVariant.Threatening => Sound.GoblinPrincessThreatening,
        _ => null,
    };

    protected override void DoScene()
    {
        // She takes the boo personally.
        if (SceneVariant != GoblinSceneVariant.ScaryGoblin) goblinAnimationEventsListener.AddListener(() => princess.Rejoice());
        base.DoScene();
    }

    protected override void DoScaryScene()
    {
        princess.Animator.SetTrigger(ScaryKey);
        princess.Events.AddListener(() => princess.Face.SetState(princess.Faces.Angry));
        base.DoScaryScene();
    }
}
