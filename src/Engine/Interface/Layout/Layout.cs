namespace Engine.Interface;

/// <summary>
/// Sets rows, columns, grids and fitted sizes right once a frame, where something in them has changed: each group
/// remembers what it was made from. Widths are settled from the leaves up and set from the root down, then heights.
/// </summary>
public static class Layout
{
    static readonly PerWorld<List<LayoutGroup>> groups = new(() => []);
    static readonly PerWorld<bool> hasNew = new(() => false);

    /// <summary>Sets a rectangle with all below it right at once, for code that needs the sizes now.</summary>
    public static void Rebuild(RectTransform root)
    {
        for (int axis = 0; axis < 2; axis++)
        {
            Measure(root, axis);
            Arrange(root, axis);
        }
    }

    /// <summary>What an object asks for: its <see cref="LayoutElement"/> first, then the most that its other components ask.</summary>
    public static LayoutSize GetLayoutSize(RectTransform at, int axis)
    {
        var most = new LayoutSize();
        LayoutElement? element = null;
        var parts = at.SceneObject.components;
        for (int i = 1; i < parts.Count; i++)
        {
            if (!parts[i].Enabled) continue;
            if (parts[i] is LayoutElement own) element = own;
            else if (parts[i] is ILayoutSized sized) most = most.Or(sized.GetLayoutSize(axis));
        }
        return element is null ? most : element.Over(most, axis);
    }

    internal static void Add(LayoutGroup group)
    {
        groups.Value.Add(group);
        hasNew.Value = true;
    }

    internal static void Remove(LayoutGroup group) => groups.Value.Remove(group);

    /// <summary>For what has come since: a scene that takes over at the end of a frame is drawn in the same one.</summary>
    internal static void RebuildNew()
    {
        if (hasNew.Value) RebuildChanged();
    }

    internal static void RebuildChanged()
    {
        hasNew.Value = false;
        // What one pass sets may change another group's size, so look again; two passes settle all but odd cases.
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
        while (top.Parent is RectTransform above && HasController(above)) top = above;
        return top;
    }

    static bool HasController(RectTransform at)
    {
        foreach (var part in at.SceneObject.components) if (part is ILayoutController && part.Enabled) return true;
        return false;
    }

    static void Measure(RectTransform at, int axis)
    {
        var children = at.Children;
        for (int i = 0; i < children.Count; i++)
            if (children[i] is RectTransform child && child.SceneObject.ActiveSelf) Measure(child, axis);
        var parts = at.SceneObject.components;
        for (int i = 1; i < parts.Count; i++) if (parts[i] is ILayoutController controller && parts[i].Enabled) controller.Measure(axis);
    }

    static void Arrange(RectTransform at, int axis)
    {
        var parts = at.SceneObject.components;
        for (int i = 1; i < parts.Count; i++) if (parts[i] is ILayoutController controller && parts[i].Enabled) controller.Arrange(axis);
        var children = at.Children;
        for (int i = 0; i < children.Count; i++)
            if (children[i] is RectTransform child && child.SceneObject.ActiveSelf) Arrange(child, axis);
    }
}
