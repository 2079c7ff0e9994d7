namespace Engine.Interface;

/// <summary>A content size fitter: resizes its object to the preferred size of its other components, such as a label.</summary>
public sealed class ContentSize : LayoutGroup
{
    public override LayoutSize GetLayoutSize(int axis) => default;

    protected override int SettingsHash() =>
        HashCode.Combine(FitsWidth, FitsHeight, Layout.GetLayoutSize(Rect, 0), Layout.GetLayoutSize(Rect, 1));

    protected override LayoutSize ComputeSize(int axis) => Layout.GetLayoutSize(Rect, axis);

    protected override void ArrangeChildren(int axis) { }
}
