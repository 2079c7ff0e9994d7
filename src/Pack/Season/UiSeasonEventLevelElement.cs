using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The badge of one level, between the two tracks.</summary>
public sealed class UiSeasonEventLevelElement : Component
{
    [Authored] public BlendImage levelBackImage = null!;

    /// <summary>Shown instead of the number 0.</summary>
    [Authored] public Image iconImage = null!;
    [Authored] public Label levelNumberText = null!;

    /// <summary>The connector to the next level.</summary>
    [Authored] public SceneObject separator = null!;
    [Authored] public Particles rhombBarShineEffect = null!;
    [Authored] public SeasonEventStateData.LevelElement[] uiLevelElementsData = [];
    [Authored] public FactorAnimation blendAnimation = new();

    BlendImage[] blendImages = [];
    int levelIndex;

    public void SetupNumber(int levelIndex, bool shouldShowSeparator)
    {
        this.levelIndex = levelIndex;
        levelNumberText.Text = levelIndex.ToString();
        levelNumberText.SceneObject.SetActive(levelIndex > 0);
        iconImage.SceneObject.SetActive(levelIndex == 0);
        separator.SetActive(shouldShowSeparator);
    }

    public void Initialize()
    {
        levelBackImage.Sprite = FindLevelElementSprite(levelIndex);
        levelNumberText.OutlineColor = FindLevelElementOutlineColor(levelIndex);
        levelBackImage.CreateTextureComponent(blendAnimation);
        levelBackImage.TextureBlender!.SetupFirstTexture(levelBackImage.Sprite?.Texture);
        blendImages = [levelBackImage];
    }

    public void Deinitialize()
    {
        foreach (var image in blendImages) image.TextureBlender!.Deinitialize();
    }

    /// <summary>A badge keeps its colours whether it is reached or not: the lock line tells them apart.</summary>
    public void SetState(bool isReached, bool isImmediately)
    {
        foreach (var image in blendImages) image.TextureBlender!.BlendToFirst(isImmediately: true);
    }

    public void PlayShineAnimation() => rhombBarShineEffect.Play();

    /// <summary>Null for a level below every style.</summary>
    public Sprite? FindLevelElementSprite(int index) => SeasonEventStateData.LevelElement.Find(uiLevelElementsData, index)?.sprite;

    /// <summary>Transparent black for a level below every style.</summary>
    public Color FindLevelElementOutlineColor(int index) =>
        SeasonEventStateData.LevelElement.Find(uiLevelElementsData, index)?.outlineColor ?? default;
}
