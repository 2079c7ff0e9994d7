using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Foundation;

/// <summary>
/// The player of a cartoon's clip "Story". The clip moves props and actors; its events "Name(State)" set an actor's animation.
/// </summary>
public sealed class CartoonStage : Component
{
    const string Story = "Story";

    /// <summary>Half the size of the area that must stay in view, in world units.</summary>
    const float HalfHeight = 6.6f, HalfWidth = 4.8f;

    [Authored] public Skeleton skeleton = null!;
    [Authored] public Camera camera = null!;

    protected override void OnCreated()
    {
        camera.Depth = Env.Instance.UI.Config.MessagesCameraDepth;
        skeleton.EventFired += (_, cue) => skeleton.Bone(cue.Name)?.GetComponent<Animator>()?.Play(cue.Text!);
        skeleton.Set(Story);
        Fit();
    }

    protected override void OnFrame() => Fit();

    void Fit() => camera.Size = MathF.Max(HalfHeight, HalfWidth / Screen.Aspect);
}
