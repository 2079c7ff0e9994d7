using Engine;
using Modules.General.HelperClasses;

namespace DevMenu;

/// <summary>The outline of the first-generation menu's captions.</summary>
public sealed class DevMenuSettings : ScriptableSingleton<DevMenuSettings>
{
    static readonly PerWorld<Action?> outlineColorChanged = new(() => null);

    /// <summary>Components above 1 are drawn as 1.</summary>
    public Color outlineColor = new(255, 189, 0);
    public Vector2 outlineDistance = new(2, -3);

    public static event Action? OnOutlineColorChanged
    {
        add => outlineColorChanged.Value += value;
        remove => outlineColorChanged.Value -= value;
    }

    /// <summary>Makes the open menus take over the outline after it was edited.</summary>
    public void UpdateOutlineColor() => outlineColorChanged.Value?.Invoke();
}
