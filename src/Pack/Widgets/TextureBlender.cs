/*
 * Cross-fades an image between two textures by animating the blend factor of a material copy, and
 * recolours a set of graphics alongside. The constructor puts the copy on the image and fills its
 * two texture slots; each later factor goes through SetBlendFactor, which derives the shown
 * material from that same copy. Both animations are played with this object as their key, so one
 * Kill stops the pair.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Drives the cross-fade of a <see cref="BlendImage"/>, and the colour of some other graphics along with it.</summary>
public sealed class TextureBlender
{
    public const string MaterialBlendProperty = BlendImage.MaterialBlendProperty;
    public const string MaterialfirstTextureProperty = BlendImage.MaterialfirstTextureProperty;
    public const string MaterialSecondTextureProperty = BlendImage.MaterialSecondTextureProperty;

    const string SecondAlphaProperty = "_SecAlpha";
    const float FallbackAlpha = .5f;

    readonly BlendImage imageToBlend;
    readonly Material savedMaterialInstance;
    FactorAnimation materialBlendAnimation;
    ColorAnimation colorChangeAnimation = new();
    /// <summary>
    /// Empty until SetupGraphicsColor is called; until then the colour animation runs without
    /// effect.
    /// </summary>
    Graphic[] colorChangeGraphic = [];
    /// <summary>
    /// The textures as passed, nulls included, so that changing one side works out the other's
    /// fallback afresh.
    /// </summary>
    Texture? firstTexture, secondTexture;

    public TextureBlender(BlendImage imageToBlend, FactorAnimation materialBlendAnimation, Texture? first = null, Texture? second = null)
    {
        this.imageToBlend = imageToBlend;
        this.materialBlendAnimation = materialBlendAnimation;
        savedMaterialInstance = imageToBlend.CopyMaterial();
        imageToBlend.Image.Material = savedMaterialInstance;
        SetupTextures(first, second);
    }

    public void Initialize() => SetBlendFactor(0);

    /// <summary>Stops a running blend where it is.</summary>
    public void Deinitialize() => Tweens.Kill(this);

    public void SetBlendFactor(float value)
    {
        imageToBlend.blendFactor = value;
        imageToBlend.Image.Material = imageToBlend.GetModifiedMaterial(savedMaterialInstance);
    }

    /// <param name="first">Null for the texture of the image's sprite.</param>
    /// <param name="second">Null for the first one at half alpha: not every sprite has a greyed variant.</param>
    public void SetupTextures(Texture? first, Texture? second)
    {
        firstTexture = first;
        secondTexture = second;
        // The field above keeps the null; only the parameter falls back. The second slot gets the
        // passed texture, else that of secondSprite, else the first texture with alpha .5. With
        // first A and neither of the others, the slot holds A at .5, and SetupFirstTexture(B) then
        // makes it B at .5.
        second ??= imageToBlend.secondSprite?.Texture;
        var shownFirst = first ?? imageToBlend.Sprite?.Texture;
        savedMaterialInstance.SetTexture(MaterialfirstTextureProperty, shownFirst);
        savedMaterialInstance.SetTexture(MaterialSecondTextureProperty, second ?? shownFirst);
        savedMaterialInstance.SetFloat(SecondAlphaProperty, second == null ? FallbackAlpha : 1);
    }

    public void SetupFirstTexture(Texture? first) => SetupTextures(first, secondTexture);

    public void SetupSecondTexture(Texture? second) => SetupTextures(firstTexture, second);

    public void SetupBlendAnimation(FactorAnimation animation) => materialBlendAnimation = animation;

    public void SetupGraphicsColor(ColorAnimation animation, Graphic[] graphics)
    {
        colorChangeAnimation = animation;
        colorChangeGraphic = graphics;
    }

    public void SetGraphicsColor(Color color)
    {
        foreach (var graphic in colorChangeGraphic) graphic.Color = color;
    }

    public void BlendToSecond(bool isImmediately = false) => Blend(isImmediately, isReversed: false);

    public void BlendToFirst(bool isImmediately = false) => Blend(isImmediately, isReversed: true);

    void Blend(bool isImmediately, bool isReversed)
    {
        // Comes before the immediate case too, since a tween still running would overwrite the
        // values set below.
        Tweens.Kill(this);
        if (isImmediately)
        {
            // A jump takes the animations' own end points: the end values for the second texture,
            // the begin values for the first.
            SetGraphicsColor(isReversed ? colorChangeAnimation.beginValue : colorChangeAnimation.endValue);
            SetBlendFactor(isReversed ? materialBlendAnimation.beginValue : materialBlendAnimation.endValue);
            return;
        }
        materialBlendAnimation.Play(SetBlendFactor, this, isReversed);
        colorChangeAnimation.Play(SetGraphicsColor, this, null, isReversed);
    }
}
