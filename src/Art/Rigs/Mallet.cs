using Engine;

namespace Art;

/// <summary>The hammer of the high striker. It swings in the screen plane, and its head swells for the harder strikes.</summary>
static class Mallet
{
    public static void Build(Rig rig)
    {
        rig.Begin();
        var handle = rig.AddBone("handle", "body", Vector3.Zero);
        handle.Paint(Palette.WoodLight).Beam(new(0, -.14f, 0), new(0, .7f, 0), .075f, .075f, .036f);
        handle.Paint(Palette.Gold, .5f).Ball(0, -.15f, 0, .058f);
        var drum = rig.AddProp("drum", "handle", new(0, .72f, 0));
        drum.Matrix = Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateRotationY(-.3f);
        drum.Paint(Palette.Coat, .5f).Lathe(22, true, new(.15f, -.22f), new(.18f, -.1f), new(.18f, .1f), new(.15f, .22f));
        drum.Paint(Palette.Cream).Lathe(22, true, new(0, -.265f), new(.13f, -.26f), new(.15f, -.22f))
            .Lathe(22, true, new(.15f, .22f), new(.13f, .26f), new(0, .265f)).Ring(Vector3.Zero, .165f, .022f, 2.2f);
        drum.Paint(Palette.Gold, .6f).Ring(new(0, -.19f, 0), .158f, .026f).Ring(new(0, .19f, 0), .158f, .026f);
    }
}

/// <summary>Follows the right hand of the figure below a holder, so that the item survives a change of costume.</summary>
public sealed class HandFollower : Component
{
    [Authored] public Transform Holder { get; set; } = null!;

    protected override void OnLateFrame()
    {
        for (int i = 0; i < Holder.Children.Count; i++)
            if (Holder.Children[i].GetComponent<Figure>() is { } figure) Transform.Position = figure.RightHand.Position;
    }
}
