/*
 * Builds two colour schemes for a ToolStage, one for the objects in the world and one for the
 * interface, and registers them together under the manager's name. Install adds all targets of a
 * scheme before its presets, because AddPreset hands out colours by position over the colour keys
 * that the scheme gives a new preset. Materials are attached to their target directly, while
 * renderers get a listener that names scheme and target by id.
 */
using Engine;
using UaMenu.ColorSchemeEditor;

namespace Showcases.DevTools;

/// <summary>Authors second-generation colour schemes for a <see cref="ToolStage"/>, with a target of every type.</summary>
static class StageSchemes
{
    public static void Install(ToolStage stage)
    {
        // Fixed ids, so that saved colours find their place again at the next start.
        var world = new ColorScheme("World") { id = "world" };
        AddMaterial(world, "Cube", stage.CubeMaterial);
        AddMaterial(world, "Ball", stage.BallMaterial);
        AddListener(world, "Line", TargetTypes.LineRenderer, stage.Line);
        AddListener(world, "Trail", TargetTypes.TrailRenderer, stage.Trail);
        AddListener(world, "Sprite", TargetTypes.SpriteRenderer, stage.Sprite);
        // Seven colours in target order: the cube's comes first, the ball's second, and the rest
        // go to line, trail and sprite. Adding, removing or reordering a target above shifts what
        // each number paints, here and in Lagoon.
        AddPreset(world, "Sunset", 0xF2643D, 0xFFC24B, 0xE8457A, 0xFFD98A, 0xFFFFFF, 0xF2643D, 0xFFE066);
        AddPreset(world, "Lagoon", 0x2EC4B6, 0x7AE582, 0x00B4D8, 0xCAF0F8, 0x9BF6FF, 0x0077B6, 0xE0FBFC);

        var overlay = new ColorScheme("Interface") { id = "interface" };
        AddListener(overlay, "Badges", TargetTypes.UiGraphic, stage.Badges);
        AddListener(overlay, "Texts", TargetTypes.UiGraphic, stage.PlainText, stage.RichText);
        AddPreset(overlay, "Light", 0xFFFFFF, 0xFFF3D6);
        AddPreset(overlay, "Dark", 0x2B2430, 0x14213D);
        Assets.Add(nameof(ColorSchemeManager), new ColorSchemeManager { colorSchemes = [world, overlay] });
    }

    static void AddMaterial(ColorScheme scheme, string name, Engine.Rendering.Material material)
    {
        // The name doubles as the id, so it must be unique within the scheme, and renaming a
        // target changes its identity.
        var target = new Target { displayName = name, id = name };
        scheme.AddTarget(target);
        target.materialSet.adapters.Add(new() { material = material, shaderParams = ["_Color"] });
        target.materialSet.RecalculateDisplayParams(scheme, target);
    }

    static void AddListener(ColorScheme scheme, string name, TargetTypes type, params Component[] renderers)
    {
        scheme.AddTarget(new() { displayName = name, id = name, type = type });
        // Several renderers may share one target: both badges listen to "Badges" and so take their
        // colour from the same entry.
        foreach (var renderer in renderers)
        {
            var listener = renderer.AddComponent<ColorSchemeListener>();
            listener.colorSchemeId = scheme.id;
            listener.schemeTargetId = name;
        }
    }

    /// <summary>The colours are those of all targets' parameters, in order.</summary>
    static void AddPreset(ColorScheme scheme, string name, params int[] colors)
    {
        scheme.AddPreset();
        // AddPreset appends, so the new preset is the last one.
        var preset = scheme.presets[^1];
        preset.displayName = name;
        preset.id = name;
        // The keys are copied to an array before the first SetColor, so the loop does not walk a
        // collection while its preset is being written. Zip stops at the shorter side: surplus
        // numbers are ignored, and surplus keys keep the colour they had.
        foreach (var (colorId, rgb) in preset.colors.Keys.ToArray().Zip(colors)) preset.SetColor(colorId, Color.Hex(rgb));
    }
}
