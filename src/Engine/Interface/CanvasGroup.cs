namespace Engine.Interface;

/// <summary>Alpha, interactability and hit testing for an object and all its descendants.</summary>
public sealed class CanvasGroup : Component
{
    [Authored] float alpha = 1;

    public float Alpha { get => alpha; set => alpha = Math.Clamp(value, 0, 1); }

    /// <summary>Whether the controls in this group accept input.</summary>
    [Authored] public bool Interactable { get; set; } = true;

    /// <summary>Whether the group is hit-testable; if false, pointers pass through to what is behind.</summary>
    [Authored] public bool BlocksTouches { get; set; } = true;

    /// <summary>Whether the alpha and interactability of parent groups are ignored.</summary>
    [Authored] public bool IgnoresGroupsAbove { get; set; }

    /// <summary>Whether all groups on a transform and its ancestors are interactable.</summary>
    public static bool Allows(Transform at)
    {
        for (var ancestor = at; ancestor != null; ancestor = ancestor.Parent)
        {
            if (ancestor is not RectTransform { Group: { } group }) continue;
            if (!group.Interactable) return false;
            if (group.IgnoresGroupsAbove) break;
        }
        return true;
    }

    /// <summary>The alpha with which all groups on a transform and its ancestors draw it.</summary>
    internal static float AlphaOf(Transform at)
    {
        float alpha = 1;
        for (var ancestor = at; ancestor != null; ancestor = ancestor.Parent)
        {
            if (ancestor is not RectTransform { Group: { } group }) continue;
            alpha *= group.Alpha;
            if (group.IgnoresGroupsAbove) break;
        }
        return alpha;
    }

    protected internal override void OnEnabled() => ((RectTransform)Transform).Group = this;

    protected internal override void OnDisabled()
    {
        if (ReferenceEquals(((RectTransform)Transform).Group, this)) ((RectTransform)Transform).Group = null;
    }
}
