using Engine.Rendering;
using Raylib_cs;
using Material = Engine.Rendering.Material;
using Texture = Engine.Rendering.Texture;

namespace Engine.Interface;

/// <summary>Corners on the graphics card, in the order in which they lie over each other.</summary>
sealed unsafe class CanvasBuffer
{
    /// <summary>How an <see cref="InterfaceVertex"/> lies in memory: parts, their type, bytes.</summary>
    static readonly (int Parts, int Type, int Size)[] layout =
    [
        (3, Rlgl.FLOAT, 12), (2, Rlgl.FLOAT, 8), (4, Rlgl.FLOAT, 16), (1, Rlgl.FLOAT, 4), (4, Rlgl.UNSIGNED_BYTE, 4),
        (2, Rlgl.FLOAT, 8), (3, Rlgl.FLOAT, 12),
    ];

    readonly List<Piece> pieces = [];
    InterfaceVertex[] corners = new InterfaceVertex[6 * 64];
    int count, room;
    uint array, buffer;
    bool isNew;

    /// <summary>The quads of a graphic that share what they are drawn with, and the box around them in the world.</summary>
    public record struct Piece(int Start, int End, Texture? Texture, Material Material, Box Box)
    {
        /// <summary>The box on the screen, set by whoever draws parts.</summary>
        public Rect Pixels;
    }

    public List<Piece> Pieces => pieces;

    public void Clear()
    {
        count = 0;
        pieces.Clear();
        isNew = true;
    }

    /// <returns>The box in the world that it fills.</returns>
    public Box Add(Graphic graphic, in ElementContext around)
    {
        var world = graphic.Rect.World;
        var area = graphic.Rect.Rect;
        var tint = graphic.Tint.Fade(around.Alpha);
        if (tint.A <= 0) return Box.Empty;
        int needed = count + graphic.QuadCount * 6;
        if (needed > corners.Length) Array.Resize(ref corners, Math.Max(needed, corners.Length * 2));
        var corner = new Vector2(area.X, area.Y + area.Height);
        var piece = new Piece(count, count, null, graphic.Material!, Box.Empty);
        var whole = Box.Empty;
        for (int i = 0; i < graphic.QuadCount; i++)
        {
            ref readonly var quad = ref graphic.Quads[i];
            var min = quad.Place.Min;
            var max = quad.Place.Max;
            uint top = Tinted(quad.Top, tint), bottom = Tinted(quad.Bottom, tint);
            var a = Make(quad, corner, quad.UpperLeft, min, top, world, around);
            var b = Make(quad, corner, quad.LowerLeft, new(min.X, max.Y), bottom, world, around);
            var c = Make(quad, corner, quad.LowerRight, max, bottom, world, around);
            var d = Make(quad, corner, quad.UpperRight, new(max.X, min.Y), top, world, around);
            if (around.IsMasked && IsHidden(a, b, c, d)) continue;
            var material = graphic.Material ?? UiShaders.Of(quad.Kind, around.IsMasked);
            if (!ReferenceEquals(piece.Texture, quad.Texture) || !ReferenceEquals(piece.Material, material))
            {
                if (piece.End > piece.Start) pieces.Add(piece);
                piece = new(count, count, quad.Texture, material, Box.Empty);
            }
            corners[count] = a;
            corners[count + 1] = b;
            corners[count + 2] = c;
            corners[count + 3] = a;
            corners[count + 4] = c;
            corners[count + 5] = d;
            count += 6;
            var box = Box.Around(a.Position, b.Position, c.Position, d.Position);
            whole = whole.With(box);
            piece = piece with { End = count, Box = piece.Box.With(box) };
        }
        if (piece.End > piece.Start) pieces.Add(piece);
        return whole;
    }

