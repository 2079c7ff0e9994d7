namespace Engine.Interface;

/// <summary>
/// The layout system. Once per frame it rebuilds the groups whose inputs have changed. Widths are measured from the leaves up and
/// arranged from the root down; then heights.
/// </summary>
public static class Layout
{
    static readonly PerWorld<List<LayoutGroup>> groups = new(() => []);
    static readonly PerWorld<bool> hasNew = new(() => false);

    /// <summary>Rebuilds the layout of a rectangle and its descendants immediately, for code that needs the sizes now.</summary>
    public static void Rebuild(RectTransform root)
    {
        for (int axis = 0; axis < 2; axis++)
        {
            Measure(root, axis);
            Arrange(root, axis);
        }
    }

    /// <summary>An object's layout size: the maximum over its components, overridden by its <see cref="LayoutElement"/>.</summary>
    public static LayoutSize GetLayoutSize(RectTransform at, int axis)
    {
        var largest = new LayoutSize();
        LayoutElement? element = null;
        var attached = at.SceneObject.components;
        for (int i = 1; i < attached.Count; i++)
        {
            if (!attached[i].Enabled) continue;
            if (attached[i] is LayoutElement own) element = own;
            else if (attached[i] is ILayoutSized sized) largest = largest.Max(sized.GetLayoutSize(axis));
        }
        return element is null ? largest : element.Override(largest, axis);
    }

    internal static void Add(LayoutGroup group)
    {
        groups.Value.Add(group);
        hasNew.Value = true;
    }

    internal static void Remove(LayoutGroup group) => groups.Value.Remove(group);

    /// <summary>
    /// Lays out groups enabled since the last rebuild: a scene loaded at the end of a frame is rendered in that frame.
    /// </summary>
    internal static void RebuildNew()
    {
        if (hasNew.Value) RebuildChanged();
    }

    internal static void RebuildChanged()
    {
        hasNew.Value = false;
        // One pass may resize another group, so repeat; two passes settle all but rare cases.
        var all = groups.Value;
        for (int pass = 0; pass < 3; pass++)
        {
            bool changed = false;
            for (int i = 0; i < all.Count; i++)
            {
                if (!all[i].HasChanged()) continue;
                changed = true;
                Rebuild(Topmost(all[i].Rect));
            }
            if (!changed) return;
        }
    }

    /// <summary>The highest rectangle whose layout depends on this one's.</summary>
    static RectTransform Topmost(RectTransform at)
    {
        var top = at;
        while (top.Parent is RectTransform parent && HasController(parent)) top = parent;
        return top;
    }

    static bool HasController(RectTransform at)
    {
        foreach (var component in at.SceneObject.components) if (component is ILayoutController && component.Enabled) return true;
        return false;
    }

    static void Measure(RectTransform at, int axis)
    {
        var children = at.Children;
        for (int i = 0; i < children.Count; i++)
            if (children[i] is RectTransform child && child.SceneObject.ActiveSelf) Measure(child, axis);
        var attached = at.SceneObject.components;
        for (int i = 1; i < attached.Count; i++)
            if (attached[i] is ILayoutController controller && attached[i].Enabled) controller.Measure(axis);
    }

    static void Arrange(RectTransform at, int axis)
    {
        var attached = at.SceneObject.components;
        for (int i = 1; i < attached.Count; i++)
            if (attached[i] is ILayoutController controller && attached[i].Enabled) controller.Arrange(axis);
        var children = at.Children;
        for (int i = 0; i < children.Count; i++)
            if (children[i] is RectTransform child && child.SceneObject.ActiveSelf) Arrange(child, axis);
    }
}
