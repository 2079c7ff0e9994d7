using Raylib_cs;

namespace Engine.Rendering;

/// <summary>Draws the world through each of its cameras, and puts the picture on the window.</summary>
public sealed class Renderer : IDisposable
{
    static readonly Vector4 inkTone = new(Color.Hex(0x2B2430).Rgb, .3f), rimTone = new(Color.Hex(0xFFF6E3).Rgb, 0);

    static readonly Matrix4x4 nowhere = Matrix4x4.CreateScale(0) * Matrix4x4.CreateTranslation(9, 9, 9);

    readonly DrawContext context = new();
    readonly DrawList list = new();
    readonly ShadowMap shadows = new();
    readonly Backdrop backdrop = new();
    readonly ReflectionPass mirror = new();
    readonly AntiAliasingPass smoothing = new();
    readonly StaticLayerCache still;

    Framebuffer? canvas;
    int front = 0, back = 1;                // sides of triangles, as the library numbers them
    Camera? worldCamera;                    // the first of this frame that shows solid things: the others share its shadows

    /// <summary>Called where a slow frame may have kept the program waiting for long.</summary>
    public Action? BetweenPasses { get; init; }

    internal DrawContext Context => context;

    /// <summary>That of the open window; none in tests.</summary>
    internal static Renderer? Current { get; private set; }

    /// <summary>Whether anything is drawn at all; false without a window, as in tests.</summary>
    public static bool IsAvailable => Current != null;

    public Renderer()
    {
        still = new(smoothing);
        Current = this;
    }

    internal static LightingPreset Lighting => SceneLighting.Current?.Preset ?? LightingPreset.Plain;

    /// <summary>Draws everything.</summary>
    /// <param name="sharpness">Pixels drawn for each of the window's, in each direction: 2 makes edges smooth.</param>
    public void Render(float sharpness = 1)
    {
        Graphics.FreeDiscarded();
        int width = (int)(Screen.WindowWidth * sharpness), height = (int)(Screen.WindowHeight * sharpness);
        if (canvas == null || canvas.Width != width || canvas.Height != height)
        {
            canvas?.Dispose();
            canvas = new(width, height);
        }
        Rlgl.DrawRenderBatchActive();
        context.Reset();
        if (!HasGround()) Clear(canvas, ClearMode.Color, Color.Black);
        worldCamera = null;
        for (int i = 0; i < Camera.Active.Count; i++)
        {
            Draw(Camera.Active[i]);
            BetweenPasses?.Invoke();
        }
        Show(canvas);
    }

    public void Dispose()
    {
        canvas?.Dispose();
        context.Dispose();
        shadows.Dispose();
        mirror.Dispose();
        smoothing.Dispose();
        still.Dispose();
        Current = null;
    }

    internal void Paint(RenderTexture target, Material material, Texture? source)
    {
        if (source != null) material.Texture = source;
        context.Reset();
        target.Drawing.Begin();
        context.SetBlend(Blend.None);
        context.ProgramOf(material.Shader, Detail.IsHigh).Use(context.Values, material);
        Backdrop.FillWhole();
        EndPainting();
    }

