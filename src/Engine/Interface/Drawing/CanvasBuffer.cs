/*
 * Turns the quads of graphics into world-space triangles, six vertices per quad, and draws them in
 * as few calls as their order allows. A rebuild starts with Clear, followed by one Add per graphic
 * from back to front. Only Clear requests an upload, which waits until the next Draw, so a rebuild
 * by itself does no graphics work. Batches split the vertices by texture and material, and Draw
 * joins neighboring ones again where both match.
 */
using Engine.Rendering;
using Raylib_cs;
using Material = Engine.Rendering.Material;
using Texture = Engine.Rendering.Texture;

namespace Engine.Interface;

/// <summary>The vertex buffer of a canvas, in draw order.</summary>
sealed unsafe class CanvasBuffer
{
    /// <summary>The attribute layout of <see cref="InterfaceVertex"/>: component count, type and size in bytes.</summary>
    static readonly (int Components, int Type, int Size)[] layout =
    [
        (3, Rlgl.FLOAT, 12), (2, Rlgl.FLOAT, 8), (4, Rlgl.FLOAT, 16), (1, Rlgl.FLOAT, 4), (4, Rlgl.UNSIGNED_BYTE, 4),
        (2, Rlgl.FLOAT, 8), (3, Rlgl.FLOAT, 12),
    ];

    /// <summary>
    /// Ranges in ascending order without gaps between them. Callers get this very list and write
    /// each batch's Pixels into it.
    /// </summary>
    readonly List<CanvasBatch> batches = [];
    InterfaceVertex[] vertices = new InterfaceVertex[6 * 64];
    /// <summary>
    /// Both are in vertices: count is the used part of the array, and capacity the size of the
    /// graphics buffer, which lags behind the array until Upload.
    /// </summary>
    int count, capacity;
    uint array, buffer;
    bool needsUpload;

    public List<CanvasBatch> Batches => batches;

    public void Clear()
    {
        count = 0;
        batches.Clear();
        needsUpload = true;
    }

    /// <returns>The bounds of the added quads in world space.</returns>
    public BoundingBox Add(Graphic graphic, in ElementContext element)
    {
        var world = graphic.Rect.World;
        var area = graphic.Rect.Rect;
        var tint = graphic.Tint.Fade(element.Alpha);
        if (tint.A <= 0) return BoundingBox.Empty;
        // Reserves room for all quads, although masked ones may be skipped below.
        int needed = count + graphic.QuadCount * 6;
        if (needed > vertices.Length) Array.Resize(ref vertices, Math.Max(needed, vertices.Length * 2));
        // The upper left corner: y points up in the rectangle, but down in the quads, so
        // MakeVertex subtracts it.
        var origin = new Vector2(area.X, area.Y + area.Height);
        // An empty batch to start from; batches are stored only once End has passed Start.
        var batch = new CanvasBatch(count, count, null, graphic.Material!, BoundingBox.Empty);
        var bounds = BoundingBox.Empty;
        for (int i = 0; i < graphic.QuadCount; i++)
        {
            ref readonly var quad = ref graphic.Quads[i];
            var min = quad.Uv.Min;
            var max = quad.Uv.Max;
            uint top = Tinted(quad.Top, tint), bottom = Tinted(quad.Bottom, tint);
            var a = MakeVertex(quad, origin, quad.UpperLeft, min, top, world, element);
            var b = MakeVertex(quad, origin, quad.LowerLeft, new(min.X, max.Y), bottom, world, element);
            var c = MakeVertex(quad, origin, quad.LowerRight, max, bottom, world, element);
            var d = MakeVertex(quad, origin, quad.UpperRight, new(max.X, min.Y), top, world, element);
            // Skipping before anything is written leaves count unchanged, so the batch stays
            // contiguous.
            if (element.IsMasked && IsHidden(a, b, c, d)) continue;
            var material = graphic.Material ?? UiShaders.Of(quad.Kind, element.IsMasked);
            if (!ReferenceEquals(batch.Texture, quad.Texture) || !ReferenceEquals(batch.Material, material))
            {
                if (batch.End > batch.Start) batches.Add(batch);
                batch = new(count, count, quad.Texture, material, BoundingBox.Empty);
            }
            // Two triangles, a-b-c and a-c-d, share the diagonal from upper left to lower right.
            vertices[count] = a;
            vertices[count + 1] = b;
            vertices[count + 2] = c;
            vertices[count + 3] = a;
            vertices[count + 4] = c;
            vertices[count + 5] = d;
            count += 6;
            var box = BoundingBox.Around(a.Position, b.Position, c.Position, d.Position);
            bounds = bounds.With(box);
            batch = batch with { End = count, Box = batch.Box.With(box) };
        }
        if (batch.End > batch.Start) batches.Add(batch);
        return bounds;
    }

