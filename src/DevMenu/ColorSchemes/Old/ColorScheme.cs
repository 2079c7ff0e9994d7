using Engine;
using Engine.Rendering;

namespace ColorSchemeEditor;

public enum SchemeType { None = 0, Material = 1, UiImage = 2, LineRenderer = 3, TextMesh = 4, RichText = 5 }

/// <summary>One colourable thing of a scene, or all things marked with one id, and the presets for it.</summary>
[Authored]
public sealed class ColorScheme
{
    static readonly Dictionary<SchemeType, IColorAccess> colorAccessByType = new()
    {
        [SchemeType.UiImage] = new UiImageColorAccess(),
        [SchemeType.LineRenderer] = new LineRendererColorAccess(),
        [SchemeType.TextMesh] = new TextMeshColorAccess(),
        [SchemeType.RichText] = new RichTextColorAccess(),
    };

    public string schemeName;
    public SchemeType schemeType;
    public EngineObject? target;

    /// <summary>Unless 0, presets go to the objects marked with this id instead of <see cref="target"/>.</summary>
    public int targetId;
    public SchemeAdapter? schemeAdapter;
    public List<ColorSchemePreset> colorSchemes = [];
    public int schemeId;

    /// <summary>The colours that each object had before this scheme first changed it.</summary>
    readonly Dictionary<EngineObject, ColorSchemePreset> originalPresets = [];

    public ColorScheme(string schemeName = "", int schemeId = -1)
    {
        this.schemeName = schemeName;
        this.schemeId = schemeId;
        Log.Info($"add scheme with {schemeId}");
    }

    public string SchemeName => schemeName;
    public int SchemeId => schemeId;
    public SchemeAdapter? SchemeAdapter => schemeAdapter;
    public List<ColorSchemePreset> Presets => colorSchemes;

    /// <summary>A scheme without a type whose target is a material takes that type.</summary>
    public SchemeType SchemeType
    {
        get
        {
            if (schemeType == SchemeType.None && target is Material) SchemeType = SchemeType.Material;
            return schemeType;
        }
        private set => schemeType = value;
    }

    /// <summary>The built-in access of the type, or else the adapter; null without either.</summary>
    public IColorAccess? ColorAccess => colorAccessByType.GetValueOrDefault(SchemeType) ?? schemeAdapter;

    public bool IsNeedDrawGradient => ColorAccess is { IsGradientApplicable: true };

    public bool IsNeedDrawSchemeAdapter => SchemeType != SchemeType.None && !colorAccessByType.ContainsKey(SchemeType);

    public void Apply(ColorSchemePreset preset)
    {
        if (ColorAccess is not { } access) return;
        foreach (var colored in FindTargets().OfType<EngineObject>())
        {
            if (!originalPresets.ContainsKey(colored) && access.GetColor(colored) is { } colors)
                originalPresets[colored] = new(0) { Colors = colors, Gradient = access.GetGradient(colored) };
            Write(access, colored, preset);
        }
    }

    /// <summary>Gives every object its first colours back. The presets keep their edits.</summary>
    public void RevertChanges()
    {
        if (ColorAccess is not { } access) return;
        foreach (var (colored, original) in originalPresets) Write(access, colored, original);
    }

    static void Write(IColorAccess access, EngineObject colored, ColorSchemePreset preset)
    {
        // In this order: a line's colours are the ends of its gradient, which would overwrite them.
        access.SetGradient(colored, preset.Gradient);
        access.SetColor(colored, preset.Colors);
    }

    IEnumerable<EngineObject?> FindTargets() => targetId == 0 ? [target]
        : World.Current.Scenes.FindAll<ColorSchemeTargetMarker>().Where(marker => marker.Id == targetId).Select(marker => marker.Target);
}
