/*
 * Fills the colour scheme storage with schemes for a mesh material, a line, a pair of badges and
 * two labels of a ToolStage, then starts the test component. Build registers the storage first,
 * because Add reaches it through ColorSchemeStorage.Instance. Most schemes hold their target
 * directly, while the badges are found through a shared id.
 */
using ColorSchemeEditor;
using Engine;

namespace Showcases.DevTools;

/// <summary>The first-generation colour schemes, one of each type, in their test scene. The blue button opens the editor.</summary>
public sealed class ColorSchemesShowcase : Showcase
{
    const int BadgesId = 7;

    public override void Build()
    {
        var stage = new ToolStage();
        Assets.Add(ColorSchemeStorage.FileName, new ColorSchemeStorage());
        Add("Cube", SchemeType.None, stage.CubeMaterial, Preset("Brick", 0xD9573B), Preset("Moss", 0x5FA845))
            .schemeAdapter = new MaterialSchemeAdapter { shaderProperties = ["_Color"] };

        var rainbow = Preset("Rainbow", 0xFF3B30, 0x5856D6);
        // The outer stops reuse the preset's own two colours, so Colors and Gradient agree at both
        // ends; only the stops at .33 and .66 are new.
        rainbow.Gradient = new((0, rainbow.Colors[0]), (.33f, Color.Hex(0xFFD60A)), (.66f, Color.Hex(0x30D158)), (1, rainbow.Colors[1]));
        var ice = Preset("Ice", 0xFFFFFF, 0x00B4D8);
        ice.Gradient = new((0, ice.Colors[0]), (1, ice.Colors[1]));
        Add("Line", SchemeType.LineRenderer, stage.Line, rainbow, ice);

        // The target is null because two images share this scheme: its targetId and the id on each
        // marker below must both be BadgesId.
        Add("Badges", SchemeType.UiImage, null, Preset("Pink", 0xFF70A6), Preset("Mint", 0x7AE582)).targetId = BadgesId;
        foreach (var badge in stage.Badges)
        {
            var marker = badge.AddComponent<ColorSchemeTargetMarker>();
            marker.target = badge;
            marker.id = BadgesId;
        }
        Add("Plain text", SchemeType.TextMesh, stage.PlainText, Preset("Lemon", 0xFFE066));
        Add("Rich text", SchemeType.RichText, stage.RichText, Preset("Coral", 0xFF8A70), Preset("Ink", 0x14213D));
        new SceneObject("Main").AddComponent<ColorSchemeTestMain>();
        Log.Info("The blue button opens the menu.");
    }

    static ColorScheme Add(string name, SchemeType type, EngineObject? target, params ColorSchemePreset[] presets)
    {
        // The id is one above the highest stored so far, so it depends on the order of the Add
        // calls and must be read before the scheme joins the list.
        var scheme = new ColorScheme(name, ColorSchemeStorage.GetMaxSchemeId + 1) { schemeType = type, target = target };
        scheme.Presets.AddRange(presets);
        ColorSchemeStorage.Instance.Schemes.Add(scheme);
        return scheme;
    }

    static ColorSchemePreset Preset(string alias, params int[] colors) =>
        new(colors.Length) { PresetAlias = alias, Colors = Array.ConvertAll(colors, rgb => Color.Hex(rgb)) };
}
