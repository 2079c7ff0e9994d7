using Art;
using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Showcases;

/// <summary>Helpers for 3D showcases: a camera with its lighting, actors, and a ledge to stand on.</summary>
public static class Diorama
{
    public static Camera AddCamera(LightingPreset lighting, Vector2 center, float halfHeight, Lens lens,
        Action<SceneLighting>? light = null)
    {
        new SceneObject("Surroundings").AddComponent<SceneLighting>(surroundings =>
        {
            surroundings.Preset = lighting;
            light?.Invoke(surroundings);
        });
        return new SceneObject("Camera").AddComponent<Camera>(camera =>
        {
            camera.Transform.Position = new(center, -40);
            camera.Clear = ClearMode.Sky;
            camera.Size = halfHeight;
            camera.Lens = lens;
            camera.Near = 1;
            camera.Far = 240;
        });
    }

    /// <summary>Adds a rig, turned from the viewer to the right by degrees, and plays a state.</summary>
    public static Animator AddActor(string name, Vector3 position, float turn, float size = 1.2f, string state = "Idle")
    {
        var actor = EngineObject.Instantiate(Assets.Load<SceneObject>($"Rigs/{name}")!, position, Euler.FromAngles(0, -turn, 0));
        actor.Transform.LocalScale = new(size);
        var animator = actor.GetComponent<Animator>()!;
        animator.Play(state);
        return animator;
    }

    /// <summary>A strip of grass with a path, and rock below it.</summary>
    public static void AddLedge(MeshBuilder set, float y, float waterHeight)
    {
        // Wide enough to leave a wide window on both sides.
        const float HalfWidth = 16, CornerSpacing = .4f;
        var shore = Enumerable.Range(0, (int)MathF.Round(2 * HalfWidth / CornerSpacing) + 1)
            .Select(i => new Vector2(HalfWidth - i * CornerSpacing, .35f + .04f * Noise.At(i))).ToList();
        set.Matrix = Matrix4x4.CreateTranslation(0, y, 0);
        Cliff.Wall(set, shore, false, waterHeight, 3);
        AddStrip(Palette.GrassLight, height: 0, front: .1f, back: -2);
        AddStrip(Palette.Sand, height: .006f, front: -.05f, back: -.95f);
        set.Matrix = Matrix4x4.Identity;

        void AddStrip(Color color, float height, float front, float back) => set.Paint(color).Quad(
            new(-HalfWidth, height, front), new(HalfWidth, height, front), new(HalfWidth, height, back), new(-HalfWidth, height, back));
    }
}
