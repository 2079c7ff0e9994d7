using Raylib_cs;

namespace Engine.Rendering;

/// <summary>The renderer: draws the world through each camera and presents the frame in the window.</summary>
public sealed class Renderer : IDisposable
{
    static readonly Vector4 outlineColor = new(Color.Hex(0x2B2430).Rgb, .3f), haloColor = new(Color.Hex(0xFFF6E3).Rgb, 0);

    static readonly Matrix4x4 nowhere = Matrix4x4.CreateScale(0) * Matrix4x4.CreateTranslation(9, 9, 9);

    readonly DrawContext context = new();
    readonly DrawList list = new();
    readonly ShadowMap shadows = new();
    readonly Backdrop backdrop = new();
    readonly ReflectionPass reflection = new();
    readonly AntiAliasingPass antiAliasing = new();
    readonly StaticLayerCache staticCache;

    Framebuffer? frame, window;
    bool isEnlarged;                        // the world is in the window already, and the interface is drawn there
    int front = 0, back = 1;                // cull faces, as the library numbers them
    Camera? worldCamera;                    // the first of this frame that renders meshes: the others share its shadows

    /// <summary>Called after each camera, so that the host can do urgent work during a slow frame.</summary>
    public Action? BetweenPasses { get; init; }

    internal DrawContext Context => context;

    /// <summary>The renderer of the open window; null in headless tests.</summary>
    internal static Renderer? Current { get; private set; }

    /// <summary>Whether anything is drawn at all; false without a window, as in tests.</summary>
    public static bool IsAvailable => Current != null;

    public Renderer()
    {
        staticCache = new(antiAliasing);
        Current = this;
    }

    internal static LightingPreset Lighting => SceneLighting.Current?.Preset ?? LightingPreset.Plain;

    /// <summary>Renders one frame.</summary>
    /// <param name="supersampling">
    /// The supersampling factor on each axis; 2 gives smooth edges. Below 1 the world is drawn with fewer pixels and enlarged, and only
    /// the interface keeps those of the window.
    /// </param>
    public void Render(float supersampling = 1)
    {
        Graphics.FreeDiscarded();
        int width = (int)(Screen.WindowWidth * supersampling), height = (int)(Screen.WindowHeight * supersampling);
        if (frame == null || frame.Width != width || frame.Height != height)
        {
            frame?.Dispose();
            frame = new(width, height);
        }
        Rlgl.DrawRenderBatchActive();
        context.Reset();
        if (!IsClearedByCamera()) Clear(frame, ClearMode.Color, Color.Black);
        worldCamera = null;
        isEnlarged = false;
        for (int i = 0; i < Camera.Active.Count; i++)
        {
            if (supersampling < 1 && !isEnlarged && IsForInterface(Camera.Active[i])) Enlarge();
            DrawGuarded(Camera.Active[i]);
            BetweenPasses?.Invoke();
        }
        if (!isEnlarged) Present(frame);
    }

    public void Dispose()
    {
        frame?.Dispose();
        context.Dispose();
        shadows.Dispose();
        reflection.Dispose();
        antiAliasing.Dispose();
        staticCache.Dispose();
        Current = null;
    }

    internal void Paint(RenderTexture target, Material material, Texture? source)
    {
        if (source != null) material.Texture = source;
        context.Reset();
        target.Framebuffer.Bind();
        context.SetBlend(Blend.None);
        context.ProgramOf(material.Shader, Detail.IsHigh).Use(context.Uniforms, material);
        Backdrop.DrawFullScreenQuad();
        EndPainting();
    }

    internal void Fill(RenderTexture target, Color color)
    {
        Clear(target.Framebuffer, ClearMode.Color, color);
        EndPainting();
    }

