using System.Runtime.InteropServices;
using Engine.Interface;
using Engine.Rendering;
using Engine.Sound;
using Raylib_cs;

namespace Engine.Hosting;

/// <summary>The real window; a program opens only one. It gives the world its time and its pointer, and shows it.</summary>
public sealed class GameWindow : IDisposable
{
    const float Shape = 9f / 16;
    const int SmallestWidth = 200, SmallestHeight = 300;

    readonly LaunchOptions options;
    readonly FramePace pace = new();
    readonly List<PosixSignalRegistration> signals = [];

    DetailChooser? chooser;
    volatile bool isAskedToClose;

    /// <summary>Throws <see cref="DisplayException"/> where there is no display, and ends the process where there is no OpenGL.</summary>
    public GameWindow(string title, LaunchOptions options)
    {
        Display.Require();
        this.options = options;
        LibraryLog.Listen();
        // Done by the time that the first screen needs them.
        Task.Run(IconAtlas.LoadLibrary);
        Task.Run(static () => ContentModule.All);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.HighDpiWindow | ConfigFlags.VSyncHint
            | ConfigFlags.AlwaysRunWindow);
        var (width, height) = options.Size ?? (540, 960);
        LibraryLog.WindowFailed = Display.ExitForLackOfGraphics;
        Raylib.InitWindow(width, height, title);
        LibraryLog.WindowFailed = null;
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        if (options.Size == null) FillHeight();
        // Stopped from outside, the game ends as if its window were closed, so that nothing is lost.
        foreach (var signal in new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP })
            signals.Add(PosixSignalRegistration.Create(signal, context => context.Cancel = isAskedToClose = true));
    }

    internal Renderer Renderer { get; } = new() { BetweenPasses = WindowInput.PollWhileDrawing };

    /// <summary>An SVG file that stands for the game in the window's frame and the task bar.</summary>
    public string? Icon { get; set; }

    /// <summary>
    /// Chooses how finely a new world is drawn, before anything is built in it: as asked for, or as the graphics card promises.
    /// </summary>
    public void ChooseDetail()
    {
        Detail.IsHigh = options.HighDetail ?? (options.Shot != null || !LibraryLog.DrawsInSoftware);
        if (options.HighDetail == null && options.Shot == null) chooser = new();
    }

    /// <summary>Runs the world until the window is closed, or for as many frames as were asked for.</summary>
    public void Run(World world)
    {
        WebPage.Opening += WebPage.OpenInBrowser;
        int? frames = options.Frames ?? (options.Shot == null ? null : 1);
        Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        IconAtlas.WarmUp();
        double last = Raylib.GetTime();
        for (int frame = 1; !isAskedToClose && !world.IsOver && !WindowInput.IsCloseRequested; frame++)
        {
            double now = Raylib.GetTime();
            // A counted run is the same each time, however fast the machine is.
            Advance(world, frames == null ? (float)(now - last) : 1 / 60f);
            last = now;
            bool isLast = frame == frames;
            if (Visibility.IsVisible) Draw(isLast ? options.Shot : null);
            else Rest();
            if (isLast) break;
            if (frames != null) continue;
            // These can wait until the first picture stands.
            if (frame == 1) AudioDevice.Open();
            if (frame == 2 && Icon != null) WindowIcon.Show(Icon);
            chooser?.Watch(Raylib.GetTime() - now);
            pace.Wait();
        }
    }

    /// <summary>Nobody sees a minimised game: it draws nothing and takes ten steps a second.</summary>
    static void Rest()
    {
        Thread.Sleep(100);
        Raylib.PollInputEvents();
    }

    public void Advance(World world, float seconds)
    {
        Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        Visibility.IsVisible = !Raylib.IsWindowMinimized();
        WindowFocus.HasFocus = Raylib.IsWindowFocused();
        WindowInput.Poll(fetch: false);
        world.Advance(seconds);
    }

    /// <summary>Shows the world as it is now, and saves the picture if a file is given.</summary>
    public void Draw(string? shot = null)
    {
        Raylib.BeginDrawing();
        Renderer.Render(shot != null && Detail.IsHigh ? 2 : chooser?.Sharpness ?? 1);
        if (shot != null) Save(shot);
        // The steps of EndDrawing, without its habit of writing a screenshot into the current folder on F12.
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
        Raylib.PollInputEvents();
    }

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
        Renderer.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>As tall as the screen allows, in the middle of it.</summary>
    static void FillHeight()
    {
        int monitor = Raylib.GetCurrentMonitor();
        int screenWidth = Raylib.GetMonitorWidth(monitor), screenHeight = Raylib.GetMonitorHeight(monitor);
        int height = (int)MathF.Min(screenHeight * .92f, screenWidth / Shape), width = (int)(height * Shape);
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition((screenWidth - width) / 2, (screenHeight - height) / 2);
    }

    static void Save(string file)
    {
        var picture = Raylib.LoadImageFromScreen();
        if (!TryCreateFolderOf(file) || !Raylib.ExportImage(picture, file)) Log.Error($"The picture \"{file}\" could not be saved.");
        Raylib.UnloadImage(picture);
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
