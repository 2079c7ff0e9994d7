using Engine;
using Engine.Interface;

namespace DevMenu.Controls;

/// <summary>Shows a mark while a toggle is on. It polls, since a toggle that is set silently raises no event.</summary>
sealed class ToggleMark : Component
{
    [Authored] public Toggle toggle = null!;
    [Authored] public Graphic mark = null!;

    protected override void OnLateFrame() => mark.Enabled = toggle.IsOn;
}
