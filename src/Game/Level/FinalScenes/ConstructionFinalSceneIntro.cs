using Engine;
using Engine.Animation;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>Final scene of the first level, in which the princess waits.</summary>
public sealed class ConstructionFinalSceneIntro : ConstructionFinalSceneVariant
{
    const float KissDelay = .5f;

    static readonly int FlirtKey = Animator.IdOf("IdleFlirt");

    [Authored] public PrincessActor princess = null!;

    Action onFinished = delegate { };

    public override void Init()
    {
        princess.Face.SetState(princess.Faces.Happy);
        princess.Animator.SetTrigger(FlirtKey);
    }

    public override void StartActions(CharController character, int rewardedMoney, Action onFinished)
    {
        this.onFinished = onFinished;
        DespawnTransportAndItems(character);
        DoPrincessAnimation();
        character.DoFinalScene(CharController.FinalScene.Intro, GoblinSceneVariant.None, null, 0);
    }

    /// <summary>Plays her joy and her kiss. The scene ends with that animation, not on a timer.</summary>
    public void DoPrincessAnimation()
    {
        princess.Rejoice(onFinished);
        TimerComponent.Create(SceneObject, KissDelay, () => Env.Instance.Sound.PrincessKiss.Play(Transform.Position));
    }
}
