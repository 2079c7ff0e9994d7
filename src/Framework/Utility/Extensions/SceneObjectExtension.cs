using System.Diagnostics.CodeAnalysis;
using Engine;
using Engine.Rendering;

/// <summary>Finding components in a tree, whether its objects are active or not. A null object gives null.</summary>
public static class SceneObjectExtension
{
    static readonly PerWorld<Shader?> replacement = new(() => null);
    static readonly PerWorld<List<MeshRenderer>> meshRenderers = new(() => []);

    /// <summary>The shader that <see cref="Render"/> uses in place of each material's own; null by default.</summary>
    public static Shader? replaceShader { get => replacement.Value; set => replacement.Value = value; }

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

    /// <inheritdoc cref="GetComponentOnlyInParent{T}"/>
    public static Component? GetComponentOnlyInParent(this SceneObject at, Type type)
    {
        for (var parent = at.Transform.Parent?.SceneObject; parent != null; parent = parent.Transform.Parent?.SceneObject)
            if (parent.IsActive && parent.Components.FirstOrDefault(type.IsInstanceOfType) is { } found) return found;
        return null;
    }

    /// <summary>A scene editor's search. It finds nothing in the game; use <see cref="Scenes.FindAll{T}"/> there.</summary>
    public static List<SceneObject> GetAllObjectsInScene(Type type) => [];

    /// <inheritdoc cref="GetAllObjectsInScene(Type)"/>
    public static List<T> GetAllObjectsInScene<T>() where T : Component => [];

    /// <summary>
    /// Draws the meshes of an object, which may be a template, at another place. Call it from <see cref="Renderable.Draw"/>. Each mesh
    /// is turned and scaled about its own origin: its offset from the object stays as it is.
    /// </summary>
    public static void Render(this SceneObject at, DrawContext context, Vector3 position, Quaternion rotation, Vector3? scale = null)
    {
        var renderers = meshRenderers.Value;
        renderers.Clear();
        at.FindComponentsInChildren(renderers);
        foreach (var renderer in renderers)
        {
            if (renderer is not { Mesh: { } mesh, Material: { } material, Transform: var part }) continue;
            var matrix = Matrix4x4.CreateScale((scale ?? Vector3.One) * part.WorldScale)
                * Matrix4x4.CreateFromQuaternion(rotation * part.Rotation)
                * Matrix4x4.CreateTranslation(position + part.Position - at.Transform.Position);
            var ownShader = material.Shader;
            material.Shader = replaceShader ?? ownShader;
            context.Mesh(mesh, matrix, material);
            material.Shader = ownShader;
        }
    }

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
