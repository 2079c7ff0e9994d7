using System.Diagnostics.CodeAnalysis;
using Engine;
using Engine.Rendering;

/// <summary>Component searches and recursive settings in a hierarchy, including its inactive objects unless stated.</summary>
public static class SceneObjectExtension
{
    static readonly PerWorld<Shader?> replacement = new(() => null);
    static readonly PerWorld<List<MeshRenderer>> meshRenderers = new(() => []);

    /// <summary>The shader that <see cref="Render"/> uses in place of each material's own; null by default.</summary>
    public static Shader? replaceShader { get => replacement.Value; set => replacement.Value = value; }

    /// <summary>The cached component unless it is null or destroyed; else the object's own, added if it is missing, and cached.</summary>
    public static T GetRequiredComponent<T>(this SceneObject target, [NotNull] ref T? cached) where T : Component, new()
    {
        if (cached == null) cached = target.GetOrAddComponent<T>();
        return cached!;
    }

    public static T? FindComponentInChildren<T>(this SceneObject? target) where T : class =>
        target == null ? null : target.GetComponentInChildren<T>(includeInactive: true);

    public static void FindComponentsInChildren<T>(this SceneObject? target, List<T> found) where T : class
    {
        if (target != null) target.Collect(found, includeInactive: true);
    }

    public static T? FindComponentInParent<T>(this SceneObject? target) where T : class =>
        target == null ? null : target.GetComponentInParent<T>(includeInactive: true);

    /// <summary>The nearest component on the object's active ancestors, not on the object itself.</summary>
    public static T? GetComponentOnlyInParent<T>(this SceneObject target) where T : class =>
        target.Transform.Parent is { } parent ? parent.GetComponentInParent<T>() : null;

    /// <inheritdoc cref="GetComponentOnlyInParent{T}"/>
    public static Component? GetComponentOnlyInParent(this SceneObject target, Type type)
    {
        for (var parent = target.Transform.Parent?.SceneObject; parent != null; parent = parent.Transform.Parent?.SceneObject)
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
    public static void Render(this SceneObject target, DrawContext context, Vector3 position, Quaternion rotation, Vector3? scale = null)
    {
        var renderers = meshRenderers.Value;
        renderers.Clear();
        target.FindComponentsInChildren(renderers);
        foreach (var renderer in renderers)
        {
            if (renderer is not { Mesh: { } mesh, Material: { } material, Transform: var meshTransform }) continue;
            var matrix = Matrix4x4.CreateScale((scale ?? Vector3.One) * meshTransform.WorldScale)
                * Matrix4x4.CreateFromQuaternion(rotation * meshTransform.Rotation)
                * Matrix4x4.CreateTranslation(position + meshTransform.Position - target.Transform.Position);
            var ownShader = material.Shader;
            material.Shader = replaceShader ?? ownShader;
            context.Mesh(mesh, matrix, material);
            material.Shader = ownShader;
        }
    }

    public static bool TryGetComponentInChildren<T>(this SceneObject target, [NotNullWhen(true)] out T? found) where T : class
    {
        found = target.GetComponentInChildren<T>();
        return found != null;
    }

    public static void SetLayerRecursively(this SceneObject? target, int layer)
    {
        if (target != null) target.SetLayer(layer);
    }

    /// <summary>Sets the sorting layer of all renderers and canvases in the hierarchy, and their order if one is given.</summary>
    public static void SetSortingLayerRecursively(this SceneObject? target, int sortingLayer, int? order = null)
    {
        if (target == null) return;
        foreach (var renderable in target.GetComponentsInChildren<Renderable>(includeInactive: true))
        {
            renderable.SortingLayer = sortingLayer;
            renderable.SortingOrder = order ?? renderable.SortingOrder;
        }
    }
}
