/*
 * Registers two templates by name: the loader screen, and the start object that MainScene
 * instantiates on each load of the main scene. Building the start object loads the loader by its
 * name, puts an instance of it and a camera under the root, and hands both to Starter, which
 * decides when they are shown. MakeLoader only assembles the loader's graphics and passes them to
 * LoaderScreen.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.UiKit;

namespace StartUp;

/// <summary>The templates of the start object and its loader screen.</summary>
sealed class MainSceneContent : ContentModule
{
    public const string Template = "StartUp/Starter";

    const string Loader = "LoaderScreen";

    /// <summary>Above the game's canvases, below the system popups.</summary>
    const int LoaderOrder = 20000;

    public override void Register()
    {
        Assets.Register(Loader, MakeLoader);
        Assets.Register(Template, root =>
        {
            // The loader and the camera are children of the root, so Starter keeps or destroys
            // them together with its own object.
            var loader = EngineObject.Instantiate(Assets.Load<LoaderScreen>(Loader)!, root.Transform);
            var camera = new SceneObject("Camera", root.Transform).AddComponent<Camera>(made =>
            {
                // Stays off until Starter.Finish has continued loading without an error. On a room
                // switch Starter destroys the object without ever enabling it.
                made.Enabled = false;
                made.Depth = -100;
                made.Background = Palette.Night;
            });
            root.AddComponent<Starter>(starter =>
            {
                starter.loaderScreen = loader;
                starter.starterCamera = camera;
            });
        });
    }

    static SceneObject MakeLoader()
    {
        const float FrameSize = 4096, SplashSize = 560, SpinnerSize = 64, SpinnerY = 120;
        var canvas = Canvas.Make(Loader, LoaderOrder);
        var back = Kit.Backdrop(canvas.Transform, static paint => paint.Box(paint.Area.Widen(2), 0, Palette.Sky, Palette.Horizon));
        // The layout group gives the splash image its size for this screen. The image is wider than that, so the frame must be too.
        var frame = Kit.Group(canvas.Transform, "Frame", FrameSize, FrameSize);
        frame.AddComponent<HorizontalLayoutGroup>(group =>
        {
            group.SizesWidth = true;
            group.SizesHeight = true;
            group.Alignment = Anchors.Center;
        });
        var splash = Kit.Group(frame, "Splash", SplashSize, SplashSize).AddComponent<RawImage>(image =>
        {
            image.IsHitTestable = false;
            image.IgnoresScreenClip = true;
        });
        var spinner = Kit.Panel(canvas.Transform, PaintSpinner, SpinnerSize, SpinnerSize, "Spinner").Spins(degreesPerSecond: 150);
        spinner.Rect.At(Anchors.Bottom, 0, SpinnerY);
        // All three graphics start inactive, so a fresh instance shows none of them. A room switch
        // relies on this, because Starter doesn't call Show there.
        foreach (var part in (ReadOnlySpan<Graphic>)[back, splash, spinner]) part.SceneObject.SetActive(false);
        canvas.SceneObject.AddComponent<LoaderScreen>(screen =>
        {
            screen.backImage = back;
            screen.loaderImage = splash;
            screen.spinner = spinner;
            screen.backLayoutElement = back.AddComponent<LayoutElement>();
            screen.loaderLayoutElement = splash.AddComponent<LayoutElement>();
            screen.scaleMultiplier = 1.1f;
            screen.fadeOutDuration = .35f;
        });
        return canvas.SceneObject;
    }

    /// <summary>A ring of dots. An icon would make the first frame wait for the icon atlas.</summary>
    static void PaintSpinner(Painter paint)
    {
        const int Dots = 8;
        const float RingShare = .4f, SmallestDot = 3.5f, LargestDot = 8;
        for (int i = 0; i < Dots; i++)
        {
            // Divides by Dots, not Dots - 1, so the steps are 45 degrees and the last dot, at 315,
            // doesn't land on the first.
            float angle = MathF.Tau * i / Dots;
            var offset = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * paint.Area.Width * RingShare;
            // Here the divisor is Dots - 1, so the radii reach both ends: 3.5 for the first dot,
            // about 4.1 for the second, 8 for the last. Without the cast, integer division would
            // give 0 for all but the last dot.
            paint.Disc(paint.Area.Center + offset, float.Lerp(SmallestDot, LargestDot, (float)i / (Dots - 1)), Palette.Cream);
        }
    }
}
