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

    protected override void DoScene()
    {
        // She takes the boo personally.
        if (SceneVariant != GoblinSceneVariant.ScaryGoblin) goblinAnimationEventsListener.AddListener(() => princess.Rejoice());
        base.DoScene();
    }

    protected override void DoHitScene()
    {
        (SceneVariant == GoblinSceneVariant.HandHit ? Sound.GoblinPrincessHit : Sound.GoblinPrincessSwordHit).Play(Transform.Position);
        base.DoHitScene();
    }

    protected override void DoThreateningScene()
    {
        Sound.GoblinPrincessThreatening.Play(Transform.Position);
        base.DoThreateningScene();
    }

    protected override void DoSwordInToe()
    {
        Sound.GoblinPrincessSwordInToe.Play(Transform.Position);
        base.DoSwordInToe();
    }

    protected override void DoScaryScene()
    {
        Sound.GoblinPrincessScary.Play(Transform.Position);
        princess.Animator.SetTrigger(ScaryKey);
        princess.Events.AddListener(() => princess.Face.SetState(princess.Faces.Angry));
        base.DoScaryScene();
    }
}
