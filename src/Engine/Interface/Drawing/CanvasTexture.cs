using Engine.Rendering;
using Raylib_cs;
using Shader = Engine.Rendering.Shader;

namespace Engine.Interface;

/// <summary>
/// What a canvas looked like last, kept as pixels: each frame only what has changed is drawn again, and the rest is taken
/// over. Where most of it moves, it is drawn directly instead.
/// </summary>
sealed class CanvasTexture
{
    /// <summary>Share of the screen from which on drawing directly is cheaper.</summary>
    const float TooMuch = .4f;

    static readonly Shader shader = Shader.Add("Layer", "Layer.frag", "Full.vert");

    readonly DirtyRegions pending = new(), occupied = new();
    Framebuffer? target;
    Matrix4x4 view;

    /// <param name="buffer">All that there is on the canvas.</param>
    /// <param name="context">Whose camera looks at it.</param>
    /// <param name="changed">Boxes in the world in which something is new since the last call.</param>
    public void Draw(CanvasBuffer buffer, DrawContext context, List<Box> changed)
    {
        float screen = context.Width * context.Height, news = 0;
        if (buffer.Pieces.Count == 0)
        {
            Release();
            return;
        }
        if (target?.Width != context.Width || target.Height != context.Height || view != context.ViewProjection)
        {
            if (target?.Width != context.Width || target.Height != context.Height) Renew(context);
            view = context.ViewProjection;
            pending.Clear();
            pending.Add(new(0, 0, context.Width, context.Height));
            FindOccupied(buffer, context);
            news = screen;
        }
        else if (changed.Count > 0)
        {
            foreach (var box in changed)
            {
                var area = ToPixels(box, context);
                news += area.Width * area.Height;
                pending.Add(area);
            }
            FindOccupied(buffer, context);
        }
        if (news > screen * TooMuch)
        {
            buffer.Draw(context);
            return;
        }
        if (pending.Areas.Length > 0) Repair(buffer, context);
        TakeOver(context);
    }

    /// <summary>Gives the memory back, while there is nothing to see. May be called at any time.</summary>
    public void Release()
    {
        if (target == null) return;
        target.Discard();
        target = null;
    }

    /// <summary>By itself, so that nothing is allocated for the call where there is nothing to give back.</summary>
    void FindOccupied(CanvasBuffer buffer, DrawContext context)
    {
        occupied.Clear();
        var pieces = buffer.Pieces;
        for (int i = 0; i < pieces.Count; i++)
        {
            pieces[i] = pieces[i] with { Pixels = ToPixels(pieces[i].Box, context) };
            occupied.Add(pieces[i].Pixels);
        }
    }

    /// <summary>The pixels around a box, with one more on each side.</summary>
    Rect ToPixels(in Box box, DrawContext context)
    {
        Vector2 low = new(float.MaxValue), high = new(float.MinValue), size = new(context.Width, context.Height);
        for (int i = 0; i < 8; i++)
        {
            var side = new Vector3(i & 1, i >> 1 & 1, i >> 2);
            var corner = box.Min + (box.Max - box.Min) * side;
            var seen = Vector4.Transform(corner, view);
            var pixel = (new Vector2(seen.X, seen.Y) / MathF.Max(seen.W, 1e-6f) + Vector2.One) / 2 * size;
            low = Vector2.Min(low, pixel);
            high = Vector2.Max(high, pixel);
        }
        low = Vector2.Clamp(new(MathF.Floor(low.X) - 1, MathF.Floor(low.Y) - 1), default, size);
        high = Vector2.Clamp(new(MathF.Ceiling(high.X) + 1, MathF.Ceiling(high.Y) + 1), default, size);
        return new(low, high - low);
    }

    void Renew(DrawContext context)
    {
        target?.Dispose();
        target = new(context.Width, context.Height, hasDepth: false);
        Rlgl.TextureParameters(target.Color, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_NEAREST);
        Rlgl.TextureParameters(target.Color, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_NEAREST);
        context.Target.Begin();
    }

    void Repair(CanvasBuffer buffer, DrawContext context)
    {
        context.BeginOwn();
        target!.Begin();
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
        context.Target.Begin();
    }

    void TakeOver(DrawContext context)
    {
        context.BeginOwn();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        var program = context.ProgramOf(shader, false);
        program.Use(context.Values, null);
        program.SetTexture("layer", target!.Color);
        Rlgl.EnableScissorTest();
        foreach (var area in occupied.Areas)
        {
            Rlgl.Scissor((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
            Backdrop.FillWhole();
        }
        Rlgl.DisableScissorTest();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }
}
