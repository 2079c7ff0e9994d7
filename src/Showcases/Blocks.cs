/*
 * Sets up surroundings, a camera and a flight of six boxes above a ground with a ball on it.
 * Nothing moves the objects afterwards: the scene is finished when Build returns.
 */
using Engine;
using Engine.Rendering;

namespace Showcases;

/// <summary>Blocks under the sun.</summary>
public sealed class Blocks : Showcase
{
    public override void Build()
    {
        new SceneObject("Surroundings").AddComponent<Surroundings>();
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = new(0, 1, -20);
        camera.Clear = ClearMode.Sky;
        camera.Lens = new();
        // One material and one mesh serve all six boxes, so a change to either shows on each of
        // them.
        var material = new Material(Shader.Toy) { Outline = 2.2f };
        var box = new MeshShape(mesh => mesh.Paint(Color.Hex(0xD3965B)).Box(1, .2f, .9f, .02f, new(0, 0, -.45f)));
        for (int i = 0; i < 6; i++)
        {
            var one = new SceneObject("Box");
            // Centres the row on x = 0, from -2.5 to 2.5, and raises each box by .3, up to 1.5.
            one.Transform.Position = new(i - 2.5f, i * .3f, 0);
            one.AddComponent<MeshRenderer>(shown => (shown.Mesh, shown.Material) = (box, material));
        }
        var ground = new MeshShape(mesh => mesh.Paint(Color.Hex(0x7FAE45)).Box(12, .4f, 12, .1f, new(0, -1, -4)).Paint(Color.Hex(0xE0533F)).Ball(1, 1.5f, -2, .8f));
        new SceneObject("Ground").AddComponent<MeshRenderer>(shown => (shown.Mesh, shown.Material) = (ground, new Material(Shader.Toy)));
    }
}
