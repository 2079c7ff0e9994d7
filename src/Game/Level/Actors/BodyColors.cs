using Engine;
using Engine.Rendering;

namespace Gameplay.Character;

/// <summary>The three colours that the developer panels can exchange on heroes and transports.</summary>
static class BodyColors
{
    static readonly Dictionary<string, Func<Color?>> fields = new()
    {
        ["_ColorOverrideR"] = () => Env.Instance.Overrides.BodyColorR,
        ["_ColorOverrideG"] = () => Env.Instance.Overrides.BodyColorG,
        ["_ColorOverrideB"] = () => Env.Instance.Overrides.BodyColorB,
    };

    /// <summary>Gives a part a material of its own, if it is one whose colours can be exchanged.</summary>
    public static CheatOverridedHelperColors? Of(MeshRenderer part) =>
        part.Material?.Shader == Shader.Toy ? new(part.OwnMaterial, fields) : null;
}
