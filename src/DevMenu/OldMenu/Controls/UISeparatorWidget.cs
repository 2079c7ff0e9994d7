/*
 * Gives access to a separator row's caption, without behaviour of its own.
 */
using Engine;
using Engine.Interface;

namespace DevMenu;

public sealed class UISeparatorWidget : Component
{
    [Authored] public Label label = null!;
}
