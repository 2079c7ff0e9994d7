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

    readonly DirtyRegions pending = new(), occupied = new();
    Framebuffer? target;
    Matrix4x4 view;

    /// <param name="buffer">The canvas's vertices.</param>
    /// <param name="context">The draw context of the canvas's camera.</param>
    /// <param name="changed">The world-space bounds of everything that changed since the last call.</param>
    public void Draw(CanvasBuffer buffer, DrawContext context, List<BoundingBox> changed)
    {
        float screen = context.Width * context.Height, dirtyArea = 0;
        if (buffer.Batches.Count == 0)
        {
            Release();
            return;
        }
        if (target?.Width != context.Width || target.Height != context.Height || view != context.ViewProjection)
        {
            if (target?.Width != context.Width || target.Height != context.Height) RecreateTarget(context);
            view = context.ViewProjection;
            pending.Clear();
            pending.Add(new(0, 0, context.Width, context.Height));
            FindOccupied(buffer, context);
            dirtyArea = screen;
        }
        else if (changed.Count > 0 || pending.Areas.Length > 0)
        {
            // Also without visible changes: a graphic that moves outside its mask rebuilds the batches, which resets their bounds.
            foreach (var box in changed)
            {
                var area = ToPixels(box, context);
                dirtyArea += area.Width * area.Height;
                pending.Add(area);
            }
            FindOccupied(buffer, context);
        }
        if (dirtyArea > screen * MaxDirtyFraction)
        {
            buffer.Draw(context);
            return;
        }
        if (pending.Areas.Length > 0) RedrawDirty(buffer, context);
        Composite(context);
    }

    /// <summary>Frees the framebuffer while the canvas is empty or hidden. May be called at any time.</summary>
    public void Release()
    {
        if (target == null) return;
        target.Discard();
        target = null;
    }

    /// <summary>Finds the screen regions that the canvas covers; only those are composited.</summary>
    void FindOccupied(CanvasBuffer buffer, DrawContext context)
    {
        occupied.Clear();
        var pieces = buffer.Batches;
        for (int i = 0; i < pieces.Count; i++)
        {
            pieces[i] = pieces[i] with { Pixels = ToPixels(pieces[i].Box, context) };
            occupied.Add(pieces[i].Pixels);
        }
    }

    /// <summary>The screen rectangle around a box, with one pixel of padding.</summary>
    Rect ToPixels(in BoundingBox box, DrawContext context)
    {
        Vector2 low = new(float.MaxValue), high = new(float.MinValue), size = new(context.Width, context.Height);
        for (int i = 0; i < 8; i++)
        {
            var side = new Vector3(i & 1, i >> 1 & 1, i >> 2);
            var corner = box.Min + (box.Max - box.Min) * side;
            var clip = Vector4.Transform(corner, view);
            var pixel = (new Vector2(clip.X, clip.Y) / MathF.Max(clip.W, 1e-6f) + Vector2.One) / 2 * size;
            low = Vector2.Min(low, pixel);
            high = Vector2.Max(high, pixel);
        }
        low = Vector2.Clamp(new(MathF.Floor(low.X) - 1, MathF.Floor(low.Y) - 1), default, size);
        high = Vector2.Clamp(new(MathF.Ceiling(high.X) + 1, MathF.Ceiling(high.Y) + 1), default, size);
        return new(low, high - low);
    }

    void RecreateTarget(DrawContext context)
    {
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
        foreach (var area in pending.Areas)
        {
            Rlgl.Scissor((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
            Rlgl.ClearScreenBuffers();
            buffer.Draw(context, area);
        }
        Rlgl.DisableScissorTest();
        pending.Clear();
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
        foreach (var area in occupied.Areas)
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