    internal void Fill(RenderTexture target, Color color)
    {
        Clear(target.Drawing, ClearMode.Color, color);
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

    /// <summary>Whether a camera wipes the screen before any other draws on it.</summary>
    static bool HasGround()
    {
        for (int i = 0; i < Camera.Active.Count; i++)
            if (Camera.Active[i].Target == null) return Camera.Active[i].Clear is ClearMode.Sky or ClearMode.Color;
        return false;
    }

    void Draw(Camera camera)
    {
        var target = camera.Target?.Drawing ?? canvas!;
        list.Collect(camera);
        Light(SceneLighting.Current);
        bool isFirst = worldCamera == null && list.Meshes.Count > 0;
        if (isFirst)
        {
            worldCamera = camera;
            shadows.Draw(list, context);
        }
        // Textures have their top row first, so what is drawn to one stands on its head.
        bool isTexture = camera.Target != null;
        var view = camera.ViewProjection;
        context.Camera = camera;
        context.ViewProjection = isTexture ? view * Matrix4x4.CreateScale(1, -1, 1) : view;
        (front, back) = isTexture ? (1, 0) : (0, 1);
        LookThrough(camera);
        // What stands in an interface screen is lit, but lies in no shadow and no mist of the world's.
        if (!isFirst) context.Values.Set("sunView", nowhere);
        if (camera.Lens == null) context.Values.Set("fogRange", 0);
        bool isWorld = isFirst && !isTexture;
        if (Detail.IsHigh && isWorld && Water.Current is { } water && camera.Shows(water.SceneObject))
            mirror.Draw(list, context, backdrop, target);
        context.Width = target.Width;
        context.Height = target.Height;
        context.Target = target;
        context.Values.Set("resolution", target.Width, target.Height);
        context.TestDepth(false);
        bool keepsStill = !Detail.IsHigh && isWorld && camera.Clear is ClearMode.Sky or ClearMode.Color;
        int done = keepsStill ? still.Draw(list, context, backdrop, target, shadows) : 0;
        if (done == 0)
        {
            Clear(target, camera.Clear, camera.Background);
            if (camera.Clear == ClearMode.Sky) backdrop.DrawSky(context, Lighting, upsideDown: isTexture);
        }
        Rlgl.SetCullFace(back);
        // The interface comes after the last solid thing, and is smooth already.
        int solids = Math.Max(done, list.Items.FindLastIndex(static item => item.IsOpaque) + 1);
        DrawItems(camera, done, solids);
        camera.KeepDepth(target);
        if (isWorld && camera.Lens != null && target.Width == Screen.WindowWidth)
            smoothing.Draw(context, target, Detail.IsHigh ? ScreenArea.Whole : AntiAliasingPass.InkedArea(list, camera), Detail.IsHigh);
        DrawItems(camera, solids, list.Items.Count);
        context.Finish();
        context.TestDepth(false);
        context.SetBlend(Blend.Normal);
        Rlgl.SetCullFace(1);
    }

    static void Clear(Framebuffer target, ClearMode mode, Color color)
    {
        target.Begin();
        if (mode == ClearMode.Nothing) return;
        uint bytes = color.ToBytes();
        if (mode == ClearMode.Depth) Rlgl.ColorMask(false, false, false, false);
        else Rlgl.ClearColor((byte)bytes, (byte)(bytes >> 8), (byte)(bytes >> 16), (byte)(bytes >> 24));
        Rlgl.ClearScreenBuffers();
        if (mode == ClearMode.Depth) Rlgl.ColorMask(true, true, true, true);
    }

    /// <summary>Solid things of one order hide each other; then they get their ink, and what comes later lies on top.</summary>
    void DrawItems(Camera camera, int from, int to)
    {
        var items = list.Items;
        for (int i = from; i < to;)
        {
            if (!items[i].IsOpaque)
            {
                context.TestDepth(items[i].Material?.IsHiddenBySolids == true);
                items[i++].Draw(context);
                continue;
            }
            context.TestDepth(true);
            int first = i;
            while (i < to && items[i].IsOpaque && items[i].SortingOrder == items[first].SortingOrder
                && items[i].SortingLayer == items[first].SortingLayer)
                items[i++].Draw(context);
            DrawInk(items, first, i, camera);
        }
    }

    /// <summary>Each inked thing once more, a little thicker and inside out. What is held gets a light rim as well.</summary>
    void DrawInk(List<Renderable> items, int from, int to, Camera camera)
    {
        // Ink is as wide as on a screen 1280 pixels high.
        float share = camera.Target == null ? Screen.Height / 1280f : 1;
        Rlgl.SetCullFace(front);
        for (int i = from; i < to; i++)
        {
            if (items[i].Material is not { Outline: > 0 } material) continue;
            float distance = camera.Orthographic ? 1 : Vector3.Dot(items[i].Center - camera.Transform.Position, camera.Transform.Forward);
            float pixel = share * camera.UnitsPerPixel(MathF.Max(distance, camera.Near));
            var program = context.ProgramOf(material.Shader, Detail.IsHigh);
            program.Use(context.Values, null);
            program.SetOutline(material.Outline * pixel, inkTone);
            items[i].Draw(context);
            if (material.Halo)
            {
                program.SetOutline((material.Outline + 4.5f) * pixel, rimTone);
                items[i].Draw(context);
            }
            program.SetOutline(0, default);
        }
        Rlgl.SetCullFace(back);
    }

    void LookThrough(Camera camera)
    {
        var values = context.Values;
        var lens = camera.Lens;
        values.Set("viewProjection", context.ViewProjection);
        values.Set("lens", lens == null ? Vector4.Zero : new Vector4(lens.Tilt, lens.PlayDepth, lens.VistaLength, lens.Horizon));
        values.Set("lensX", camera.Transform.Position.X);
        // Coarse meshes cut deeper into each other, so their ink keeps further back.
        values.Set("inkDepth", Detail.Pick(2, 5) / (camera.DepthRange.Far - camera.DepthRange.Near));
        values.Set("eye", lens == null ? -camera.Transform.Forward : Vector3.Normalize(new(0, lens.Tilt, -1)));
    }

    void Light(SceneLighting? scene)
    {
        var values = context.Values;
        var mood = Lighting;
        values.Set("time", (float)(Time.Game % 3600));
        values.Set("sunDirection", mood.SunDirection);
        values.Set("sunTint", mood.SunTint);
        values.Set("shadeTint", mood.ShadeTint);
        values.Set("fogTint", mood.Fog);
        values.Set("fogRange", mood.FogStart, mood.FogDensity, mood.MaxFog);
        values.Set("mirrorHeight", Water.Current?.Transform.Position.Y ?? -100);
        values.Set("shallow", mood.WaterShallow);
        values.Set("deep", mood.WaterDeep);
        values.Set("foam", mood.WaterFoam);
        values.Set("lamp", new Vector4(scene?.LampPosition ?? default, MathF.Max(scene?.LampRange ?? 0, .01f)));
        values.Set("lampTint", scene?.LampTint ?? Color.Clear);
    }

    /// <summary>Puts the finished picture on the window.</summary>
    void Show(Framebuffer picture)
    {
        if (picture.Width == Screen.WindowWidth && picture.Height == Screen.WindowHeight) picture.CopyToWindow();
        else ShowScaled(picture);
        Rlgl.Viewport(0, 0, Screen.WindowWidth, Screen.WindowHeight);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    void ShowScaled(Framebuffer picture)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Screen.WindowWidth, Screen.WindowHeight);
        context.SetBlend(Blend.None);
        backdrop.DrawPicture(context, picture.Color);
        context.SetBlend(Blend.Normal);
    }
}
