using Engine.Physics;

namespace Engine.Tests.Physics;

/// <summary>The joints against known figures for a straight chain of planks between two bolts.</summary>
public sealed class PlankChainTests : WorldTest
{
    /// <summary>Largest bend in degrees: settled, settled under a load of 10 on the middle, and at its peak after release.</summary>
    [Theory]
    [InlineData(2, 13.8f, 17.9f, 16.6f)]
    [InlineData(3, 9.0f, 10.7f, 11.1f)]
    [InlineData(4, 10.3f, 13.6f, 16.0f)]
    [InlineData(5, 11.4f, 12.0f, 15.2f)]
    [InlineData(6, 12.2f, 12.5f, 16.6f)]
    public void BendAnglesMatchTheReferenceValues(int planks, float settled, float loaded, float peak)
    {
        var chain = Enumerable.Range(0, planks).Select(MakePlank).ToList();
        for (int i = 0; i <= planks; i++)
            chain[Math.Max(i - 1, 0)].AddComponent<SlackPin>(pin =>
            {
                pin.ConnectedBody = i == 0 || i == planks ? null : chain[i];
                pin.Anchor = new(i == 0 ? -.5f : .5f, 0, 0);
                pin.Slack = .01f;
                pin.Spring = 1000;
                pin.Damper = 80;
            });

        float highest = 0;
        for (int i = 0; i < 180; i++)
        {
            World.Advance(1 / 60f);
            highest = MathF.Max(highest, LargestBend());
        }
        Close(peak, highest);
        Play(40);
        Close(settled, LargestBend());

        var middle = chain[planks / 2];
        new PersistentForce().Apply(middle, new(0, -10, 0), middle.Transform.ToWorld(new(planks % 2 == 1 ? 0 : -.5f, 0, 0)));
        Play(40);
        Close(loaded, LargestBend());

        float LargestBend()
        {
            // At each joint the two planks, or plank and bolt, bend away from the middle between them by half their angle.
            float largest = 0, before = 0;
            foreach (var plank in chain)
            {
                float angle = Euler.ToAngles(plank.Transform.Rotation).Z;
                if (angle > 180) angle -= 360;
                largest = MathF.Max(largest, MathF.Abs(angle - before));
                before = angle;
            }
            return MathF.Max(largest, MathF.Abs(before)) / 2;
        }
    }

    static Body MakePlank(int index)
    {
        var plank = new SceneObject($"plank {index}");
        plank.Transform.Position = new(index + .5f, 0, 0);
        plank.AddComponent<BoxCollider>(box => box.Size = new(1, .2f, .2f));
        return plank.AddComponent<Body>(body =>
        {
            body.Mass = .5f;
            body.IsFlat = true;
            body.StaysAwake = true;
            body.AngularDrag = 0;
        });
    }

    static void Close(float expected, float measured) => Assert.InRange(measured, expected * .9f, expected * 1.1f);
}
