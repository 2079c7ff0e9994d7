using Engine;
using Engine.Interface;

namespace DevMenu.Controls;

/// <summary>The outline effect of a label. Only labels that carry one follow the menus' outline settings.</summary>
public sealed class TextOutline : Component
{
    /// <summary>Sets the outline: x of the distance is its width, and a negative y lets it hang down further, in canvas units.</summary>
    public void Set(Color color, Vector2 distance)
    {
        var label = GetComponent<Label>()!;
        float width = MathF.Abs(distance.X);
        label.Style = label.Style with { OutlineColor = color, OutlineWidth = width, Drop = MathF.Max(0, -distance.Y - width) };
    }
}
