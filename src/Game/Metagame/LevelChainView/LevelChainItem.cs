using Engine;
using Engine.Interface;
using Engine.Rendering;

public enum LevelChainItemStatus { Incompleted = 0, Current = 1, Completed = 2 }

/// <summary>One level in the lobby's chain.</summary>
public sealed class LevelChainItem : Component
{
    const float CurrentNumberScale = 1.4f, IncompleteNumberAlpha = .8f;

    /// <summary>An item's sprite for each status.</summary>
    public sealed record LevelChainItemSpritesByTypeOfLevel(Sprite? IconIncompleted, Sprite? IconCurrent, Sprite? IconCompleted);

    /// <summary>The mask image covers the main one, and is tinted while the item pulses.</summary>
    [Authored] public Image mainImage = null!, maskImage = null!;

    /// <summary>The level number, for levels without a sprite of their own.</summary>
    [Authored] public Label number = null!;

    /// <summary>The plank from the previous item, shown once the level is reached.</summary>
    [Authored] public SceneObject link = null!;

    /// <summary>The hero's icon, shown on the current level.</summary>
    [Authored] public SceneObject marker = null!;

    LevelChainItemSpritesByTypeOfLevel data = new(null, null, null);

    public Image MaskImage => maskImage;
    public LevelChainItemStatus Status { get; set; }

    public void Init(LevelChainItemSpritesByTypeOfLevel itemData) => data = itemData;

    public void SetStatus(LevelChainItemStatus status)
    {
        Status = status;
        marker.SetActive(status == LevelChainItemStatus.Current);
        link.SetActive(status != LevelChainItemStatus.Incompleted);
        number.Transform.LocalScale = new(status == LevelChainItemStatus.Current ? CurrentNumberScale : 1);
        number.Alpha = status == LevelChainItemStatus.Incompleted ? IncompleteNumberAlpha : 1;
        switch (status)
        {
            case LevelChainItemStatus.Incompleted: SetSprite(data.IconIncompleted); break;
            case LevelChainItemStatus.Current: SetSprite(data.IconCurrent); break;
            case LevelChainItemStatus.Completed: SetSprite(data.IconCompleted); break;
        }
    }

    public void SetSprite(Sprite? sprite)
    {
        mainImage.Sprite = sprite;
        maskImage.Sprite = sprite;
    }
}