    /// <summary>
    /// Draws everything, or only what overlaps a screen region, with one draw call per run of equal material and texture.
    /// </summary>
    public void Draw(DrawContext context, Rect? region = null)
    {
        if (count == 0) return;
        context.BeginCustomDraw();
        if (needsUpload) Upload();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        // The empty run has no material, so the first batch never joins it, and drawing it does
        // nothing.
        var run = default(CanvasBatch);
        foreach (var batch in batches)
        {
            // Pixels must be up to date when a region is given. A skipped batch also ends the run:
            // of the ranges 0-6, 6-12 and 12-18, skipping the middle one leaves 12 different from
            // the run's End of 6, which makes two draw calls.
            if (region is { } seen && !DirtyRegions.Touches(seen, batch.Pixels)) continue;
            if (batch.Start == run.End && ReferenceEquals(batch.Material, run.Material) && ReferenceEquals(batch.Texture, run.Texture))
            {
                run = run with { End = batch.End };
                continue;
            }
            Draw(context, run);
            run = batch;
        }
        Draw(context, run);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    void Draw(DrawContext context, in CanvasBatch run)
    {
        if (run.End == run.Start) return;
        var material = run.Material;
        // Looked up at each draw, because the icon atlas replaces its texture when it is rebuilt.
        material.SetTexture("_Icons", IconAtlas.Texture);
        material.SetTexture("_Glyphs", GlyphAtlas.Texture);
        if (run.Texture != null) material.Texture = run.Texture;
        context.ProgramOf(material.Shader, false).Use(context.Uniforms, material);
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArray(run.Start, run.End - run.Start);
    }

    static InterfaceVertex MakeVertex(in Quad quad, Vector2 origin, Vector2 localPoint, Vector2 uv, uint color, in Matrix4x4 world,
        in ElementContext element)
    {
        var position = Vector3.Transform(new Vector3(origin.X + localPoint.X, origin.Y - localPoint.Y, 0), world);
        var vertex = new InterfaceVertex { Position = position, Uv = uv, Shape = quad.Shape, Kind = (float)quad.Kind, Color = color };
        if (!element.IsMasked) return vertex;
        var seen = Vector3.Transform(position, element.ToMask);
        // Measured from the mask's center, so that IsHidden can compare it with plus and minus
        // half the mask's size.
        vertex.MaskOffset = new Vector2(seen.X, seen.Y) - element.Mask.Center;
        vertex.Mask = new(element.Mask.Size / 2, element.MaskRadius);
        return vertex;
    }

    /// <summary>Whether all four vertices are beyond one side of the mask.</summary>
    static bool IsHidden(in InterfaceVertex a, in InterfaceVertex b, in InterfaceVertex c, in InterfaceVertex d)
    {
        // With a half width of 50, a quad from 60 to 80 is hidden, while one from 40 to 80 is kept
        // whole. A quad that misses the mask only diagonally may be kept too.
        var half = new Vector2(a.Mask.X, a.Mask.Y);
        var min = Vector2.Min(Vector2.Min(a.MaskOffset, b.MaskOffset), Vector2.Min(c.MaskOffset, d.MaskOffset));
        var max = Vector2.Max(Vector2.Max(a.MaskOffset, b.MaskOffset), Vector2.Max(c.MaskOffset, d.MaskOffset));
        return min.X > half.X || min.Y > half.Y || max.X < -half.X || max.Y < -half.Y;
    }

    static uint Tinted(uint color, Color tint)
    {
        if (tint == Color.White) return color;
        return Channel(0, tint.R) | Channel(8, tint.G) | Channel(16, tint.B) | Channel(24, tint.A);

        // Scales one byte of the packed color and rounds it: 200 at .3 gives 60.5, cut to 60. The
        // clamp keeps a tint above 1 from spilling into the next channel.
        uint Channel(int shift, float by) => (uint)Math.Clamp((color >> shift & 255) * by + .5f, 0, 255) << shift;
    }

    void Upload()
    {
        needsUpload = false;
        if (array == 0) array = Rlgl.LoadVertexArray();
        if (capacity < count)
        {
            if (buffer != 0) Rlgl.UnloadVertexBuffer(buffer);
            // Takes the array's whole length instead of count, so that the buffer is replaced only
            // after the array has grown.
            capacity = vertices.Length;
            Rlgl.EnableVertexArray(array);
            buffer = Rlgl.LoadVertexBuffer(null, capacity * sizeof(InterfaceVertex), true);
            int at = 0;
            // The attributes refer to the buffer that was bound when they were set, so a new
            // buffer needs them again. The offsets add up the sizes before each slot: 0, 12, 20,
            // 36, 40, 44 and 52.
            for (uint slot = 0; slot < layout.Length; slot++)
            {
                var (components, type, size) = layout[slot];
                // Byte components are normalized, so 255 reaches the shader as 1.
                Rlgl.SetVertexAttribute(slot, components, type, type == Rlgl.UNSIGNED_BYTE, sizeof(InterfaceVertex), at);
                Rlgl.EnableVertexAttribute(slot);
                at += size;
            }
            Rlgl.DisableVertexArray();
        }
        fixed (InterfaceVertex* first = vertices) Rlgl.UpdateVertexBuffer(buffer, first, count * sizeof(InterfaceVertex), 0);
    }

    /// <summary>
    /// Finalizers run on the garbage collector's thread, where no graphics context is current, so
    /// the ids are handed to Graphics.Discard. An id of 0 means that nothing was ever uploaded.
    /// </summary>
    ~CanvasBuffer()
    {
        if (array != 0) Graphics.Discard(Rlgl.UnloadVertexArray, array);
        if (buffer != 0) Graphics.Discard(Rlgl.UnloadVertexBuffer, buffer);
    }
}
