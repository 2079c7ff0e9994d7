using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Rendering;

/// <summary>A hook into the graphics library's log, which is its only way to report some failures.</summary>
static unsafe class LibraryLog
{
    static readonly string[] software = ["llvmpipe", "softpipe", "SwiftShader", "Software Rasterizer", "Basic Render"];

    /// <summary>GLFW's errors API_UNAVAILABLE, VERSION_UNAVAILABLE and FORMAT_UNAVAILABLE, and its failures in general.</summary>
    static readonly string[] noContext = ["GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545", "GLFW: Failed to initialize"];

    /// <summary>What it says where no monitor is switched on, as on many a computer that is used from afar.</summary>
    const string NoMonitor = "GLFW: Failed to determine Monitor";

    /// <summary>Of one thread, as the sound device's may report something meanwhile.</summary>
    [ThreadStatic] static List<string>? captured;

    /// <summary>Whether OpenGL runs on a software rasterizer instead of a GPU.</summary>
    public static bool DrawsInSoftware { get; private set; }

    /// <summary>A callback, set while the window opens, for the library's failure to do so. It is told whether there is a monitor.</summary>
    public static Action<bool>? WindowFailed { get; set; }

    /// <summary>Forwards the library's warnings and errors to our log. Call it before the window opens.</summary>
    public static void Listen() => Raylib.SetTraceLogCallback(&OnMessage);

    /// <summary>Runs an action and returns the warnings and errors that the library logged during it.</summary>
    public static List<string> Capture(Action call)
    {
        var messages = captured = [];
        call();
        captured = null;
        return messages;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnMessage(int level, sbyte* text, sbyte* arguments)
    {
        if (level < (int)TraceLogLevel.Warning && DrawsInSoftware) return;
        string message = Logging.GetLogMessage((nint)text, (nint)arguments);
        if (message.Contains("Renderer:") && software.Any(message.Contains)) DrawsInSoftware = true;
        if (level < (int)TraceLogLevel.Warning) return;
        if (captured != null) captured.Add(message);
        else if (level == (int)TraceLogLevel.Warning) Log.Warning(message);
        else Log.Error(message);
        bool hasMonitor = !message.Contains(NoMonitor);
        if (!hasMonitor || noContext.Any(message.Contains)) WindowFailed?.Invoke(hasMonitor);
    }
}
