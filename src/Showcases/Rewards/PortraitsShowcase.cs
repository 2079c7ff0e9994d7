using Art;
using Art.Controls;
using Art.Rewards;
using Engine;
using Engine.Animation;
using Engine.Hosting;
using Engine.Interface;
using Engine.Rendering;
using SkiaSharp;

namespace Showcases;

/// <summary>
/// Takes the flat pictures of all skins and transports from their models. After a model has changed:
/// <c>./play --scene portraits --frames 3 --save content/portraits</c>
/// </summary>
public sealed class PortraitsShowcase : Showcase
{
    const int Size = 320, Finer = 3, Edge = 5, Columns = 4;

    /// <summary>Skins take these poses in turn: a state of the hero, a moment of it, and degrees to turn him by.</summary>
    static readonly (string State, float Time, float Turn)[] poses =
    [
        ("LobbyWave", .46f, 8), ("Idle", .2f, -2), ("Ride", .1f, 0), ("LobbyWave", .46f, 8), ("RideWorried", .65f, -8), ("Ride", .1f, -14),
        ("LobbyWave", 1.1f, 8), ("Idle", .2f, -2), ("Win", 1.9f, -8), ("Ride", .1f, 0), ("Idle", .2f, -2), ("Ride", .1f, 0),
    ];

    public override void Build()
    {
        Detail.IsHigh = true;
        new SceneObject("Light").AddComponent<SceneLighting>(light => light.Preset = Fairground.Light);
        var canvas = Canvas.Make("Portraits");
        Kit.Backdrop(canvas.Transform, static paint => paint.Box(paint.Area.Widen(2), 0, Palette.Cream, Palette.Horizon));
        var stage = Kit.Stage(canvas.Transform);
        var darkroom = stage.AddComponent<Darkroom>();
        foreach (string path in PortraitSources.Subjects)
        {
            int i = darkroom.Films.Count;
            var frame = Kit.Group(stage, path, 176, 176).At(Anchors.TopLeft, 93 + i % Columns * 178, -180 - i / Columns * 230);
            darkroom.Films.Add((Shoot(path, i), frame));
        }
    }

    /// <summary>Stands a model, without anything that makes it act, before a camera of its own.</summary>
    static Camera Shoot(string path, int number)
    {
        var model = Template.Make(() => EngineObject.Instantiate(Assets.Load<SceneObject>(path)!));
        var pose = new Pose();
        bool isSkin = model.GetComponent<Figure>() != null;
        var (state, time, turn) = isSkin ? poses[number % poses.Length] : ("Idle", 0, -24);
        model.GetComponent<Animator>()!.Controller!.Find(state)!.Clip.Sample(time, pose);
        model.GetComponent<Rig>()!.Take(pose, 0);

        // Transports rear up a little, and show their tops: so the flat ones fill a square too.
        var view = Matrix4x4.CreateRotationY(-turn * Euler.ToRadians) * Matrix4x4.CreateRotationX((isSkin ? -5 : -26) * Euler.ToRadians)
            * Matrix4x4.CreateRotationZ((isSkin ? 0 : 10) * Euler.ToRadians) * Matrix4x4.CreateTranslation(number * 10, 100, 0);
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var part in model.GetComponentsInChildren<MeshRenderer>(includeInactive: true).Where(part => part.Enabled))
        {
            var place = part.Transform.World * view;
            new SceneObject(part.Name).AddComponent<MeshRenderer>(copy =>
            {
                copy.Mesh = part.Mesh;
                copy.Material = part.Material!.Outline > 0 ? Materials.Toy(2.4f * Finer, .3f) : part.Material;
                copy.SortingOrder = part.SortingOrder;
                copy.CastsShadow = false;
            })
                .Transform.SetLocal(place);
            foreach (var vertex in part.Mesh!.Vertices)
            {
                var corner = Vector3.Transform(vertex.Position, place);
                low = Vector3.Min(low, corner);
                high = Vector3.Max(high, corner);
            }
        }
        return new SceneObject("Camera").AddComponent<Camera>(camera =>
        {
            camera.Transform.Position = ((low + high) / 2) with { Z = -10 };
            camera.Size = MathF.Max(high.X - low.X, high.Y - low.Y) * .535f;
            camera.Far = 20;
            camera.Background = Color.Clear;
            camera.Target = new(Size * Finer, Size * Finer, Path.GetFileName(path));
        });
    }

    /// <summary>Gives each picture the dark edge that icons have, shows it, and saves it if a folder was named.</summary>
    sealed class Darkroom : Component
    {
        public readonly List<(Camera Camera, RectTransform Frame)> Films = [];

        int frames;

        protected override void OnFrame()
        {
            if (++frames != 2) return;
            string? folder = LaunchOptions.Current.SaveFolder is { } named ? Directory.CreateDirectory(named).FullName : null;
            if (folder != null) File.WriteAllText(Path.Combine(folder, $"{nameof(PortraitSources)}.json"), PortraitSources.Write());
            foreach (var (camera, frame) in Films)
            {
                using var picture = Develop(camera.Target!);
                using var file = picture.Encode(SKEncodedImageFormat.Webp, 92);
                frame.AddComponent<RawImage>().Texture = Texture.FromFile(file.AsSpan());
                camera.Enabled = false;
                if (folder != null) File.WriteAllBytes(Path.Combine(folder, $"{camera.Target!.Name}.webp"), file.AsSpan());
            }
        }

        static SKBitmap Develop(RenderTexture film)
        {
            // What is see-through, as cheeks are, has thinned the skin below it.
            var pixels = film.Pixels;
            for (int i = 3; i < pixels.Length; i += 4) if (pixels[i] > 0) pixels[i] = 255;
            using var large = SKImage.FromPixelCopy(new(film.Width, film.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixels);
            using var small = new SKBitmap(Size, Size);
            using (var canvas = new SKCanvas(small))
            {
                canvas.Clear();
                canvas.DrawImage(large, new SKRect(0, 0, Size, Size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            }
            var picture = new SKBitmap(Size, Size);
            using var print = new SKCanvas(picture);
            using var ink = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new(0x2B, 0x24, 0x30), SKBlendMode.SrcIn) };
            print.Clear();
            for (int i = 0; i < 24; i++)
            {
                var (x, y) = MathF.SinCos(i * MathF.Tau / 24);
                print.DrawBitmap(small, x * Edge * .7f, y * Edge * .7f + 1, new SKSamplingOptions(SKFilterMode.Linear), ink);
            }
            print.DrawBitmap(small, 0, 0, SKSamplingOptions.Default);
            return picture;
        }
    }
}
