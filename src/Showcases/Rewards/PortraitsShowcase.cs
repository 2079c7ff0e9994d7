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
/// Renders the portraits of all skins and transports from their models. After a model has changed:
/// <c>./play --scene portraits --frames 3 --save content/portraits</c>
/// </summary>
public sealed class PortraitsShowcase : Showcase
{
    /// <summary>A portrait's size in pixels, and the factor by which it is rendered larger for antialiasing.</summary>
    const int Size = 320, Supersampling = 3;

    // The contact sheet, in canvas units.
    const int Columns = 4;
    const float FrameSize = 176, FirstX = 93, FirstY = -180, ColumnStep = 178, RowStep = 230;

    /// <summary>Skins take these poses in turn: an animator state, a time in its clip, and the yaw in degrees.</summary>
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
        var stage = Kit.DesignFrame(canvas.Transform);
        var writer = stage.AddComponent<PortraitWriter>();
        foreach (string path in PortraitSources.Subjects)
        {
            int i = writer.Renders.Count;
            var frame = Kit.Group(stage, path, FrameSize, FrameSize)
                .At(Anchors.TopLeft, FirstX + i % Columns * ColumnStep, FirstY - i / Columns * RowStep);
            writer.Renders.Add((CreateCamera(path, i), frame));
        }
    }

    /// <summary>Copies a posed model's meshes, without its components, in front of a camera of its own.</summary>
    static Camera CreateCamera(string path, int number)
    {
        var model = Template.Make(() => EngineObject.Instantiate(Assets.Load<SceneObject>(path)!));
        var pose = new Pose();
        bool isSkin = model.GetComponent<Figure>() != null;
        var (state, time, turn) = isSkin ? poses[number % poses.Length] : ("Idle", 0, -24);
        model.GetComponent<Animator>()!.Controller!.Find(state)!.Clip.Sample(time, pose);
        model.GetComponent<Rig>()!.ApplyPose(pose, 0);

        // Transports are tilted up and seen from above, so that the flat ones fill a square too.
        var view = Matrix4x4.CreateRotationY(-turn * Euler.ToRadians) * Matrix4x4.CreateRotationX((isSkin ? -5 : -26) * Euler.ToRadians)
            * Matrix4x4.CreateRotationZ((isSkin ? 0 : 10) * Euler.ToRadians) * Matrix4x4.CreateTranslation(number * 10, 100, 0);
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var part in model.GetComponentsInChildren<MeshRenderer>(includeInactive: true).Where(part => part.Enabled))
        {
            var matrix = part.Transform.World * view;
            new SceneObject(part.Name).AddComponent<MeshRenderer>(copy =>
            {
                copy.Mesh = part.Mesh;
                copy.Material = part.Material!.Outline > 0 ? Materials.Toy(2.4f * Supersampling, .3f) : part.Material;
                copy.SortingOrder = part.SortingOrder;
                copy.CastsShadow = false;
            })
                .Transform.SetLocal(matrix);
            foreach (var vertex in part.Mesh!.Vertices)
            {
                var corner = Vector3.Transform(vertex.Position, matrix);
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
            camera.Target = new(Size * Supersampling, Size * Supersampling, Path.GetFileName(path));
        });
    }

    /// <summary>Gives each render the dark outline that icons have, shows it, and saves it if a folder was named.</summary>
    sealed class PortraitWriter : Component
    {
        public readonly List<(Camera Camera, RectTransform Frame)> Renders = [];

        int frames;

        protected override void OnFrame()
        {
            if (++frames != 2) return;
            string? folder = LaunchOptions.Current.SaveFolder is { } named ? Directory.CreateDirectory(named).FullName : null;
            if (folder != null) File.WriteAllText(Path.Combine(folder, $"{nameof(PortraitSources)}.json"), PortraitSources.Write());
            foreach (var (camera, frame) in Renders)
            {
                using var portrait = Finish(camera.Target!);
                using var file = portrait.Encode(SKEncodedImageFormat.Webp, 92);
                frame.AddComponent<RawImage>().Texture = Texture.FromFile(file.AsSpan());
                camera.Enabled = false;
                if (folder != null) File.WriteAllBytes(Path.Combine(folder, $"{camera.Target!.Name}.webp"), file.AsSpan());
            }
        }

        static SKBitmap Finish(RenderTexture render)
        {
            const int OutlineSamples = 24;
            const float OutlineWidth = 3.5f;
            // Translucent parts, such as cheeks, have lowered the alpha of the skin below them.
            var pixels = render.Pixels;
            for (int i = 3; i < pixels.Length; i += 4) if (pixels[i] > 0) pixels[i] = 255;
            using var large = SKImage.FromPixelCopy(new(render.Width, render.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixels);
            using var small = new SKBitmap(Size, Size);
            using (var canvas = new SKCanvas(small))
            {
                canvas.Clear();
                canvas.DrawImage(large, new SKRect(0, 0, Size, Size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            }
            var portrait = new SKBitmap(Size, Size);
            using var target = new SKCanvas(portrait);
            using var outline = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new(0x2B, 0x24, 0x30), SKBlendMode.SrcIn) };
            target.Clear();
            for (int i = 0; i < OutlineSamples; i++)
            {
                var (x, y) = MathF.SinCos(i * MathF.Tau / OutlineSamples);
                target.DrawBitmap(small, x * OutlineWidth, y * OutlineWidth + 1, new SKSamplingOptions(SKFilterMode.Linear), outline);
            }
            target.DrawBitmap(small, 0, 0, SKSamplingOptions.Default);
            return portrait;
        }
    }
}
