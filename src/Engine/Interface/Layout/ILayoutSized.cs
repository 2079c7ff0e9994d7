namespace Engine.Interface;

/// <summary>
/// The size constraints of a rectangle on one axis: a minimum, a preferred size, and a weight for the leftover space.
/// </summary>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible = 0)
{
    public static LayoutSize Fixed(float size) => new(size, size);

    /// <summary>The component-wise maximum, which satisfies both constraints.</summary>
    public LayoutSize Max(LayoutSize other) =>
        new(MathF.Max(Min, other.Min), MathF.Max(Preferred, other.Preferred), MathF.Max(Flexible, other.Flexible));
}

/// <summary>A component that reports a layout size. Axis 0 is the width and 1 the height; widths are resolved first.</summary>
public interface ILayoutSized
{
    LayoutSize GetLayoutSize(int axis);
}

/// <summary>A component that sets its own size or positions its children.</summary>
public interface ILayoutController : ILayoutSized
{
    /// <summary>Computes the layout size from the children, which have already been measured.</summary>
    void Measure(int axis);

    void Arrange(int axis);
}
