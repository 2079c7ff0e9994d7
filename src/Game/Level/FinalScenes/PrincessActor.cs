using Engine;
using Engine.Animation;
using Engine.Rendering;
using Faces;
using Modules.UiKit;

namespace Gameplay.Construction;

/// <summary>The princess's animator, face and kiss effect, shared by the scenes that she is in.</summary>
public sealed class PrincessActor : Component
{
    [Authored] public FaceController Face = null!;
    [Authored] public PrincessFaces Faces = null!;
    [Authored] public Animator Animator = null!;
    [Authored] public AnimationEventsListener Events = null!;
    [Authored] public Particles Kisses = null!;

    /// <summary>Plays her jump for joy and her kiss, stepping on at each animation event. The callback may be null.</summary>
    public void Rejoice(Action? onFinished = null)
    {
        Animator.SetTrigger(ConstructionFinalSceneGoblin.JoyKey);
        Face.SetState(Faces.Happy);
        Events.AddListener(() =>
        {
            Face.SetState(Faces.Kiss);
            Events.AddListener(() =>
            {
                Kisses.Clear(withChildren: true);
                Kisses.Play(withChildren: true);
                Events.AddListener(() =>
                {
                    Face.SetState(Faces.Happy);
                    onFinished?.Invoke();
                });
            });
        });
    }
}
