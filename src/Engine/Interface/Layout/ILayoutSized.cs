namespace Engine.Interface;

/// <summary>
/// What a rectangle asks for on one axis: never less than <see cref="Min"/>, best <see cref="Preferred"/>, and a share of what
/// is left.
/// </summary>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible = 0)
{
    public static LayoutSize Fixed(float size) => new(size, size);

    /// <summary>What contents both of them.</summary>
    public LayoutSize Or(LayoutSize other) =>
        new(MathF.Max(Min, other.Min), MathF.Max(Preferred, other.Preferred), MathF.Max(Flexible, other.Flexible));
}

/// <summary>
/// A component that knows how large its rectangle should be. Axis 0 is the width, 1 the height; the width is settled first.
/// </summary>
public interface ILayoutSized
{
    LayoutSize GetLayoutSize(int axis);
}

/// <summary>A component that sets its own size or places its children.</summary>
public interface ILayoutController : ILayoutSized
{
    /// <summary>Gathers what the children ask for; theirs are gathered already.</summary>
    void Measure(int axis);

    void Arrange(int axis);
}
