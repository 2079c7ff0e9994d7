/*
 * Colours the component beside it from the active preset of one scheme, and again whenever the
 * manager reports a change. Both event handlers compare ids and end in ApplyColorScheme, which
 * finds the target and picks the component by the target's type. Material sets have no case here,
 * since the manager colours those itself.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace UaMenu.ColorSchemeEditor;

/// <summary>Keeps the line, trail, sprite or graphic on its object in the colours of one target of a scheme.</summary>
public sealed class ColorSchemeListener : Component
{
    [Authored] public string colorSchemeId = "", schemeTargetId = "";

    /// <summary>Takes the colours of a scheme; by default, of the manager's with this listener's id.</summary>
    public void ApplyColorScheme(ColorScheme? colorScheme = null)
    {
        var scheme = colorScheme ?? ColorSchemeManager.GetScheme(colorSchemeId);
        // An unknown scheme or target id leaves the object's colours as they are.
        if (scheme?.GetTarget(schemeTargetId) is not { } target) return;
        switch (target.type)
        {
            case TargetTypes.LineRenderer when GetComponent<LineRenderer>() is { } line:
                line.StartColor = ColorOf(Target.StartColorParam);
                line.EndColor = ColorOf(Target.EndColorParam);
                break;
            case TargetTypes.TrailRenderer when GetComponent<TrailRenderer>() is { } trail:
                trail.StartColor = ColorOf(Target.StartColorParam);
                trail.EndColor = ColorOf(Target.EndColorParam);
                break;
            case TargetTypes.SpriteRenderer:
                GetComponent<SpriteRenderer>()?.Color = ColorOf(Target.ColorParam);
                break;
            case TargetTypes.UiGraphic:
                GetComponent<Graphic>()?.Color = ColorOf(Target.ColorParam);
                break;
        }

        // Goes from name to index to colour id: "endColor" is at index 1, so it reads the colour
        // "<target id>.1". Each case asks only for names its type has, so the id is not null.
        Color ColorOf(string parameter) => scheme.GetColor(target.GetColorId(parameter)!);
    }

    protected override void OnStarted()
    {
        // The events only report later changes, so the current colours are applied once by hand
        // below.
        ColorSchemeManager.OnColorChanged += OnColorChanged;
        ColorSchemeManager.OnPresetChanged += OnPresetChanged;
        ApplyColorScheme();
    }

    protected override void OnDestroyed()
    {
        // The events are static and would otherwise keep calling a destroyed listener.
        ColorSchemeManager.OnColorChanged -= OnColorChanged;
        ColorSchemeManager.OnPresetChanged -= OnPresetChanged;
    }

    void OnColorChanged(ColorScheme scheme, string targetId)
    {
        if (targetId == schemeTargetId) OnPresetChanged(scheme);
    }

    void OnPresetChanged(ColorScheme? scheme)
    {
        if (scheme?.id == colorSchemeId) ApplyColorScheme(scheme);
    }
}
