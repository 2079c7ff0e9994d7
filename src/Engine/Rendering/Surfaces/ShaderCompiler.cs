using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Engine.Rendering;

/// <summary>The shader compiler, which logs errors with their file and line.</summary>
public static unsafe partial class ShaderCompiler
{
    const int FragmentStage = 0x8B30, VertexStage = 0x8B31;

    /// <summary>Compiles and links a program and returns its id; on failure logs file, line and reason and returns 0.</summary>
    internal static uint Compile(string vertex, string fragment, string name)
    {
        uint program = 0;
        var messages = LibraryLog.Capture(() =>
        {
            uint first = CompileStage(vertex, VertexStage), second = CompileStage(fragment, FragmentStage);
            if (first != 0 && second != 0) program = Rlgl.LoadShaderProgram(first, second);
        });
        if (program != 0 && program != Rlgl.GetShaderIdDefault()) return program;
        string reasons = string.Join('\n', messages.Select(Explain));
        Log.Error($"The shader \"{name}\" does not compile; a checkerboard is drawn instead.\n{reasons}");
        return 0;
    }

    /// <summary>"0:12(3): error: …" or "0(12) : error …" becomes "Toy.frag, line 12: …".</summary>
    public static string Explain(string message) => LocationPattern().Replace(message, match =>
        $"{ShaderSources.LocationOf(int.Parse(match.Groups["line"].Value))}: ");

    static uint CompileStage(string text, int stage)
    {
        byte* bytes = (byte*)Marshal.StringToCoTaskMemUTF8(text);
        uint id = Rlgl.CompileShader((sbyte*)bytes, stage);
        Marshal.FreeCoTaskMem((nint)bytes);
        return id;
    }

    [GeneratedRegex(@"\d+(:(?<line>\d+)(\(\d+\))?|\((?<line>\d+)\))\s*:\s*")]
    private static partial Regex LocationPattern();
}
