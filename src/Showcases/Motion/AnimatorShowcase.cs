/*
 * Plays an endless round of a hero and a gate, both driven by animators. Build makes the ground,
 * the gate with its bar and lamps, and the hero, and then gives the hero's Traveller component the
 * gate's animator. From there Traveller.OnFrame runs the scene: it picks a step from the hero's x
 * position and the gate's "Open" flag. The two meet only through that flag and the name of the
 * gate's state.
 */
using Art;
using Engine;
using Engine.Animation;

namespace Showcases.Motion;

/// <summary>
/// A gate of plain objects and a hero, each with an animator: he walks up, it opens when he has waited, and he runs
/// through. Their states are files of "content/Animation".
/// </summary>
public sealed class AnimatorShowcase : Showcase
{
    /// <summary>
    /// The hero waits at Stop. He enters at -Edge and starts over once he reaches Edge.
    /// </summary>
    const float Stop = -.55f, Edge = 2.6f;

    public override void Build()
    {
        Diorama.AddCamera(LightingPresets.Day, new(0, .35f), 3.1f, new() { Tilt = .30f, PlayDepth = 40 }, light => light.ShadowSize = 12);
        new SceneObject("Ground").Transform.Show("Ledge", mesh =>
        {
            Diorama.AddLedge(mesh, 0, -2.6f);
            foreach (var (x, size) in new[] { (-1.3f, 1.5f), (-.7f, 1.1f), (1.5f, 1.7f) })
                Nature.Pine(mesh, new(x, 0, -1.6f), size, (int)(x * 9));
        }, Materials.Scenery, Materials.SceneryOrder, isStatic: true);

        var gate = new SceneObject("Gate").Transform;
        gate.Position = new(0, 0, .95f);
        gate.Show("Post", mesh => mesh.Paint(Palette.WoodDark).Box(.22f, 1.15f, .22f, .05f, new(0, .57f, 0)), Materials.Toy());
        var bar = new SceneObject("Bar", gate).Transform;
        bar.LocalPosition = new(0, .8f, -.75f);
        bar.Show("Look", mesh =>
        {
            for (int i = 0; i < 6; i++)
            {
                // Six pieces of .22 follow each other without a gap, from .1 to 1.42, in two
                // colours by turns.
                float x = .1f + i * .22f;
                mesh.Paint(i % 2 == 0 ? Palette.Coat : Palette.Cream).Beam(new(x, 0, 0), new(x + .22f, 0, 0), .1f, .1f, .03f);
            }
        }, Materials.Toy());
        // Both balls stand at the same point and differ in name and colour.
        foreach (var (name, color) in new[] { ("Stop", Palette.Coat), ("Go", Palette.Go) })
            gate.Show(name, mesh => mesh.Paint(color, .6f).Ball(0, 0, 0, .13f), Materials.Toy(2.2f, .6f))
                .Transform.LocalPosition = new(0, 1.28f, 0);
        gate.AddComponent<Animator>(animator =>
            animator.Controller = Assets.Load<AnimatorController>("Animation/Gate"));

        var hero = EngineObject.Instantiate(Assets.Load<SceneObject>("Rigs/Traveller")!, new Vector3(-Edge, 0, .45f), Quaternion.Identity);
        hero.AddComponent<Traveller>().Gate = gate.GetComponent<Animator>()!;
    }

    /// <summary>
    /// Moves the hero through walking up, waiting, running through and starting over. The step is
    /// worked out anew each frame, and patience is all that it has to remember.
    /// </summary>
    sealed class Traveller : Component
    {
        /// <summary>
        /// Assigned after AddComponent has returned, so OnCreated must not rely on it.
        /// </summary>
        public Animator Gate = null!;

        Animator animator = null!;
        /// <summary>
        /// Seconds spent waiting at the gate in this round; 0 means that the wait has not begun.
        /// </summary>
        float patience;

        protected override void OnCreated() => animator = GetComponent<Animator>()!;

        protected override void OnFrame()
        {
            float x = Transform.Position.X;
            // From -2.6 to -.55 at 1.5 units a second, the walk takes about 1.4 seconds.
            if (x < Stop) Go(1.5f);
            else if (!Gate.GetFlag("Open"))
            {
                // Fires as the wait begins; the time added next keeps it from firing again in the
                // same round.
                if (patience == 0) animator.SetTrigger("LookAround");
                patience += Time.Delta;
                // With the flag set, the next frame leaves this branch, but he runs only once the
                // gate's state is named "Opened".
                if (patience > 3.4f) Gate.SetFlag("Open", true);
            }
            else if (x < Edge) Go(Gate.State!.Name == "Opened" ? 4.7f : 0);
            else
            {
                // Wait, flag and position go back together. If the flag stayed set, he would run
                // through the next time without stopping.
                patience = 0;
                Gate.SetFlag("Open", false);
                Transform.Position = Transform.Position with { X = -Edge };
            }
        }

        void Go(float speed)
        {
            // Speed 0 means that the gate is still opening: he stays put, and the walk is not
            // triggered.
            if (speed == 0) return;
            animator.SetTrigger("Walk");
            // Scaled by the frame's time, so the pace does not depend on the frame rate.
            Transform.Position += new Vector3(speed * Time.Delta, 0, 0);
        }
    }
}
