using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Foundation;

/// <summary>
/// Plays the clip "Story" once. It moves things and actors; its events "Name(State)" tell an actor what to do.
/// </summary>
public sealed class CartoonStage : Component
{
    const string Story = "Story";

    /// <summary>All that happens lies in this height and width, seen from the middle.</summary>
    const float HalfHeight = 8.6f, HalfWidth = 4.8f;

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
