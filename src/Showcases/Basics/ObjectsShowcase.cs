using Art;
using Engine;
using Engine.Rendering;

namespace Showcases;

/// <summary>
/// A template, instantiated in a row of spinning copies. A second, smaller row is drawn from the template without any copies.
/// </summary>
public sealed class ObjectsShowcase : Showcase
{
    const int Count = 5;
    const float StepDegrees = 36;

    public override void Build()
    {
        Diorama.AddCamera(LightingPresets.Day, Vector2.Zero, 4.6f, new());
        var template = Template.Make("Spinner", root =>
        {
            root.AddComponent<Spinner>(spinner => spinner.Speed = 90);
            root.Transform.Show("Coin", mesh => Treasure.Coin(mesh, Vector3.Zero, 1.6f), Materials.Toy());
        });
        for (int i = 0; i < Count; i++)
            EngineObject.Instantiate(template, new Vector3(i - Count / 2, 0, 0), Euler.FromAngles(0, i * StepDegrees, 0));
        new SceneObject("Miniatures").AddComponent<MiniatureRow>(row => row.Template = template);
    }

    /// <summary>Draws a template's meshes several times, in immediate mode.</summary>
    sealed class MiniatureRow : Renderable
    {
        const float Y = -1, Scale = .5f;

        [Authored] public SceneObject Template = null!;

        public override bool IsOpaque => true;

        protected override void Draw(DrawContext context)
        {
            for (int i = 0; i < Count; i++) Template.Render(context, new(i - Count / 2, Y, 0), Quaternion.Identity, new(Scale));
        }
    }

    sealed class Spinner : Component
    {
        [Authored] public float Speed;

        protected override void OnFrame() => Transform.LocalRotation *= Euler.FromAngles(0, Speed * Time.Delta, 0);
    }
}
