using Raylib_cs;

namespace Engine.Rendering;

/// <summary>
/// A cache of the static renderables at the start of the draw list, used in low detail while the camera rests. Each frame copies
/// the cached colour and depth and adds the shadows of moving objects; the cached alpha holds the amount of sunlight.
/// </summary>
sealed class StaticLayerCache(AntiAliasingPass antiAliasing) : IDisposable
{
    static readonly Shader shader = Shader.Add("DynamicShadows", "DynamicShadows.frag", "FullScreen.vert");

    readonly StaticRenderables statics = new();

    Framebuffer? cache;
    (Matrix4x4, Vector4, LightingPreset) view;
    bool isDrawn;

    /// <summary>Draws the cached layer if it is valid, and returns how many items of the list that covers.</summary>
    public int Draw(DrawList list, DrawContext context, Backdrop backdrop, Framebuffer target, ShadowMap shadows)
    {
        var lens = context.Camera.Lens;
        var lensParameters = lens == null ? default : new Vector4(lens.Tilt, lens.PlayDepth, lens.VistaLength, lens.Horizon);
        var newView = (context.ViewProjection, lensParameters, Renderer.Lighting);
        bool isOtherSize = cache?.Width != target.Width || cache.Height != target.Height;
        bool isNew = statics.HaveChanged(list, onlyFirst: true) | newView != view | isOtherSize;
        view = newView;
        if (isNew)
        {
            // A view that just changed will probably change again, so caching starts in the second unchanged frame.
            isDrawn = false;
            if (isOtherSize)
            {
                cache?.Dispose();
                cache = new(target.Width, target.Height);
            }
            return 0;
        }
        if (statics.Count == 0) return 0;
        if (!isDrawn)
        {
            // The shadows of moving objects must not be baked into the cache.
            shadows.Bind(onlyStatic: true);
            Store(list, context, backdrop);
            shadows.Bind();
        }
        cache!.CopyTo(target);
        target.Bind();
        DrawDynamicShadows(list, context, shadows.StaticDepth);
        return statics.Count;
    }

    /// <summary>Draws the shadows of moving objects, scissored to where they can fall.</summary>
    void DrawDynamicShadows(DrawList list, DrawContext context, uint staticShadows)
    {
        var area = ShadowArea(list, context.Camera);
        if (!area.IsOnScreen) return;
        context.TestDepth(false);
        context.SetBlend(Blend.Multiply);
        area.BeginScissor(cache!);
        Matrix4x4.Invert(context.ViewProjection, out var inverse);
        context.Uniforms.Set("unproject", inverse);
        var program = context.ProgramOf(shader, false);
        program.Use(context.Uniforms, null);
        program.SetTexture("staticColor", cache!.Color);
        program.SetTexture("staticDepth", cache.Depth);
        program.SetTexture("staticShadowMap", staticShadows);
        Backdrop.DrawFullScreenQuad();
        ScreenArea.EndScissor();
    }

    /// <summary>The screen bounds of the shadows of all moving objects, projected down to the lowest receiver.</summary>
    static ScreenArea ShadowArea(DrawList list, Camera camera)
    {
        var area = ScreenArea.None;
        var lightDirection = -Renderer.Lighting.SunDirection;
        float ground = Water.Current?.Transform.Position.Y ?? camera.Transform.Position.Y - camera.Size, lowest = float.MaxValue;
        foreach (var renderer in list.Meshes)
            if (renderer is { IsStatic: true, Mesh: { } mesh } && renderer.Material?.Shader is { } meshShader
                && (meshShader == Shader.Toy || meshShader == Shader.Lite))
                lowest = MathF.Min(lowest, Vector3.Transform(mesh.Bounds.Low, renderer.Transform.RenderMatrix).Y);
        ground = MathF.Max(ground, lowest);
        foreach (var renderer in list.Meshes)
        {
            if (renderer.IsStatic || !renderer.CastsShadow || renderer.Mesh is not { } mesh) continue;
            var (min, max) = mesh.Bounds;
            var at = renderer.Transform.RenderMatrix;
            for (int corner = 0; corner < 8; corner++)
            {
                var local = min + (max - min) * new Vector3(corner & 1, corner >> 1 & 1, corner >> 2);
                var from = Vector3.Transform(local, at);
                area = area.With(from, camera);
                if (lightDirection.Y < -.1f && from.Y > ground)
                    area = area.With(from + lightDirection * ((ground - from.Y) / lightDirection.Y), camera);
            }
        }
        return area;
    }

    void Store(DrawList list, DrawContext context, Backdrop backdrop)
    {
        isDrawn = true;
        cache!.Bind();
        uint ground = context.Camera.Background.ToBytes();
        Rlgl.ClearColor((byte)ground, (byte)(ground >> 8), (byte)(ground >> 16), (byte)(ground >> 24));
        Rlgl.ClearScreenBuffers();
        context.TestDepth(false);
        context.KeepsAlpha = true;
        context.SetBlend(Blend.None);
        context.Uniforms.Set("storesSunlight", 1);
        if (context.Camera.Clear == ClearMode.Sky) backdrop.DrawSky(context, Renderer.Lighting);
        context.TestDepth(true);
        for (int i = 0; i < statics.Count; i++) list.Items[i].DrawGuarded(context);
        antiAliasing.Draw(context, cache, ScreenArea.Full, isHigh: true);
        context.Uniforms.Set("storesSunlight", 0);
        context.KeepsAlpha = false;
    }

    public void Dispose() => cache?.Dispose();
}
