using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// Lets the <see cref="Engine.Interface.Image"/> on the same object cross-fade between two textures. The image's sprite gives the
/// size and the proportions. Until a blender is created, the image is drawn as usual.
/// </summary>
public class BlendImage : Component
{
    /// <summary>0 shows the first texture, 1 the second.</summary>
    public const string MaterialBlendProperty = "_Blend";
    public const string MaterialfirstTextureProperty = "_FirstTex", MaterialSecondTextureProperty = "_SecTex";

    static readonly Shader shader = Shader.Add("Interface Blend", "Blend.frag", "Interface.vert", typeof(BlendImage).Assembly);

    /// <summary>The graphics whose colour changes along with the blend.</summary>
    [Authored] public Graphic[] colorChangeRenderers = [];

    /// <summary>What it fades to unless its blender is given a second texture.</summary>
    [Authored] public Sprite? secondSprite;

    /// <summary>The factor that was set last.</summary>
    internal float blendFactor;

    public Image Image => field ??= GetComponent<Image>()!;

    public Sprite? Sprite { get => Image.Sprite; set => Image.Sprite = value; }

    /// <summary>Null until one of the <c>CreateTextureComponent</c> calls.</summary>
    public TextureBlender? TextureBlender { get; private set; }

    /// <summary>Adds one to an image of a template.</summary>
    public static BlendImage AddTo(Image image, params Graphic[] colorChangeRenderers) =>
        image.AddComponent<BlendImage>(blend => blend.colorChangeRenderers = colorChangeRenderers);

    /// <summary>Creates the blender. One that exists is kept, with its textures.</summary>
    public void CreateTextureComponent(FactorAnimation blendAnimation) => TextureBlender ??= new(this, blendAnimation);

    public void CreateTextureComponent(FactorAnimation blendAnimation, Texture? first, Texture? second) =>
        TextureBlender ??= new(this, blendAnimation, first, second);

    /// <summary>Also sets the colour animation, even on a blender that exists.</summary>
    public void CreateTextureComponent(FactorAnimation blendAnimation, ColorAnimation colorAnimation)
    {
        CreateTextureComponent(blendAnimation);
        TextureBlender!.SetupGraphicsColor(colorAnimation, colorChangeRenderers);
    }

    public void CreateTextureComponent(FactorAnimation blendAnimation, Texture? first, Texture? second, ColorAnimation colorAnimation)
    {
        CreateTextureComponent(blendAnimation, first, second);
        TextureBlender!.SetupGraphicsColor(colorAnimation, colorChangeRenderers);
    }

    /// <summary>The material to draw with: the given one, with the current factor.</summary>
    public virtual Material GetModifiedMaterial(Material baseMaterial)
    {
        baseMaterial.SetFloat(MaterialBlendProperty, blendFactor);
        return baseMaterial;
    }

    /// <summary>A copy of the image's material, or the standard cross-fade if it has none.</summary>
    internal Material CopyMaterial() => Image.Material is { } own ? new Material(own) : new Material(shader, "Blend");
}
