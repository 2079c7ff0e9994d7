using Engine;

namespace ColorSchemeEditor;

/// <summary>Marks a component as a target of every scheme with this target id.</summary>
public sealed class ColorSchemeTargetMarker : Component
{
    [Authored] public Component? target;
    [Authored] public int id;

    public Component? Target => target;
    public int Id => id;
}
