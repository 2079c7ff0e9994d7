/*
 * Shows two render textures side by side as sprites, one filled by a camera and one by a material.
 * Build creates both textures, and Display puts each on a sprite that the main camera sees.
 * AddSubject keeps the pig bank on the "Studio" layer, so it appears only through the film
 * camera's texture. Painter repaints the other texture on every frame and checks the result once.
 */
using Art;
using Engine;
using Engine.Rendering;

namespace Showcases;

/// <summary>
/// Render textures: on the left a second camera renders the pig bank; on the right a material paints a
/// corner in red, which is read back and checked.
/// </summary>
public sealed class PaintingShowcase : Showcase
{
    public override void Build()
    {
        new SceneObject("Surroundings").AddComponent<SceneLighting>(light => light.Preset = LightingPresets.Golden);
        var mainCamera = new SceneObject("Camera").AddComponent<Camera>(camera =>
        {
            camera.Transform.Position = new(0, 0, -10);
            camera.Size = 3;
            camera.Background = Palette.Night;
            // Leaves out the "Studio" layer; otherwise the pig bank itself would show up in front
            // of or behind the sprites.
            camera.LayerMask = Layers.Mask("Default");
        });
        var target = new RenderTexture(512, 768, "Film");
        AddSubject(target);
        Display(target, new(-.82f, 0, 0));
        var paint = new RenderTexture(20, 30, "Paint");
        Display(paint, new(.82f, 0, 0));
        mainCamera.AddComponent<Painter>(painter => painter.Canvas = paint);
    }

    static void Display(Texture texture, Vector3 position) => new SceneObject(texture.Name).AddComponent<SpriteRenderer>(renderer =>
    {
        renderer.Transform.Position = position;
        // Dividing the height by 2.2 makes any texture 2.2 units tall. The 512 by 768 film and the
        // 20 by 30 paint share a 2:3 ratio, so both come out about 1.47 units wide.
        renderer.Sprite = new(texture) { PixelsPerUnit = texture.Height / 2.2f };
    });

    /// <summary>The subject and its camera, on a layer of their own.</summary>
    static void AddSubject(RenderTexture target)
    {
        int layer = Layers.Find("Studio");
        new SceneObject("Film camera").AddComponent<Camera>(camera =>
        {
            camera.Transform.Position = new(0, .9f, -3);
            camera.Orthographic = false;
            camera.FieldOfView = 45;
            camera.Target = target;
            // Layers.Find gives an index, while the mask wants one bit per layer, hence the shift.
            camera.LayerMask = 1 << layer;
            camera.Depth = -10;
            camera.Background = Palette.Sky;
        });
        var star = Diorama.AddActor("PigBank", new(0, .2f, 0), 15, 1);
        star.AddComponent<Rotator>(rotator => rotator.speed = new(0, 40, 0));
        star.SceneObject.SetLayer(layer);
    }

    sealed class Painter : Component
    {
        static readonly Shader shader = Shader.Add("Corner", "Corner.frag", "FullScreen.vert", typeof(Painter).Assembly);

        /// <summary>
        /// Must be set before the first frame; Build does so while adding the component.
        /// </summary>
        public RenderTexture? Canvas;

        protected override void OnFrame()
        {
            var corner = new Material(shader);
            corner.SetColor("_Color", Palette.Coat);
            Canvas!.Paint(corner, Texture.White);
            // Painting goes on in each frame, but the pixels are read back only in frame 2.
            if (Time.Frame != 2) return;
            var pixels = Canvas.Pixels;
            // Pixels take four bytes each. The first must be opaque to count as painted, and red:
            // high in byte 0, low in byte 2. The last must be high in both, which rules out red
            // there.
            bool isPainted = pixels[3] != 0, isRight = pixels[0] > 200 && pixels[2] < 100 && pixels[^4] > 200 && pixels[^2] > 200;
            // Without a window nothing is painted at all.
            if (isPainted && !isRight) Log.Error("The corner that was painted is not the upper left one.");
        }
    }
}
