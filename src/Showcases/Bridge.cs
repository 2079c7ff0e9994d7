/*
 * Builds five hanging bridges from physics bodies and leaves the rest to the simulation. Chain
 * joins planks end to end with springy pins, fixes both outer ends in place and sets a ball
 * rolling along them.
 */
using Art;
using Engine;
using Engine.Physics;
using Engine.Rendering;

namespace Showcases;

/// <summary>Chains of two to six planks between two bolts, each with a weight that rolls across and back.</summary>
public sealed class Bridge : Showcase
{
    public override void Build()
    {
        Diorama.Look(Moods.Day, new(0, .4f), 6.4f, new Lens());
        // Centres each chain on x = 0 and stacks them 2 units apart: two planks start at (-1, 4),
        // six at (-3, -4).
        for (int planks = 2; planks <= 6; planks++) Chain(planks, new(-planks / 2f, (4 - planks) * 2, 0));
    }

    static void Chain(int count, Vector3 at)
    {
        // Null stands for no other body, so the first plank's left end is held in place, as the
        // last plank's right end is below.
        Body? last = null;
        for (int i = 0; i < count; i++)
        {
            var plank = Plank(at + new Vector3(i + .5f, 0, 0));
            Pin(plank, -.5f, last);
            last = plank;
        }
        Pin(last!, .5f, null);

        var weight = new SceneObject("weight");
        // Starts just above the first plank: .5 less the ball's radius of .3 and half the plank's
        // thickness, .1, leaves a drop of .1.
        weight.Transform.Position = at + new Vector3(.5f, .5f, 0);
        weight.Transform.Show("Look", mesh => mesh.Paint(Palette.MetalDark, .5f).Ball(0, 0, 0, .3f), Looks.Toy());
        weight.AddComponent<SphereCollider>(ball => ball.Radius = .3f);
        weight.AddComponent<Body>(body => (body.Mass, body.IsFlat) = (1, true)).Velocity = new(1, 0, 0);
    }

    static Body Plank(Vector3 at)
    {
        var plank = new SceneObject("plank");
        plank.Transform.Position = at;
        plank.Transform.Show("Look", mesh => Art.Blocks.Plank(mesh, new(-.5f, 0), new(.5f, 0)), Looks.Toy());
        plank.AddComponent<BoxCollider>(box => box.Size = new(1, .2f, 1));
        return plank.AddComponent<Body>(body => (body.Mass, body.IsFlat) = (.5f, true));
    }

    /// <summary>
    /// A plank is 1 long and centred on its position, so an end of -.5 or .5 is its left or right
    /// edge.
    /// </summary>
    static void Pin(Body plank, float end, Body? other) => plank.AddComponent<SlackPin>(pin =>
    {
        (pin.ConnectedBody, pin.Anchor) = (other, new(end, 0, 0));
        (pin.Slack, pin.Spring, pin.Damper) = (.01f, 1000, 80);
    });
}
