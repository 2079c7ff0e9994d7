namespace Engine.Interface;

/// <summary>Tells the layout above what this object wants, before anything else on it. What is below zero is left open.</summary>
public sealed class LayoutElement : Component
{
    static readonly Vector2 open = new(-1);

    [Authored] public Vector2 MinSize { get; set; } = open;
    [Authored] public Vector2 PreferredSize { get; set; } = open;
    [Authored] public Vector2 FlexibleSize { get; set; } = open;

    /// <summary>Stays out of its parent's row or grid.</summary>
    [Authored] public bool IsIgnored { get; set; }

    public float MinWidth { get => MinSize.X; set => MinSize = new(value, MinSize.Y); }
    public float MinHeight { get => MinSize.Y; set => MinSize = new(MinSize.X, value); }
    public float PreferredWidth { get => PreferredSize.X; set => PreferredSize = new(value, PreferredSize.Y); }
    public float PreferredHeight { get => PreferredSize.Y; set => PreferredSize = new(PreferredSize.X, value); }
    public float FlexibleWidth { get => FlexibleSize.X; set => FlexibleSize = new(value, FlexibleSize.Y); }
    public float FlexibleHeight { get => FlexibleSize.Y; set => FlexibleSize = new(FlexibleSize.X, value); }

    internal LayoutSize Over(LayoutSize other, int axis)
    {
        float min = MinSize[axis] >= 0 ? MinSize[axis] : other.Min;
        float preferred = PreferredSize[axis] >= 0 ? PreferredSize[axis] : other.Preferred;
        return new(min, MathF.Max(min, preferred), FlexibleSize[axis] >= 0 ? FlexibleSize[axis] : other.Flexible);
    }
}
