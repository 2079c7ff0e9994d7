using Engine;
using Engine.Interface;

namespace DevMenu.Controls;

/// <summary>Colours a control's face by its state: hovered, pressed or disabled.</summary>
sealed class ControlTint : Component
{
    const float HoverShare = .3f, DisabledAlpha = .35f;

    [Authored] public Control control = null!;
    [Authored] public Graphic face = null!;
    [Authored] public Color normalColor;

    protected override void OnLateFrame() => face.Color = control.State switch
    {
        ControlState.Hovered => Color.Lerp(normalColor, Theme.Accent, HoverShare),
        ControlState.Pressed => Theme.Accent,
        ControlState.Disabled => normalColor.Fade(DisabledAlpha),
        _ => normalColor,
    };
}
