namespace Engine.Rendering;

/// <summary>A renderer for a mesh at its object's transform.</summary>
public sealed class MeshRenderer : Renderable
{
    [Authored] public MeshShape? Mesh { get; set; }

    [Authored] public bool CastsShadow { get; set; } = true;

    /// <summary>
    /// Whether the object never moves or changes, so that it can be drawn from the static layer cache while the camera rests.
    /// </summary>
    [Authored] public bool IsStatic { get; set; }

    /// <summary>Whether the mesh is an overlay: it is drawn without depth testing, purely in sorting order.</summary>
    [Authored] public bool IsFlat { get; set; }

    /// <summary>Whether the mesh is frustum-culled, which pays off for objects that are mostly off screen.</summary>
    [Authored] public bool IsCulled { get; set; }

    public override bool IsOpaque => !IsFlat;

    protected internal override void Draw(DrawContext context)
    {
        if (Mesh == null || Material == null) return;
        // Models among the UI, such as prizes, are large and few.
        var mesh = SceneObject.Layer == Layers.Interface ? Mesh.Detailed : Mesh;
        if (IsCulled && context.Camera.Target == null && !ScreenArea.Of(mesh, Transform.RenderMatrix, context.Camera).IsOnScreen) return;
        context.Mesh(mesh, Transform.RenderMatrix, Material);
    }
}
