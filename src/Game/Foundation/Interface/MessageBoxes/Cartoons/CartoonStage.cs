using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Foundation;

/// <summary>
/// Plays the clip "Story" once. It moves things and actors; its events "Name(State)" tell an actor what to do. Meanwhile the
/// rest of the world and the interface below the box are not drawn.
/// </summary>
public sealed class CartoonStage : Component
{
    const string Story = "Story";

    /// <summary>All that happens lies in this height and width, seen from the middle.</summary>
    const float HalfHeight = 8.6f, HalfWidth = 4.8f;

    readonly List<Component> others = [];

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

    protected override void OnEnabled()
    {
        int order = Canvas.Of(Transform)!.SortingOrder;
        foreach (var other in Camera.Active) if (other.Target == null && other.Depth < camera.Depth) others.Add(other);
        foreach (var other in Renderable.Active) if (other is Canvas { IsRoot: true } && other.SortingOrder < order) others.Add(other);
        foreach (var other in others) other.Enabled = false;
    }

    protected override void OnDisabled()
    {
        foreach (var other in others) if (other != null) other.Enabled = true;
        others.Clear();
    }

    void Fit() => camera.Size = MathF.Max(HalfHeight, HalfWidth / Screen.Aspect);
}
