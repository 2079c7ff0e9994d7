using Engine;
using Engine.Rendering;

namespace Gameplay.Character;

/// <summary>
/// The shader properties of characters and transports: three colours that developers can override, and the portal's fade.
/// </summary>
static class ActorMaterials
{
    /// <summary>The fade in a portal, from 0 (visible) to 1 (gone).</summary>
    public const string DisappearancePower = "_DisappearancePower";

    static readonly Dictionary<string, Func<Color?>> colorOverrides = new()
    {
        ["_ColorOverrideR"] = () => Env.Instance.Overrides.BodyColorR,
        ["_ColorOverrideG"] = () => Env.Instance.Overrides.BodyColorG,
        ["_ColorOverrideB"] = () => Env.Instance.Overrides.BodyColorB,
    };

    public static bool IsRecolorable(MeshRenderer renderer) => renderer.Material?.Shader == Shader.Toy;

    /// <summary>Gives a recolourable renderer a copy of its material, and binds that to the colour overrides.</summary>
    public static CheatOverridedHelperColors BindColors(MeshRenderer renderer) => new(renderer.OwnMaterial, colorOverrides);
}
