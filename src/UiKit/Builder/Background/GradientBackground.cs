using Engine;
using Engine.Rendering;

namespace Modules.UiKit.Builder;

public enum GradientType { Horizontal = 0, Vertical = 1, Radial = 2, RadialAspectFitWidth = 3, RadialAspectFitHeight = 4 }

/// <summary>
/// Fills the background of the camera on its object with a colour gradient, drawn by one quad over its whole picture. After a
/// change of its fields, call <see cref="SetDirty"/>. Every camera that shows this object's layer draws the quad.
/// </summary>
public class GradientBackground : Component
{
    /// <summary>Further keys of a gradient are ignored.</summary>
    public const int MaximumColors = 6;

    const string VertexProgram = "Gradient.vert";

    static readonly Shader gradientShader = Shader.Add("Gradient", "Gradient.frag", VertexProgram, typeof(GradientBackground).Assembly);
    static readonly Shader bakedShader = Shader.Add("GradientBaked", "GradientBaked.frag", VertexProgram);

    /// <summary>Null is plain white.</summary>
    [Authored] public Gradient? Gradient;
    [Authored] public GradientType GradientType;
    [Authored] public bool InvertDirection;

    /// <summary>The centre of radial gradients, in viewport units.</summary>
    [Authored] public float RadialOriginX = .5f, RadialOriginY = .5f;

    /// <summary>Evaluates the gradient once into a texture, which each frame only copies.</summary>
    [Authored] public bool UseBakedRenderTexture;

    /// <summary>The quad lies at the far plane, so it may be drawn after opaque things, which is cheaper. Read at creation.</summary>
    [Authored] public int SortingOrder = short.MinValue;

    readonly Material backgroundGradientMaterial = new(gradientShader) { Blend = Blend.None };
    readonly Material backgroundRenderBakedTextureMaterial = new(bakedShader) { Blend = Blend.None };

    Camera ownCamera = null!;

    /// <summary>The one draw command: the quad with either material.</summary>
    MeshRenderer commandBuffer = null!;
    ClearMode originalCameraClearFlags;
    RenderTexture? backgroundBakeRenderTexture;
    Action? bakeRenderTextureCommandBuffer;
    bool isDirty, forcedDirtyInSecondFrame;
    int enabledFrame;
    Vector2 currentScreenSize;

    public GradientBackground() => Reset();

    /// <summary>The material that is drawn now: the gradient's, or the one with the baked texture.</summary>
    public Material? Material => commandBuffer.Material;

    /// <summary>The size of what the camera renders to, the window or a texture, in pixels.</summary>
    Vector2 PictureSize => ownCamera.Target == null ? new(Screen.WindowWidth, Screen.WindowHeight)
        : new(ownCamera.Target.Width, ownCamera.Target.Height);

    /// <summary>The name of the shader's switch for a type.</summary>
    public static string GetKeywodForGradientType(GradientType gradientType) => gradientType switch
    {
        GradientType.Horizontal => "HORIZONTAL_GRADIENT",
        GradientType.Vertical => "VERTICAL_GRADIENT",
        GradientType.Radial => "RADIAL_FIT_GRADIENT",
        GradientType.RadialAspectFitWidth => "RADIAL_ASPECT_WIDTH_GRADIENT",
        GradientType.RadialAspectFitHeight => "RADIAL_ASPECT_HEIGHT_GRADIENT",
        _ => throw new ArgumentOutOfRangeException(nameof(gradientType)),
    };

    /// <summary>A quad in clip space.</summary>
    public static MeshShape CreateQuadMesh()
    {
        return new([Corner(0, 0), Corner(1, 0), Corner(1, 1), Corner(0, 1)], [0, 1, 2, 2, 3, 0], "Background gradient");

        static MeshVertex Corner(float u, float v) => new(new(2 * u - 1, 2 * v - 1, 0), new(u, v), -Vector3.UnitZ, uint.MaxValue, default);
    }

    public static RenderTextureFormat GetRenderTextureFormat() => RenderTextureFormat.Rgba32;

    /// <summary>Restores the default look, a grey vignette.</summary>
    public void Reset()
    {
        GradientType = GradientType.RadialAspectFitWidth;
        Gradient = new((0, new Color(.9f, .9f, .9f)), (1, new Color(.7f, .7f, .7f)));
        SetDirty();
    }

    public void SetDirty() => isDirty = true;