    void EndPainting()
    {
        context.SetBlend(Blend.Normal);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Screen.WindowWidth, Screen.WindowHeight);
    }

    static bool IsForInterface(Camera camera) => camera.Target == null && camera.LayerMask == 1 << Layers.Interface;

    /// <summary>Presents a world of fewer pixels early, so that the interface is drawn with all of the window's.</summary>
    void Enlarge()
    {
        Present(frame!);
        if (window?.Width != Screen.WindowWidth || window.Height != Screen.WindowHeight)
            window = Framebuffer.OfWindow(Screen.WindowWidth, Screen.WindowHeight);
        isEnlarged = true;
    }

    /// <summary>Whether the first camera that renders to the screen clears its colour.</summary>
    static bool IsClearedByCamera()
    {
        for (int i = 0; i < Camera.Active.Count; i++)
            if (Camera.Active[i].Target == null) return Camera.Active[i].Clear is ClearMode.Sky or ClearMode.Color;
        return false;
    }

    /// <summary>An exception in a pass leaves out the rest of this camera only, so that the UI can still show the failure.</summary>
    void DrawGuarded(Camera camera)
    {
        try
        {
            Draw(camera);
        }
        catch (Exception error)
        {
            if (!camera.HasFailedToDraw) Log.Unhandled(error, camera);
            camera.HasFailedToDraw = true;
            context.KeepsAlpha = false;
            context.Recover();
        }
    }

    void Draw(Camera camera)
    {
        var target = camera.Target?.Framebuffer ?? (isEnlarged ? window! : frame!);
        list.Collect(camera);
        SetLightingUniforms(SceneLighting.Current);
        bool isFirst = worldCamera == null && list.Meshes.Count > 0;
        if (isFirst)
        {
            worldCamera = camera;
            shadows.Draw(list, context);
        }
        // Textures store their top row first, so rendering to one is flipped vertically.
        bool isTexture = camera.Target != null;
        var view = camera.ViewProjection;
        context.Camera = camera;
        context.ViewProjection = isTexture ? view * Matrix4x4.CreateScale(1, -1, 1) : view;
        (front, back) = isTexture ? (1, 0) : (0, 1);
        SetCameraUniforms(camera);
        // Meshes in a UI screen are lit, but get neither the world's shadows nor its fog.
        if (!isFirst) context.Uniforms.Set("sunView", nowhere);
        if (camera.Lens == null) context.Uniforms.Set("fogRange", 0);
        bool isWorld = isFirst && !isTexture;
        if (Detail.IsHigh && isWorld && Water.Current is { } water && camera.Shows(water.SceneObject))
            reflection.Draw(list, context, backdrop, target);
        context.Width = target.Width;
        context.Height = target.Height;
        context.Target = target;
        context.Uniforms.Set("resolution", target.Width, target.Height);
        context.TestDepth(false);
        bool usesStaticCache = !Detail.IsHigh && isWorld && camera.Clear is ClearMode.Sky or ClearMode.Color;
        int done = usesStaticCache ? staticCache.Draw(list, context, backdrop, target, shadows) : 0;
        if (done == 0)
        {
            Clear(target, camera.Clear, camera.Background);
            if (camera.Clear == ClearMode.Sky) backdrop.DrawSky(context, Lighting, upsideDown: isTexture);
        }
        Rlgl.SetCullFace(back);
        // The UI is drawn after the last opaque item and needs no anti-aliasing.
        int opaqueEnd = Math.Max(done, list.Items.FindLastIndex(static item => item.IsOpaque) + 1);
        DrawItems(camera, done, opaqueEnd);
        camera.CopyDepth(target);
        // A perspective camera that moves shows outlines everywhere, so it gets anti-aliasing only at rest.
        if (isWorld && (camera.Lens != null || done > 0) && target.Width <= Screen.WindowWidth)
        {
            var area = Detail.IsHigh ? ScreenArea.Full : AntiAliasingPass.OutlinedArea(list.Items, 0, list.Items.Count, camera);
            antiAliasing.Draw(context, target, area, Detail.IsHigh);
        }
        DrawItems(camera, opaqueEnd, list.Items.Count);
        context.Flush();
        context.TestDepth(false);
        context.SetBlend(Blend.Normal);
        Rlgl.SetCullFace(1);
    }

    static void Clear(Framebuffer target, ClearMode mode, Color color)
    {
        target.Bind();
        if (mode == ClearMode.Nothing) return;
        uint bytes = color.ToBytes();
        if (mode == ClearMode.Depth) Rlgl.ColorMask(false, false, false, false);
        else Rlgl.ClearColor((byte)bytes, (byte)(bytes >> 8), (byte)(bytes >> 16), (byte)(bytes >> 24));
        Rlgl.ClearScreenBuffers();
        if (mode == ClearMode.Depth) Rlgl.ColorMask(true, true, true, true);
    }

    /// <summary>
    /// Draws a range of items. Opaque ones of equal order are depth-tested and then outlined; later orders draw on top. Models among
    /// the UI are anti-aliased at once, so that the text in front of them stays sharp.
    /// </summary>
    void DrawItems(Camera camera, int from, int to)
    {
        var items = list.Items;
        bool isInterface = camera.Clear == ClearMode.Depth && context.Target.Width == Screen.WindowWidth;
        for (int i = from; i < to;)
        {
            if (!items[i].IsOpaque)
            {
                context.TestDepth(items[i].Material?.IsDepthTested == true);
                items[i++].DrawGuarded(context);
                continue;
            }
            context.TestDepth(true);
            int first = i;
            while (i < to && items[i].IsOpaque && items[i].SortingOrder == items[first].SortingOrder
                && items[i].SortingLayer == items[first].SortingLayer)
                items[i++].DrawGuarded(context);
            DrawOutlines(items, first, i, camera);
            if (isInterface)
                antiAliasing.Draw(context, context.Target, AntiAliasingPass.OutlinedArea(items, first, i, camera), Detail.IsHigh);
        }
    }

    /// <summary>
    /// Inverted-hull outlines: draws each outlined mesh again, inflated and inside out. Held objects also get a halo.
    /// </summary>
    void DrawOutlines(List<Renderable> items, int from, int to, Camera camera)
    {
        // Outline widths are given for a screen 1280 pixels high.
        float pixelScale = camera.Target == null ? Screen.Height / 1280f : 1;
        Rlgl.SetCullFace(front);
        for (int i = from; i < to; i++)
        {
            if (items[i].Material is not { Outline: > 0 } material) continue;
            float distance = camera.Orthographic ? 1 : Vector3.Dot(items[i].Center - camera.Transform.Position, camera.Transform.Forward);
            float pixel = pixelScale * camera.UnitsPerPixel(MathF.Max(distance, camera.Near));
            var program = context.ProgramOf(material.Shader, Detail.IsHigh);
            program.Use(context.Uniforms, null);
            program.SetOutline(material.Outline * pixel, outlineColor);
            items[i].DrawGuarded(context);
            if (material.Halo)
            {
                program.SetOutline((material.Outline + 4.5f) * pixel, haloColor);
                items[i].DrawGuarded(context);
            }
            program.SetOutline(0, default);
        }
        Rlgl.SetCullFace(back);
    }

    void SetCameraUniforms(Camera camera)
    {
        var values = context.Uniforms;
        var lens = camera.Lens;
        values.Set("viewProjection", context.ViewProjection);
        values.Set("lens", lens == null ? Vector4.Zero : new Vector4(lens.Tilt, lens.PlayDepth, lens.VistaLength, lens.Horizon));
        values.Set("lensX", camera.Transform.Position.X);
        // Coarse meshes intersect more deeply, so their outlines get a larger depth bias. The models on reward screens are fine.
        float outlineBias = IsForInterface(camera) ? 3 : Detail.Pick(2, 5);
        values.Set("outlineDepthBias", outlineBias / (camera.DepthRange.Far - camera.DepthRange.Near));
        values.Set("eye", lens == null ? -camera.Transform.Forward : Vector3.Normalize(new(0, lens.Tilt, -1)));
    }

    void SetLightingUniforms(SceneLighting? scene)
    {
        var values = context.Uniforms;
        var lighting = Lighting;
        values.Set("time", (float)(Time.Game % 3600));
        values.Set("sunDirection", lighting.SunDirection);
        values.Set("sunTint", lighting.SunTint);
        values.Set("shadeTint", lighting.ShadeTint);
        values.Set("fogTint", lighting.Fog);
        values.Set("fogRange", lighting.FogStart, lighting.FogDensity, lighting.MaxFog);
        values.Set("waterHeight", Water.Current?.Transform.Position.Y ?? -100);
        values.Set("shallow", lighting.WaterShallow);
        values.Set("deep", lighting.WaterDeep);
        values.Set("foam", lighting.WaterFoam);
        values.Set("cloudOverlay", lighting.CloudOverlay);
        values.Set("riverOverlay", lighting.RiverOverlay);
        values.Set("distanceOverlay", lighting.DistanceOverlay);
        values.Set("lamp", new Vector4(scene?.LampPosition ?? default, MathF.Max(scene?.LampRange ?? 0, .01f)));
        values.Set("lampTint", scene?.LampTint ?? Color.Clear);
    }

    /// <summary>Presents the finished frame in the window.</summary>
    void Present(Framebuffer rendered)
    {
        if (rendered.Width == Screen.WindowWidth && rendered.Height == Screen.WindowHeight) rendered.CopyToWindow();
        else PresentScaled(rendered);
        Rlgl.Viewport(0, 0, Screen.WindowWidth, Screen.WindowHeight);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    void PresentScaled(Framebuffer rendered)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Screen.WindowWidth, Screen.WindowHeight);
        context.SetBlend(Blend.None);
        backdrop.Blit(context, rendered.Color);
        context.SetBlend(Blend.Normal);
    }
}
