namespace Engine.Rendering;

/// <summary>Shows a mesh at its object's place.</summary>
public sealed class MeshRenderer : Renderable
{
    [Authored] public MeshShape? Mesh { get; set; }

    [Authored] public bool CastsShadow { get; set; } = true;

    /// <summary>Never moves nor changes: it is drawn from a stored picture while the camera stands still too.</summary>
    [Authored] public bool IsStatic { get; set; }

    /// <summary>A drawing on what lies behind it: it hides nothing, and only what comes later in the order hides it.</summary>
    [Authored] public bool IsFlat { get; set; }

    /// <summary>Is mostly out of sight, so that it pays to check before drawing it.</summary>
    [Authored] public bool IsCulled { get; set; }

    public override bool IsOpaque => !IsFlat;

    protected internal override void Draw(DrawContext context)
    {
        if (Mesh == null || Material == null) return;
        if (IsCulled && context.Camera.Target == null && !ScreenArea.Of(Mesh, Transform.RenderMatrix, context.Camera).IsSeen) return;
        context.Mesh(Mesh, Transform.RenderMatrix, Material);
    }
}