    public void UpdateCommandBufferCommands() =>
        commandBuffer.Material = UseBakedRenderTexture ? backgroundRenderBakedTextureMaterial : backgroundGradientMaterial;

    public void UpdateMaterial()
    {
        string keyword = GetKeywodForGradientType(GradientType);
        var material = backgroundGradientMaterial;
        var keys = Gradient?.Keys ?? [(0, Color.White)];
        int count = Math.Min(keys.Count, MaximumColors);
        // Materials have no arrays and no keywords: each slot and each switch is a property of its own.
        for (int i = 0; i < MaximumColors; i++)
        {
            material.SetColor($"_GradientColors{i}", keys[Math.Min(i, count - 1)].Color);
            material.SetFloat($"_GradientTimes{i}", i < count ? keys[i].At : 1);
        }
        foreach (string other in Enum.GetValues<GradientType>().Select(GetKeywodForGradientType))
            material.SetFloat($"_{other}", other == keyword ? 1 : 0);
        material.SetFloat("_GradientColorsSize", count);
        material.SetFloat("_ScreenRatioWidthDividedByHeight", PictureSize.X / PictureSize.Y);
        material.SetFloat("_ScreenRatioHeightDividedByWidth", PictureSize.Y / PictureSize.X);
        material.SetVector("_GradientOrigin", new(RadialOriginX, RadialOriginY, 0, 0));
        material.SetFloat("_InvertDirection", InvertDirection ? 1 : 0);
    }

    public void RebakeRenderTexture()
    {
        if (!UseBakedRenderTexture) return;
        var size = PictureSize;
        backgroundBakeRenderTexture ??= new((int)size.X, (int)size.Y, "Gradient") { Format = GetRenderTextureFormat() };
        bakeRenderTextureCommandBuffer ??= CreateBakeRenderTextureCommandBuffer();
        backgroundRenderBakedTextureMaterial.Texture = backgroundBakeRenderTexture;
        bakeRenderTextureCommandBuffer();
    }

    /// <summary>The commands that paint the gradient into the baked texture.</summary>
    public Action CreateBakeRenderTextureCommandBuffer() => () =>
    {
        backgroundBakeRenderTexture!.Fill(Color.Clear);
        backgroundBakeRenderTexture.Paint(backgroundGradientMaterial);
    };

    public void InitializeScreenSize() => currentScreenSize = PictureSize;

    /// <summary>Whether the picture has another size than at the last call.</summary>
    public bool DidScreenSizeChange()
    {
        bool hasChanged = currentScreenSize != PictureSize;
        InitializeScreenSize();
        return hasChanged;
    }

    /// <summary>Bakes once more in the second frame: a bake is lost if it comes before the window has a graphics context.</summary>
    public void ApplyWebglBakedRenderTextureHack()
    {
        if (!UseBakedRenderTexture || forcedDirtyInSecondFrame || Time.Frame <= enabledFrame) return;
        forcedDirtyInSecondFrame = true;
        SetDirty();
    }

    protected override void OnCreated()
    {
        ownCamera = GetComponent<Camera>()!;
        commandBuffer = new SceneObject("Background gradient", Transform) { Layer = SceneObject.Layer }.AddComponent<MeshRenderer>(quad =>
        {
            quad.Mesh = CreateQuadMesh();
            quad.SortingOrder = SortingOrder;
            quad.CastsShadow = false;
            quad.IsStatic = true;
            quad.Enabled = false;
        });
        InitializeScreenSize();
    }

    protected override void OnEnabled()
    {
        originalCameraClearFlags = ownCamera.Clear;
        ownCamera.Clear = ClearMode.Color;
        commandBuffer.Enabled = true;
        enabledFrame = Time.Frame;
        Refresh();
    }

    protected override void OnDisabled()
    {
        commandBuffer.Enabled = false;
        ownCamera.Clear = originalCameraClearFlags;
    }

    protected override void OnLateFrame()
    {
        ApplyWebglBakedRenderTextureHack();
        if (DidScreenSizeChange())
        {
            backgroundBakeRenderTexture = null;
            bakeRenderTextureCommandBuffer = null;
            SetDirty();
        }
        if (isDirty) Refresh();
    }

    void Refresh()
    {
        isDirty = false;
        UpdateCommandBufferCommands();
        UpdateMaterial();
        RebakeRenderTexture();
    }
}
