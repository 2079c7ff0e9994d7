using Engine;

namespace UaMenu.ColorSchemeEditor;

public enum TargetTypes { MaterialSet = 0, LineRenderer = 1, TrailRenderer = 2, SpriteRenderer = 3, UiGraphic = 4 }

/// <summary>What a scheme colours: a set of materials, or the renderers whose listeners carry this target's id.</summary>
[Authored]
public sealed class Target
{
    /// <summary>The separator between the target id and the parameter index in a colour id.</summary>
    public const char IdClue = '.';

    internal const string StartColorParam = "startColor", EndColorParam = "endColor", ColorParam = "color";

    public static readonly List<string> TrailParams = [StartColorParam, EndColorParam], SpriteParams = [ColorParam];

    public string displayName = "";
    public string id = Guid.NewGuid().ToString();
    public TargetTypes type;
    public MaterialSet materialSet = new();

    /// <summary>The names of the target's colours.</summary>
    public List<string> ShaderParams => type switch
    {
        TargetTypes.LineRenderer or TargetTypes.TrailRenderer => TrailParams,
        TargetTypes.SpriteRenderer or TargetTypes.UiGraphic => SpriteParams,
        _ => materialSet.DisplayNames,
    };

    internal IEnumerable<string> ColorIds => Enumerable.Range(0, ShaderParams.Count).Select(index => GetColorId(index)!);

    public static string ColorIdToTargetId(string colorId) => colorId.Split(IdClue)[0];

    /// <summary>Null for a negative index.</summary>
    public string? GetColorId(int paramIndex) => paramIndex < 0 ? null : $"{id}{IdClue}{paramIndex}";

    /// <summary>Null for a name that the target doesn't have.</summary>
    public string? GetColorId(string paramName) => GetColorId(ShaderParams.IndexOf(paramName));
}
