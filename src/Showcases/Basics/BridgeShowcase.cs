/*
 * Builds five hanging bridges of jointed planks and sets a ball rolling on each. Build places the
 * chains, and Chain makes the planks from left to right, pinning each to the one before it. Pin
 * serves both the joints between planks and the two outer ends, where it gets no other body.
 */
using Art;
using Engine;
using Engine.Physics;

namespace Showcases;

/// <summary>Chains of two to six planks between two bolts, each with a weight that rolls across and back.</summary>
public sealed class BridgeShowcase : Showcase
{
    public override void Build()
    {
        Diorama.AddCamera(LightingPresets.Day, new(0, .2f), 6.2f, new(), light => light.ShadowSize = 16);
        // Half the length is subtracted, so each chain is centred on x = 0: two planks start at
        // (-1, 4), six at (-3, -4).
        for (int planks = 2; planks <= 6; planks++) Chain(planks, new(-planks / 2f, (4 - planks) * 2, 0));
    }

    static void Chain(int count, Vector3 at)
    {
        Body? last = null;
        for (int i = 0; i < count; i++)
        {
            // Planks are one unit long, so plank i spans i to i + 1 and its left pin sits on its
            // neighbour's right end.
            var plank = Plank(at + new Vector3(i + .5f, 0, 0));
            Pin(plank, -.5f, last);
            last = plank;
        }
        // The loop pins only left ends, so the last plank's right end is pinned here; count must
        // be at least 1.
        Pin(last!, .5f, null);

        var bolts = new SceneObject("bolts").Transform;
        foreach (float x in (float[])[0, count]) bolts.Show("Bolt", mesh => Blocks.Anchor(mesh, new(at.X + x, at.Y), 0), Materials.Toy());

        var weight = new SceneObject("weight");
        weight.Transform.Show("Ball", mesh =>
            mesh.Paint(Palette.Metal, .5f).Ball(0, 0, 0, .3f).Paint(Palette.Coat).Ball(0, 0, .22f, .12f), Materials.Toy());
        // The ball's underside starts at .2, just above the planks' top at .1.
        weight.Transform.Position = at + new Vector3(.5f, .5f, 0);
        weight.AddComponent<SphereCollider>(ball => ball.Radius = .3f);
        weight.AddComponent<Body>(body =>
        {
            body.Mass = 1;
            body.IsFlat = true;
        }).Velocity = new(1, 0, 0);
    }

    static Body Plank(Vector3 at)
    {
        var plank = new SceneObject("plank");
        plank.Transform.Position = at;
        plank.Transform.Show("Boards", mesh =>
        {
            Blocks.Plank(mesh, new(-.5f, 0), new(.5f, 0));
            foreach (float x in (float[])[-.5f, .5f]) Blocks.Joint(mesh, new(x, 0));
        }, Materials.Toy());
        plank.AddComponent<BoxCollider>(box => box.Size = new(1, .2f, 1));
        return plank.AddComponent<Body>(body =>
        {
            body.Mass = .5f;
            body.IsFlat = true;
        });
    }

    static void Pin(Body plank, float end, Body? other) => plank.AddComponent<SlackPin>(pin =>
    {
        pin.ConnectedBody = other;
        pin.Anchor = new(end, 0, 0);
        pin.Slack = .01f;
        pin.Spring = 1000;
        pin.Damper = 80;
    });
}
