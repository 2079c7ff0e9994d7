namespace Engine.Interface;

/// <summary>Gives its object the size that the other components on it ask for, as a text that grows with its words.</summary>
public sealed class ContentSize : LayoutGroup
{
    public override LayoutSize GetLayoutSize(int axis) => default;

    protected override int Settings() => HashCode.Combine(FitsWidth, FitsHeight, Layout.GetLayoutSize(Rect, 0), Layout.GetLayoutSize(Rect, 1));

    protected override LayoutSize Total(int axis) => Layout.GetLayoutSize(Rect, axis);

    protected override void Place(int axis) { }
}
