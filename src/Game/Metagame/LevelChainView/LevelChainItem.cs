using Engine;
using Engine.Interface;
using Engine.Rendering;

public enum LevelChainItemStatus { Incompleted = 0, Current = 1, Completed = 2 }

/// <summary>One level in the lobby's chain.</summary>
public sealed class LevelChainItem : Component
{
    const float CurrentNumberScale = 1.4f, QuietNumber = .8f;

    /// <summary>Its picture for each status.</summary>
    public sealed record LevelChainItemSpritesByTypeOfLevel(Sprite? IconIncompleted, Sprite? IconCurrent, Sprite? IconCompleted);

    /// <summary>The second picture lies over the first one and takes on another colour.</summary>
    [Authored] public Image mainImage = null!, maskImage = null!;

    /// <summary>Written on levels that have no picture of their own.</summary>
    [Authored] public Label number = null!;

    /// <summary>The way that leads here, once it is built.</summary>
    [Authored] public SceneObject link = null!;

    /// <summary>Stands on the level that comes next.</summary>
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
        number.Alpha = status == LevelChainItemStatus.Incompleted ? QuietNumber : 1;
        switch (status)
        {
            case LevelChainItemStatus.Incompleted: SetSprite(data.IconIncompleted); break;
            case LevelChainItemStatus.Current: SetSprite(data.IconCurrent); break;
            case LevelChainItemStatus.Completed: SetSprite(data.IconCompleted); break;
        }
    }

    public void SetSprite(Sprite? sprite) => mainImage.Sprite = maskImage.Sprite = sprite;
}
