using Engine;
using Engine.Animation;
using Engine.Rendering;
using Faces;
using Modules.UiKit;

namespace Gameplay.Construction;

/// <summary>The princess in the scenes that she is part of.</summary>
public sealed class PrincessActor : Component
{
    [Authored] public FaceController Face = null!;
    [Authored] public PrincessFaces Faces = null!;
    [Authored] public Animator Animator = null!;
    [Authored] public AnimationEventsListener Events = null!;
    [Authored] public Particles Kisses = null!;

    /// <summary>She jumps for joy and blows a kiss.</summary>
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
