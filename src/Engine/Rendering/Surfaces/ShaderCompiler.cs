using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Engine.Rendering;

/// <summary>Compiles shaders, and takes over the drawing library's messages, which are the only place where it says what is wrong.</summary>
static unsafe partial class ShaderCompiler
{
    const int Warning = (int)TraceLogLevel.Warning, FragmentStage = 0x8B30, VertexStage = 0x8B31;

    static List<string>? complaints;

    /// <summary>Sends the library's warnings and errors to our log.</summary>
    public static void Listen() => Raylib.SetTraceLogCallback(&Hear);

    /// <summary>The number of the program; 0, with file, line and reason in the log, if it does not compile.</summary>
    public static uint Compile(string vertex, string fragment, string name)
    {
        complaints = [];
        uint first = CompileStage(vertex, VertexStage), second = CompileStage(fragment, FragmentStage);
        uint program = first == 0 || second == 0 ? 0 : Rlgl.LoadShaderProgram(first, second);
        if (program == 0 || program == Rlgl.GetShaderIdDefault())
        {
            program = 0;
            Log.Error($"The shader \"{name}\" does not compile; a chequered one stands in.\n{string.Join('\n', complaints.Select(Explain))}");
        }
        complaints = null;
        return program;
    }

    /// <summary>"0:12(3): error: …" or "0(12) : error …" becomes "Toy.frag, line 12: …".</summary>
    static string Explain(string complaint) => PlacePattern().Replace(complaint, match =>
        $"{ShaderText.FileOf(int.Parse(match.Groups["file"].Value))}, line {match.Groups["line"].Value}: ");

    static uint CompileStage(string text, int stage)
    {
        byte* bytes = (byte*)Marshal.StringToCoTaskMemUTF8(text);
        uint id = Rlgl.CompileShader((sbyte*)bytes, stage);
        Marshal.FreeCoTaskMem((nint)bytes);
        return id;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* text, sbyte* arguments)
    {
        if (level < Warning) return;
        string message = Logging.GetLogMessage((nint)text, (nint)arguments);
        if (complaints != null) complaints.Add(message);
        else if (level == Warning) Log.Warning(message);
        else Log.Error(message);
    }

    [GeneratedRegex(@"(?<file>\d+)(:(?<line>\d+)(\(\d+\))?|\((?<line>\d+)\))\s*:\s*")]
    private static partial Regex PlacePattern();
}
