using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.UiKit;

namespace StartUp;

/// <summary>The scene that the game begins with, and that every change of rooms loads again.</summary>
public sealed class MainScene : ContentModule
{
    public const string Name = "Main";

    const string Template = "StartUp/Starter", Loader = "LoaderScreen";

    /// <summary>Above all that the game shows, below what the system says.</summary>
    const int LoaderOrder = 20000;

    /// <summary>Starts the game in an empty world.</summary>
    public static void Start()
    {
        new SceneObject(nameof(FailureNotices)).AddComponent<FailureNotices>();
        FrameworkStartUp.Run();
        World.Current.Scenes.Register(Name, static () => EngineObject.Instantiate(Assets.Load<SceneObject>(Template)!));
        World.Current.Scenes.Load(Name);
    }

    public override void Register()
    {
        Assets.Register(Loader, MakeLoader);
        Assets.Register(Template, root =>
        {
            var loader = EngineObject.Instantiate(Assets.Load<LoaderScreen>(Loader)!, root.Transform);
            var camera = new SceneObject("Camera", root.Transform).AddComponent<Camera>(made =>
            {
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
        var canvas = Canvas.Make(Loader, LoaderOrder);
        var back = Kit.Backdrop(canvas.Transform, static paint => paint.Box(paint.Area.Widen(2), 0, Palette.Sky, Palette.Horizon));
        // Takes the size that the picture has on this screen.
        var frame = Kit.Filling(canvas.Transform, "Frame");
        frame.AddComponent<HorizontalLayoutGroup>(group =>
        {
            group.SizesWidth = true;
            group.SizesHeight = true;
            group.Alignment = Anchors.Center;
        });
        var splash = Kit.Group(frame, "Splash", 560, 560).AddComponent<RawImage>(image => image.IsHitTestable = false);
        var spinner = Kit.Icon(canvas.Transform, "restart", 64);
        spinner.Rect.At(Anchors.Bottom, 0, 120);
        spinner.AddComponent<Art.Rotator>(turning =>
        {
            turning.speed = new(0, 0, -150);
            turning.IsUnscaled = true;
        });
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
}
