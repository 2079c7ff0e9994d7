using Raylib_cs;

namespace Engine.Rendering;

/// <summary>
/// In low detail, the still things that a camera shows first are drawn once and kept, as long as the camera stands still
/// as well. Each frame takes over the stored colours and depths, and lays the shadows of moving things on them: how sunny
/// a spot is stands in the stored opacity.
/// </summary>
sealed class StaticLayerCache(AntiAliasingPass smoothing) : IDisposable
{
    static readonly Shader shader = Shader.Add("Still", "Still.frag", "Full.vert");

    readonly StaticRenderables things = new();

    Framebuffer? picture;
    (Matrix4x4, Vector4, LightingPreset) view;
    bool isDrawn;

    /// <summary>Draws them, from the store where it can, and returns how many of the list are done.</summary>
    public int Draw(DrawList list, DrawContext context, Backdrop backdrop, Framebuffer target, ShadowMap shadows)
    {
        var lens = context.Camera.Lens;
        var bend = lens == null ? default : new Vector4(lens.Tilt, lens.PlayDepth, lens.VistaLength, lens.Horizon);
        var newView = (context.ViewProjection, bend, Renderer.Lighting);
        bool isOtherSize = picture?.Width != target.Width || picture.Height != target.Height;
        bool isNew = things.HaveChanged(list, onlyFirst: true) | newView != view | isOtherSize;
        view = newView;
        if (isNew)
        {
            // Who moves now will move again: a picture pays only from the second frame on.
            isDrawn = false;
            if (isOtherSize)
            {
                picture?.Dispose();
                picture = new(target.Width, target.Height);
            }
            return 0;
        }
        if (things.First == 0) return 0;
        if (!isDrawn)
        {
            // What moves now must leave no shadow behind.
            shadows.Use(onlyStill: true);
            Store(list, context, backdrop);
            shadows.Use();
        }
        picture!.CopyTo(target);
        target.Begin();
        LayShadows(list, context, shadows.StillDepth);
        return things.First;
    }

    /// <summary>Only where they can fall.</summary>
    void LayShadows(DrawList list, DrawContext context, uint stillShadows)
    {
        var area = ShadowArea(list, context.Camera);
        if (!area.IsSeen) return;
        context.TestDepth(false);
        context.SetBlend(Blend.Multiply);
        area.Confine(picture!);
        Matrix4x4.Invert(context.ViewProjection, out var back);
        context.Values.Set("unproject", back);
        var program = context.ProgramOf(shader, false);
        program.Use(context.Values, null);
        program.SetTexture("stillPicture", picture!.Color);
        program.SetTexture("stillDepth", picture.Depth);
        program.SetTexture("stillShadows", stillShadows);
        Backdrop.FillWhole();
        ScreenArea.Release();
    }

    /// <summary>The part of the window that the shadows of all moving things lie in, down to the lowest that catches any.</summary>
    static ScreenArea ShadowArea(DrawList list, Camera camera)
    {
        var area = ScreenArea.None;
        var way = -Renderer.Lighting.SunDirection;
        float ground = Water.Current?.Transform.Position.Y ?? camera.Transform.Position.Y - camera.Size, lowest = float.MaxValue;
        foreach (var thing in list.Meshes)
            if (thing is { IsStatic: true, Mesh: { } mesh } && thing.Material?.Shader is { } look && (look == Shader.Toy || look == Shader.Lite))
                lowest = MathF.Min(lowest, Vector3.Transform(mesh.Bounds.Low, thing.Transform.RenderMatrix).Y);
        ground = MathF.Max(ground, lowest);
        foreach (var thing in list.Meshes)
        {
            if (thing.IsStatic || !thing.CastsShadow || thing.Mesh is not { } mesh) continue;
            var (min, max) = mesh.Bounds;
            var at = thing.Transform.RenderMatrix;
            for (int corner = 0; corner < 8; corner++)
            {
                var place = min + (max - min) * new Vector3(corner & 1, corner >> 1 & 1, corner >> 2);
                var from = Vector3.Transform(place, at);
                area = area.With(from, camera);
                if (way.Y < -.1f && from.Y > ground) area = area.With(from + way * ((ground - from.Y) / way.Y), camera);
            }
        }
        return area;
    }

    void Store(DrawList list, DrawContext context, Backdrop backdrop)
    {
        isDrawn = true;
        picture!.Begin();
        uint ground = context.Camera.Background.ToBytes();
        Rlgl.ClearColor((byte)ground, (byte)(ground >> 8), (byte)(ground >> 16), (byte)(ground >> 24));
        Rlgl.ClearScreenBuffers();
        context.TestDepth(false);
        context.KeepsAlpha = true;
        context.SetBlend(Blend.None);
        context.Values.Set("keepsLight", 1);
        if (context.Camera.Clear == ClearMode.Sky) backdrop.DrawSky(context, Renderer.Lighting);
        context.TestDepth(true);
        for (int i = 0; i < things.First; i++) list.Items[i].Draw(context);
        smoothing.Draw(context, picture, ScreenArea.Whole, isHigh: true);
        context.Values.Set("keepsLight", 0);
        context.KeepsAlpha = false;
    }

    public void Dispose() => picture?.Dispose();
}