    /// <summary>Draws everything, or what touches a part of the screen; in one call for each row of quads of a kind.</summary>
    public void Draw(DrawContext context, Rect? part = null)
    {
        if (count == 0) return;
        context.BeginOwn();
        if (isNew) Send();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        var run = default(Piece);
        foreach (var piece in pieces)
        {
            if (part is { } seen && !DirtyRegions.Touches(seen, piece.Pixels)) continue;
            if (piece.Start == run.End && ReferenceEquals(piece.Material, run.Material) && ReferenceEquals(piece.Texture, run.Texture))
            {
                run = run with { End = piece.End };
                continue;
            }
            Draw(context, run);
            run = piece;
        }
        Draw(context, run);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    void Draw(DrawContext context, in Piece run)
    {
        if (run.End == run.Start) return;
        var material = run.Material;
        material.SetTexture("_Icons", IconAtlas.Texture);
        material.SetTexture("_Letters", GlyphAtlas.Texture);
        if (run.Texture != null) material.Texture = run.Texture;
        context.ProgramOf(material.Shader, false).Use(context.Values, material);
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArray(run.Start, run.End - run.Start);
    }

    static InterfaceVertex Make(in Quad quad, Vector2 corner, Vector2 onPaper, Vector2 place, uint color, in Matrix4x4 world,
        in ElementContext around)
    {
        var position = Vector3.Transform(new Vector3(corner.X + onPaper.X, corner.Y - onPaper.Y, 0), world);
        var made = new InterfaceVertex { Position = position, Place = place, Shape = quad.Shape, Kind = (float)quad.Kind, Color = color };
        if (!around.IsMasked) return made;
        var seen = Vector3.Transform(position, around.ToMask);
        made.MaskPlace = new Vector2(seen.X, seen.Y) - around.Mask.Center;
        made.Mask = new(around.Mask.Size / 2, around.MaskRadius);
        return made;
    }

    /// <summary>All four corners lie beyond one side of the mask.</summary>
    static bool IsHidden(in InterfaceVertex a, in InterfaceVertex b, in InterfaceVertex c, in InterfaceVertex d)
    {
        var half = new Vector2(a.Mask.X, a.Mask.Y);
        var min = Vector2.Min(Vector2.Min(a.MaskPlace, b.MaskPlace), Vector2.Min(c.MaskPlace, d.MaskPlace));
        var max = Vector2.Max(Vector2.Max(a.MaskPlace, b.MaskPlace), Vector2.Max(c.MaskPlace, d.MaskPlace));
        return min.X > half.X || min.Y > half.Y || max.X < -half.X || max.Y < -half.Y;
    }

    static uint Tinted(uint color, Color tint)
    {
        if (tint == Color.White) return color;
        return Part(0, tint.R) | Part(8, tint.G) | Part(16, tint.B) | Part(24, tint.A);

        uint Part(int shift, float by) => (uint)Math.Clamp((color >> shift & 255) * by + .5f, 0, 255) << shift;
    }

    void Send()
    {
        isNew = false;
        if (array == 0) array = Rlgl.LoadVertexArray();
        if (room < count)
        {
            if (buffer != 0) Rlgl.UnloadVertexBuffer(buffer);
            room = corners.Length;
            Rlgl.EnableVertexArray(array);
            buffer = Rlgl.LoadVertexBuffer(null, room * sizeof(InterfaceVertex), true);
            int at = 0;
            for (uint slot = 0; slot < layout.Length; slot++)
            {
                var (parts, type, size) = layout[slot];
                Rlgl.SetVertexAttribute(slot, parts, type, type == Rlgl.UNSIGNED_BYTE, sizeof(InterfaceVertex), at);
                Rlgl.EnableVertexAttribute(slot);
                at += size;
            }
            Rlgl.DisableVertexArray();
        }
        fixed (InterfaceVertex* first = corners) Rlgl.UpdateVertexBuffer(buffer, first, count * sizeof(InterfaceVertex), 0);
    }

    ~CanvasBuffer()
    {
        if (array != 0) Graphics.Discard(Rlgl.UnloadVertexArray, array);
        if (buffer != 0) Graphics.Discard(Rlgl.UnloadVertexBuffer, buffer);
    }
}
