using Engine.Rendering;
using Raylib_cs;
using Shader = Engine.Rendering.Shader;

namespace Engine.Interface;

/// <summary>
/// A render cache for a canvas: each frame only the dirty regions are redrawn, and the rest is reused. When much of the screen
/// changes, the canvas is drawn directly instead.
/// </summary>
sealed class CanvasTexture
{
    /// <summary>The dirty fraction of the screen above which drawing directly is cheaper.</summary>
    const float MaxDirtyFraction = .4f;

    static readonly Shader shader = Shader.Add("Layer", "Layer.frag", "FullScreen.vert");

    readonly CanvasRegions regions = new();
    Framebuffer? target;

    /// <param name="buffer">The canvas's vertices.</param>
    /// <param name="context">The draw context of the canvas's camera.</param>
    /// <param name="changed">The world-space bounds of everything that changed since the last call.</param>
    public void Draw(CanvasBuffer buffer, DrawContext context, List<BoundingBox> changed)
    {
        if (buffer.Batches.Count == 0)
        {
            Release();
            return;
        }
        if (target?.Width != context.Width || target.Height != context.Height) RecreateTarget(context);
        if (regions.Update(buffer.Batches, changed, context.ViewProjection, new(context.Width, context.Height)) > MaxDirtyFraction)
        {
            buffer.Draw(context);
            return;
        }
        if (regions.Dirty.Length > 0) RedrawDirty(buffer, context);
        Composite(context);
    }

    /// <summary>Frees the framebuffer while the canvas is empty or hidden. May be called at any time.</summary>
    public void Release()
    {
        if (target == null) return;
        target.Discard();
        target = null;
    }

    void RecreateTarget(DrawContext context)
    {
        regions.Invalidate();
        target?.Dispose();
        target = new(context.Width, context.Height, hasDepth: false);
        Rlgl.TextureParameters(target.Color, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_NEAREST);
        Rlgl.TextureParameters(target.Color, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_NEAREST);
        context.Target.Bind();
    }

    void RedrawDirty(CanvasBuffer buffer, DrawContext context)
    {
        context.BeginCustomDraw();
        target!.Bind();
        Rlgl.EnableScissorTest();
        Rlgl.ClearColor(0, 0, 0, 0);
        foreach (var area in regions.Dirty)
        {
            Rlgl.Scissor((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
            Rlgl.ClearScreenBuffers();
            buffer.Draw(context, area);
        }
        Rlgl.DisableScissorTest();
        regions.MarkRedrawn();
        context.Target.Bind();
    }

    void Composite(DrawContext context)
    {
        context.BeginCustomDraw();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        var program = context.ProgramOf(shader, false);
        program.Use(context.Uniforms, null);
        program.SetTexture("layer", target!.Color);
        Rlgl.EnableScissorTest();
        foreach (var area in regions.Occupied)
        {
            Rlgl.Scissor((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
            Backdrop.DrawFullScreenQuad();
        }
        Rlgl.DisableScissorTest();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }
}
