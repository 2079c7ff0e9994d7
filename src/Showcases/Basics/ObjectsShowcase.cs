using Art;
using Engine;

namespace Showcases;

/// <summary>A template, copied in a row; every copy turns by itself.</summary>
public sealed class ObjectsShowcase : Showcase
{
    public override void Build()
    {
        Diorama.Look(LightingPresets.Day, Vector2.Zero, 4.6f, new());
        var template = Template.Make("Spinner", root =>
        {
            root.AddComponent<Spinner>(spinner => spinner.Speed = 90);
            root.Transform.Show("Coin", mesh => Treasure.Coin(mesh, Vector3.Zero, 1.6f), Materials.Toy());
        });
        for (int i = 0; i < 5; i++) EngineObject.Instantiate(template, new Vector3(i - 2, 0, 0), Euler.FromAngles(0, i * 36, 0));
    }

    sealed class Spinner : Component
    {
        [Authored] public float Speed;

        protected override void OnFrame() => Transform.LocalRotation *= Euler.FromAngles(0, Speed * Time.Delta, 0);
    }
}
