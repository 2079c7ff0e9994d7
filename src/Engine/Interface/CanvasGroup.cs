namespace Engine.Interface;

/// <summary>Fades, silences or lets touches through for everything from its object down.</summary>
public sealed class CanvasGroup : Component
{
    [Authored] float alpha = 1;

    public float Alpha { get => alpha; set => alpha = Math.Clamp(value, 0, 1); }

    /// <summary>Off: no button, toggle, slider or field below answers.</summary>
    [Authored] public bool Interactable { get; set; } = true;

    /// <summary>Off: touches go through to what lies behind.</summary>
    [Authored] public bool BlocksTouches { get; set; } = true;

    /// <summary>Stands on its own: groups above don't matter.</summary>
    [Authored] public bool IgnoresGroupsAbove { get; set; }

    /// <summary>Whether the groups from an object upwards let it answer.</summary>
    public static bool Allows(Transform at)
    {
        for (var above = at; above != null; above = above.Parent)
        {
            if (above is not RectTransform { Group: { } group }) continue;
            if (!group.Interactable) return false;
            if (group.IgnoresGroupsAbove) break;
        }
        return true;
    }

    protected internal override void OnEnabled() => ((RectTransform)Transform).Group = this;

    protected internal override void OnDisabled()
    {
        if (ReferenceEquals(((RectTransform)Transform).Group, this)) ((RectTransform)Transform).Group = null;
    }
}
