using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Rendering;

/// <summary>Takes over the messages of the drawing library. Some things are told nowhere else.</summary>
static unsafe class LibraryLog
{
    static readonly string[] software = ["llvmpipe", "softpipe", "SwiftShader", "Software Rasterizer", "Basic Render"];

    /// <summary>GLFW's errors API_UNAVAILABLE, VERSION_UNAVAILABLE and FORMAT_UNAVAILABLE, and its failures in general.</summary>
    static readonly string[] noContext = ["GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545", "GLFW: Failed to initialize"];

    static List<string>? complaints;

    /// <summary>No graphics card: the processor does all the work.</summary>
    public static bool DrawsInSoftware { get; private set; }

    /// <summary>Set while a window opens. Called inside the library when it can't make a context, which it tells in no other way.</summary>
    public static Action? WindowFailed { get; set; }

    /// <summary>Sends the library's warnings and errors to our log. To be called before the window opens.</summary>
    public static void Listen() => Raylib.SetTraceLogCallback(&Hear);

    /// <summary>What it complains about during a call.</summary>
    public static List<string> During(Action call)
    {
        var heard = complaints = [];
        call();
        complaints = null;
        return heard;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* text, sbyte* arguments)
    {
        if (level < (int)TraceLogLevel.Warning && DrawsInSoftware) return;
        string message = Logging.GetLogMessage((nint)text, (nint)arguments);
        if (message.Contains("Renderer:") && software.Any(message.Contains)) DrawsInSoftware = true;
        if (level < (int)TraceLogLevel.Warning) return;
        if (complaints != null) complaints.Add(message);
        else if (level == (int)TraceLogLevel.Warning) Log.Warning(message);
        else Log.Error(message);
        if (noContext.Any(message.Contains)) WindowFailed?.Invoke();
    }
}
