using System.Diagnostics.CodeAnalysis;
using Engine;
using Engine.Rendering;

/// <summary>Finding components in a tree, whether its objects are active or not. None gives none.</summary>
public static class SceneObjectExtension
{
    /// <summary>The component that is kept already, or the object's own, or a new one; and keeps it.</summary>
    public static T GetRequiredComponent<T>(this SceneObject at, [NotNull] ref T? kept) where T : Component, new()
    {
        if (kept == null) kept = at.GetOrAddComponent<T>();
        return kept!;
    }

    public static T? FindComponentInChildren<T>(this SceneObject? at) where T : class =>
        at == null ? null : at.GetComponentInChildren<T>(includeInactive: true);

    public static void FindComponentsInChildren<T>(this SceneObject? at, List<T> found) where T : class
    {
        if (at != null) at.Collect(found, includeInactive: true);
    }

    public static T? FindComponentInParent<T>(this SceneObject? at) where T : class =>
        at == null ? null : at.GetComponentInParent<T>(includeInactive: true);

    /// <summary>Looks on the active objects above this one only.</summary>
    public static T? GetComponentOnlyInParent<T>(this SceneObject at) where T : class =>
        at.Transform.Parent is { } parent ? parent.GetComponentInParent<T>() : null;

    public static bool TryGetComponentInChildren<T>(this SceneObject at, [NotNullWhen(true)] out T? found) where T : class =>
        (found = at.GetComponentInChildren<T>()) != null;

    public static void SetLayerRecursively(this SceneObject? at, int layer)
    {
        if (at != null) at.SetLayer(layer);
    }

    /// <summary>For all that is drawn in layers, canvases among them; without an order each keeps its own.</summary>
    public static void SetSortingLayerRecursively(this SceneObject? at, int sortingLayer, int? order = null)
    {
        if (at == null) return;
        foreach (var drawn in at.GetComponentsInChildren<Renderable>(includeInactive: true))
        {
            drawn.SortingLayer = sortingLayer;
            drawn.SortingOrder = order ?? drawn.SortingOrder;
        }
    }
}
