using DevMenu.Controls;
using Engine;

namespace DevMenu;

/// <summary>Base of the descriptors: plain objects that say which control the menu is to build.</summary>
public abstract class Widget(string label, string? instanceName = null)
{
    public string Label = label;

    /// <summary>The name for <see cref="BaseDevContent.GetWidget{T}"/>; null unless given.</summary>
    public readonly string? InstanceName = instanceName;

    /// <summary>The control; null until the menu has built it.</summary>
    public SceneObject? InstantiatedWidget { get; set; }

    /// <summary>Gives the settings' outline to every label of the control that has an outline effect.</summary>
    public void UpdateOutlineColor()
    {
        if (InstantiatedWidget == null) return;
        var settings = DevMenuSettings.Instance;
        foreach (var outline in InstantiatedWidget.GetComponentsInChildren<TextOutline>(includeInactive: true))
            outline.Set(settings.outlineColor, settings.outlineDistance);
    }
}
