using System.Runtime.InteropServices;
using Engine.Interface;
using Engine.Rendering;
using Engine.Sound;
using Raylib_cs;
using Font = Engine.Interface.Font;

namespace Engine.Hosting;

/// <summary>The native window and main loop; a process opens only one. It feeds time and input to the world and renders it.</summary>
public sealed class GameWindow : IDisposable
{
    const int MinWidth = 200, MinHeight = 300;

    /// <summary>While minimised, the game renders nothing and updates ten times a second.</summary>
    const int MinimisedFrameMilliseconds = 100;

    readonly LaunchOptions options;
    readonly WindowInput input;
    readonly FrameLimiter pace = new();
    readonly List<PosixSignalRegistration> signals = [];

    DetailChooser? chooser;
    volatile bool isAskedToClose;

    /// <summary>Opens the window. Exits the process if OpenGL is unavailable or no monitor is switched on.</summary>
    /// <exception cref="DisplayException">The system lacks a display or something else that a window needs.</exception>
    public GameWindow(string title, LaunchOptions options)
    {
        Display.Require();
        this.options = options;
        StartWarmUp();
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow
            | ConfigFlags.HiddenWindow | FullDensity);
        var (width, height) = options.Size ?? (540, 960);
        LibraryLog.WindowFailed = Display.ExitWithoutWindow;
        Raylib.InitWindow(width, height, title);
        LibraryLog.WindowFailed = null;
        input = new();
        Renderer = new() { BetweenPasses = input.PollWhileDrawing };
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(MinWidth, MinHeight);
        Place();
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        // A termination signal closes the game like its window would, so that nothing is lost.
        foreach (var signal in new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP })
            signals.Add(PosixSignalRegistration.Create(signal, context => context.Cancel = isAskedToClose = true));
    }

    /// <summary>
    /// On macOS the window is drawn with all of the display's pixels only with this flag. Elsewhere it always is, and the flag would
    /// make the library scale the mouse by the window's first size for good.
    /// </summary>
    static ConfigFlags FullDensity => OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0;

    internal Renderer Renderer { get; }

    /// <summary>The path of the SVG icon for the title bar and the task bar, or null.</summary>
    public string? Icon { get; set; }

    /// <summary>
    /// Sets the detail level of a new world before anything is built: from the options, or by whether there is a GPU.
    /// </summary>
    public void ChooseDetail()
    {
        Detail.IsHigh = options.HighDetail ?? (options.Shot != null || !LibraryLog.DrawsInSoftware);
        if (options.HighDetail != null || options.Shot != null) return;
        chooser = new(RefreshRate);
        if (!Detail.IsHigh) Log.Info("There is no graphics card, so the game draws in low detail.");
    }

    /// <summary>Runs the world until the window is closed, or for as many frames as were asked for.</summary>
    public void Run(World world)
    {
        WebPage.Opening += WebPage.OpenInBrowser;
        int? frames = options.Frames ?? (options.Shot == null ? null : 1);
        PollInput();
        IconAtlas.WarmUp();
        double last = Raylib.GetTime();
        for (int frame = 1; !isAskedToClose && !world.IsOver && !input.IsCloseRequested; frame++)
        {
            double now = Raylib.GetTime();
            // A run with a frame count uses a fixed time step, so that it is deterministic.
            Advance(world, frames == null ? (float)(now - last) : 1 / 60f);
            last = now;
            bool isLast = frame == frames;
            if (Visibility.IsVisible) Draw(isLast ? options.Shot : null);
            else Thread.Sleep(MinimisedFrameMilliseconds);
            if (isLast) break;
            if (frames != null) continue;
            // Deferred until the first frame has been shown.
            if (frame == 1) AudioDevice.Open();
            if (frame == 2 && Icon != null) WindowIcon.Show(Icon);
            // Only while it is played: a minimised game sleeps, and some desktops hold up a window that others cover.
            if (Visibility.IsVisible && WindowFocus.HasFocus) chooser?.Watch(Raylib.GetTime() - now);
            pace.Wait();
        }
        // Closing is leaving, too.
        Visibility.IsVisible = false;
    }

    /// <summary>Opening the window takes long and uses one core, so the others prepare what the first screens will need.</summary>
    static void StartWarmUp()
    {
        Task.Run(IconAtlas.LoadLibrary);
        Task.Run(static () => Cloner.WarmUp(typeof(Canvas), typeof(Camera), typeof(Label), typeof(MeshRenderer), typeof(Particles)));
        Task.Run(static () => Parallel.ForEach(ContentModule.All, static module => module.WarmUp()));
        Task.Run(static () =>
        {
            Font.Display.WarmUp();
            Font.Plain.WarmUp();
        });
    }

    public void Advance(World world, float seconds)
    {
        PollInput();
        Visibility.IsVisible = !Raylib.IsWindowMinimized();
        WindowFocus.HasFocus = Raylib.IsWindowFocused();
        world.Advance(seconds);
    }

    static int RefreshRate()
    {
        int monitor = Raylib.GetCurrentMonitor();
        // The library crashes over the rate of a monitor that has just been switched off. Its width is 0 by then.
        return Raylib.GetMonitorWidth(monitor) > 0 ? Raylib.GetMonitorRefreshRate(monitor) : 0;
    }

    void PollInput()
    {
        input.Poll();
        if (!input.WindowSize.IsEmpty) Screen.Resize((int)input.WindowSize.Pixels.X, (int)input.WindowSize.Pixels.Y);
    }

    /// <summary>Renders and presents a frame, and saves a screenshot if a file is given.</summary>
    public void Draw(string? shot = null)
    {
        Raylib.BeginDrawing();
        Renderer.Render(Supersampling(isShot: shot != null));
        if (shot != null) Save(shot);
        // The steps of EndDrawing, without its input poll and its habit of writing a screenshot on F12.
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
    }

    float Supersampling(bool isShot)
    {
        if (isShot) return Detail.IsHigh ? 2 : 1;
        if (chooser != null) return chooser.Supersampling;
        // Nobody sees the frames before a screenshot.
        return options is { HighDetail: true, Shot: null } ? 2 : 1;
    }

    /// <summary>Hides the window, for a time in which it can't answer.</summary>
    public void Hide() => Raylib.SetWindowState(ConfigFlags.HiddenWindow);

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
        Renderer.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>Puts the window whole on one monitor, as tall as that allows unless a size was asked for.</summary>
    void Place()
    {
        var room = Desktop.FindRoom();
        var size = options.Size is var (width, height) ? new(width, height) : WindowPlacement.SizeIn(room);
        var corner = WindowPlacement.CornerIn(room, size);
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    static unsafe void Save(string file)
    {
        // The library's own screenshot is of another size on a scaled display.
        var image = new Raylib_cs.Image
        {
            Data = Rlgl.ReadScreenPixels(Screen.WindowWidth, Screen.WindowHeight),
            Width = Screen.WindowWidth, Height = Screen.WindowHeight, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
        };
        if (!TryCreateFolderOf(file) || !Raylib.ExportImage(image, file)) Log.Error($"The screenshot \"{file}\" could not be saved.");
        Raylib.UnloadImage(image);
    }

    static bool TryCreateFolderOf(string file)
    {
        try
        {
            new FileInfo(file).Directory?.Create();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return false;
        }
    }
}
