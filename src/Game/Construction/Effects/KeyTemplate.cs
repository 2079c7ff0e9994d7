using Art;
using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>Registers the template of the key that hangs over a road, and its effect.</summary>
static class KeyTemplate
{
    public const string Path = "Construction/Key";

    const string Sparks = "Construction/KeySparks";
    const float Size = 1.25f, Tilt = 35, TurnSpeed = 110;

    /// <summary>A rider's position is at his feet, so the box lies below the key: it begins where his head meets the key.</summary>
    static readonly Vector3 pivot = new(0, -1.15f, 0), touchRadius = new(.5f, 1.05f, 2);

    public static void Register()
    {
        Assets.Register(Sparks, root => root.AddComponent<Particles>(sparks =>
        {
            sparks.Duration = 1;
            sparks.SortingOrder = Materials.GlowOrder;
            sparks.IsAdditive = true;
            sparks.Bursts = [new(0, 22)];
            sparks.Lifetime = (.4f, .9f);
            sparks.Size = (.08f, .26f);
            sparks.Shape = EmitterShape.Sphere;
            sparks.ShapeSize = new(.2f, 0, 0);
            sparks.Speed = (1.5f, 4);
            sparks.Drag = 3;
            sparks.StartColor = Palette.Gold;
            sparks.OtherColor = Palette.Cream;
        }));
        Assets.Register(Path, Build);
    }

    static void Build(SceneObject root)
    {
        root.Transform.Glow(new(0, 0, .4f), .75f, Palette.Gold.WithAlpha(.5f), Materials.SignalOrder);
        var turning = new SceneObject("Key", root.Transform);
        turning.AddComponent<Rotator>(turn => turn.speed = new(0, TurnSpeed, 0));
        turning.Transform.Show("Shape", static mesh => Treasure.Key(mesh, default, Size, Tilt), Materials.Toy());
        var center = new SceneObject("Pivot", root.Transform).Transform;
        center.LocalPosition = pivot;
        root.AddComponent<ConstructionKey>(key =>
        {
            key.Pivot = center;
            key.Key = root.Transform;
            key.TouchRadius = touchRadius;
            key.GettingFX = Assets.Load<SceneObject>(Sparks);
        });
    }
}
