using Engine.Rendering;

namespace Engine.Interface;

/// <summary>
/// The UI shader variants: one per quad kind, with and without a mask. A single shader would work, but a software renderer pays
/// for every branch on every pixel.
/// </summary>
static class UiShaders
{
    static readonly Material[] all = [.. Enum.GetValues<QuadKind>().SelectMany(kind => new[] { Make(kind, false), Make(kind, true) })];

    public static Material Of(QuadKind kind, bool isMasked) => all[(int)kind * 2 + (isMasked ? 1 : 0)];

    static Material Make(QuadKind kind, bool isMasked)
    {
        // Touching a built-in shader registers the engine's embedded shader files.
        _ = Shader.Flat;
        string name = $"Interface {kind}{(isMasked ? " masked" : "")}";
        ShaderSources.Add(name, $"#define ONLY {(int)kind}\n#define MASKED {(isMasked ? 1 : 0)}\n#include Interface.frag");
        return new(Shader.Add(name, name, "Interface.vert"), name);
    }
}
