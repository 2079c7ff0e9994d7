using Engine.Rendering;

namespace Engine.Interface;

/// <summary>
/// A shader for each kind of quad, with and without a mask. One for all would do, but without a graphics card every pixel
/// pays for all that a shader might do.
/// </summary>
static class UiShaders
{
    static readonly Material[] all = [.. Enum.GetValues<QuadKind>().SelectMany(kind => new[] { Make(kind, false), Make(kind, true) })];

    public static Material Of(QuadKind kind, bool isMasked) => all[(int)kind * 2 + (isMasked ? 1 : 0)];

    static Material Make(QuadKind kind, bool isMasked)
    {
        // The engine's files are known once one of its shaders is.
        _ = Shader.Flat;
        string name = $"Interface {kind}{(isMasked ? " masked" : "")}";
        ShaderText.Add(name, $"#define ONLY {(int)kind}\n#define MASKED {(isMasked ? 1 : 0)}\n#include Interface.frag");
        return new(Shader.Add(name, name, "Interface.vert"), name);
    }
}
