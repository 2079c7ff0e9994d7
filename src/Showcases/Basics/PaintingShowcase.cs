using Art;
using Engine;
using Engine.Rendering;

namespace Showcases;

/// <summary>
/// Textures that are drawn to: left, a camera of its own films the pig bank in perspective; right, a material paints a
/// corner in red, which is read back and checked.
/// </summary>
public sealed class PaintingShowcase : Showcase
{
    public override void Build()
    {
        new SceneObject("Surroundings").AddComponent<SceneLighting>(light => light.Preset = LightingPresets.Golden);
        var easel = new SceneObject("Camera").AddComponent<Camera>(camera =>
        {
            camera.Transform.Position = new(0, 0, -10);
            camera.Size = 3;
            camera.Background = Palette.Night;
            camera.LayerMask = Layers.Mask("Default");
        });
        var film = new RenderTexture(512, 768, "Film");
        Studio(film);
        Hang(film, new(-.82f, 0, 0));
        var paint = new RenderTexture(20, 30, "Paint");
        Hang(paint, new(.82f, 0, 0));
        easel.AddComponent<Painter>(painter => painter.Canvas = paint);
    }

    static void Hang(Texture picture, Vector3 place) => new SceneObject(picture.Name).AddComponent<SpriteRenderer>(shown =>
    {
        shown.Transform.Position = place;
        shown.Sprite = new(picture) { PixelsPerUnit = picture.Height / 2.2f };
    });

    /// <summary>Far away from the easel, on a layer of its own.</summary>
    static void Studio(RenderTexture film)
    {
        int layer = Layers.Find("Studio");
        new SceneObject("Film camera").AddComponent<Camera>(camera =>
        {
            camera.Transform.Position = new(0, .9f, -3);
            camera.Orthographic = false;
            camera.FieldOfView = 45;
            camera.Target = film;
            camera.LayerMask = 1 << layer;
            camera.Depth = -10;
            camera.Background = Palette.Sky;
        });
        var star = Diorama.AddActor("PigBank", new(0, .2f, 0), 15, 1);
        star.AddComponent<Rotator>(turning => turning.speed = new(0, 40, 0));
        star.SceneObject.SetLayer(layer);
    }

    sealed class Painter : Component
    {
        static readonly Shader shader = Shader.Add("Corner", "Corner.frag", "FullScreen.vert", typeof(Painter).Assembly);

        public RenderTexture? Canvas;

        protected override void OnFrame()
        {
            var corner = new Material(shader);
            corner.SetColor("_Color", Palette.Coat);
            Canvas!.Paint(corner, Texture.White);
            if (Time.Frame != 2) return;
            var pixels = Canvas.Pixels;
            bool isPainted = pixels[3] != 0, isRight = pixels[0] > 200 && pixels[2] < 100 && pixels[^4] > 200 && pixels[^2] > 200;
            // Without a window nothing is painted at all.
            if (isPainted && !isRight) Log.Error("The corner that was painted is not the upper left one.");
        }
    }
}
