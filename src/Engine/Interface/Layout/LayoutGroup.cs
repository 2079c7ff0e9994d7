/*
 * Gives layouts their shared cycle of change detection, measuring and arranging. Layout polls
 * HasChanged, which compares a hash of the group's inputs with the one stored after the last
 * arrangement, and on a difference runs Measure and Arrange for the width, then for the height.
 * Subclasses supply ComputeSize and ArrangeChildren, which read the child list that is refreshed
 * before each step.
 */
namespace Engine.Interface;

/// <summary>The padding inside a group's edges, in canvas units.</summary>
public record struct Margins(float Left, float Top, float Right, float Bottom)
{
    public Margins(float all) : this(all, all, all, all) { }

    internal readonly float Before(int axis) => axis == 0 ? Left : Top;
    internal readonly float Both(int axis) => axis == 0 ? Left + Right : Top + Bottom;
}

/// <summary>
/// Base class of layouts that position their active children. Added, reordered, resized and deactivated children are detected
/// automatically.
/// </summary>
public abstract class LayoutGroup : Component, ILayoutController
{
    protected readonly List<RectTransform> Children = [];

    /// <summary>
    /// Indexed by axis. Arrange and GetLayoutSize read what Measure stored, so an axis must be
    /// measured first.
    /// </summary>
    readonly LayoutSize[] measured = new LayoutSize[2];
    int lastFingerprint;

    [Authored] public Margins Padding { get; set; }

    /// <summary>The alignment of children that don't fill the group: 0 is left or top, 1 is right or bottom.</summary>
    [Authored] public Vector2 Alignment { get; set; }

    /// <summary>Whether the group resizes itself to its children's preferred size on this axis.</summary>
    [Authored] public bool FitsWidth { get; set; }
    [Authored] public bool FitsHeight { get; set; }

    public RectTransform Rect => (RectTransform)Transform;

    public virtual LayoutSize GetLayoutSize(int axis) => measured[axis];

    public void Measure(int axis)
    {
        CollectChildren();
        measured[axis] = ComputeSize(axis);
    }

    public void Arrange(int axis)
    {
        CollectChildren();
        if (axis == 0 ? FitsWidth : FitsHeight)
        {
            var size = Rect.Size;
            size[axis] = measured[axis].Preferred;
            if (size != Rect.Size) Rect.Size = size;
        }
        ArrangeChildren(axis);
        // Stored only after the height pass, when this group has placed its children on both axes;
        // otherwise its own changes would count as new input. A child that resizes itself
        // afterwards still alters the hash and causes another pass.
        if (axis == 1) lastFingerprint = Fingerprint();
    }

    protected internal override void OnEnabled()
    {
        // Makes a group that is enabled again differ from its stored hash, so that it is laid out
        // anew.
        lastFingerprint = 0;
        Layout.Add(this);
    }

    protected internal override void OnDisabled() => Layout.Remove(this);

    protected abstract LayoutSize ComputeSize(int axis);

    protected abstract void ArrangeChildren(int axis);

    protected static void SetChildRect(RectTransform child, int axis, float start, float size)
    {
        var corner = new Vector2(0, 1);
        // With both anchors in the parent's upper left corner, SizeDelta equals the size and the
        // parent's size no longer stretches the child.
        if (child.AnchorMin != corner || child.AnchorMax != corner) child.Anchor(corner, corner);
        var delta = child.SizeDelta;
        var position = child.AnchoredPosition;
        delta[axis] = size;
        // Converts a distance from the left or top edge to a pivot position, with y pointing up:
        // start 10, size 40 and pivot 0.5 give x = 30 or y = -30.
        position[axis] = axis == 0 ? start + size * child.Pivot.X : -start - size * (1 - child.Pivot.Y);
        if (delta != child.SizeDelta) child.SizeDelta = delta;
        if (position != child.AnchoredPosition) child.AnchoredPosition = position;
    }

    internal bool HasChanged()
    {
        CollectChildren();
        return Fingerprint() != lastFingerprint;
    }

    void CollectChildren()
    {
        Children.Clear();
        var children = Transform.Children;
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i] is not RectTransform { SceneObject: { ActiveSelf: true } at } child) continue;
            // A disabled LayoutElement does not exclude its object.
            if (at.GetComponent<LayoutElement>() is not { IsIgnored: true, Enabled: true }) Children.Add(child);
        }
    }

    /// <summary>
    /// Depends on the order of Children, so reordering counts as a change. The Fits settings are
    /// not added here and must come in through SettingsHash.
    /// </summary>
    int Fingerprint()
    {
        var hash = new HashCode();
        hash.Add(Rect.Size);
        hash.Add(Padding);
        hash.Add(Alignment);
        hash.Add(SettingsHash());
        foreach (var child in Children)
        {
            hash.Add(child.InstanceId);
            hash.Add(child.Size);
            hash.Add(Layout.GetLayoutSize(child, 0));
            hash.Add(Layout.GetLayoutSize(child, 1));
        }
        return hash.ToHashCode();
    }

    /// <summary>A hash of the subclass's settings, for change detection.</summary>
    protected abstract int SettingsHash();
}
