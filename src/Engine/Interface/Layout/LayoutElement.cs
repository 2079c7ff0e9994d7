namespace Engine.Interface;

/// <summary>Overrides the layout size that an object's other components report. Negative values are not overridden.</summary>
public sealed class LayoutElement : Component
{
    static readonly Vector2 unset = new(-1);

    [Authored] public Vector2 MinSize { get; set; } = unset;
    [Authored] public Vector2 PreferredSize { get; set; } = unset;
    [Authored] public Vector2 FlexibleSize { get; set; } = unset;

    /// <summary>Whether the parent's layout group ignores this object.</summary>
    [Authored] public bool IsIgnored { get; set; }

    public float MinHeight { get => MinSize.Y; set => MinSize = new(MinSize.X, value); }
    public float PreferredWidth { get => PreferredSize.X; set => PreferredSize = new(value, PreferredSize.Y); }

    internal LayoutSize Override(LayoutSize other, int axis)
    {
        float min = MinSize[axis] >= 0 ? MinSize[axis] : other.Min;
        float preferred = PreferredSize[axis] >= 0 ? PreferredSize[axis] : other.Preferred;
        return new(min, MathF.Max(min, preferred), FlexibleSize[axis] >= 0 ? FlexibleSize[axis] : other.Flexible);
    }
}
