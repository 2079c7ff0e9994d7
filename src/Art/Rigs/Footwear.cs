using Engine;

namespace Art;

/// <summary>Keeps a vehicle's two boots on the feet of its rider. Without a rider they keep their last pose.</summary>
public sealed class Footwear : Component
{
    /// <summary>The boots' scale, a few sizes too large, about the sole.</summary>
    static readonly Matrix4x4 fit = Matrix4x4.CreateScale(new Vector3(1.2f, 1.12f, 1.45f), new Vector3(0, -.17f, 0));

    [Authored] public Transform Left { get; set; } = null!;

    [Authored] public Transform Right { get; set; } = null!;

    protected override void OnLateFrame()
    {
        if (GetComponent<Vehicle>()!.Seat.Children is not [var first, ..] || first.GetComponent<Figure>() is not { } rider) return;
        PutOn(Left, rider.Bone(Part.FootL));
        PutOn(Right, rider.Bone(Part.FootR));

        static void PutOn(Transform boot, Bone foot)
        {
            if (Matrix4x4.Invert(boot.Parent!.World, out var back)) boot.SetLocal(fit * foot.Transform.World * back);
        }
    }
}
