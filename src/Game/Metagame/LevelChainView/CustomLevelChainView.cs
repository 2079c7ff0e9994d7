using Engine;
using Engine.Interface;
using static Gameplay.Construction.ConstructionFinalScene;

namespace Content;

/// <summary>
/// The lobby's strip of level icons, with the icons of this line and the next at its ends. After a won level a wave runs over it.
/// </summary>
public class CustomLevelChainView : Component
{
    const float PauseAfterWave = .3f;

    /// <summary>Added to the row's width to get the background's.</summary>
    [Authored] public float additionalViewWIdth = 500;

    /// <summary>The space between the two line icons. A wider row is scaled down to it.</summary>
    [Authored] public float maxRowWidth = float.MaxValue;
    [Authored] public RectTransform horizontalLayoutGroupRectTransform = null!;
    [Authored] public Graphic viewBackground = null!;
    [Authored] public Image currentChainIcon = null!, nextChainIcon = null!;

    /// <summary>The inactive item that all icons are cloned from.</summary>
    [Authored] public LevelChainItem origin = null!;
    [Authored] public LevelChainViewAnimation levelChainViewAnimation = null!;
    [Authored] public MetagameParticlesStarter metagameParticlesStarter = null!;

    readonly List<LevelChainItem> items = [];
    LevelChain chainInfo = null!;
    int currentLevel;
    Action? onStartWaveCallback, onEndWaveCallback;

    public LevelChainViewAnimation LevelChainViewAnimation => levelChainViewAnimation;

    public virtual void Init(LevelChain chainInfo, int currentLevel, Action? onStartWaveCallback, Action? onEndWaveCallback)
    {
        this.chainInfo = chainInfo;
        this.currentLevel = currentLevel;
        this.onStartWaveCallback = onStartWaveCallback;
        this.onEndWaveCallback = onEndWaveCallback;
        currentChainIcon.Sprite = chainInfo.ChainIcon;
        nextChainIcon.Sprite = chainInfo.NextChainIcon;
        RemoveLevelChainItems();
        CreateLevelChainItems(currentLevel);
        RefreshSize();
        StartDefaultAnimation();
        metagameParticlesStarter.PlayParticles();
    }

    /// <summary>Resets the strip and lets the current level's icon pulse.</summary>
    public void StartDefaultAnimation()
    {
        ResetLevelChain();
        if (GetAllItemsExcludeIncompleted() is [.., var current]) levelChainViewAnimation.StartBouncingItemAsCurrent(current);
    }

    public void StartWaveAnimation()
    {
        ResetLevelChain();
        onStartWaveCallback?.Invoke();
        var wave = GetAllItemsExcludeIncompleted();
        // It becomes the current one when the wave arrives.
        wave[^1].SetStatus(LevelChainItemStatus.Incompleted);
        levelChainViewAnimation.ScaleIn(() =>
        {
            if (currentLevel == chainInfo.VeryFirstLevelInChain) levelChainViewAnimation.ShowNewBiom(currentChainIcon.Transform, RunWave);
            else RunWave();
        });

        void RunWave() => levelChainViewAnimation.ShowScaleItemsWave(wave, () =>
        {
            levelChainViewAnimation.StartBouncingItemAsCurrent(wave[^1]);
            levelChainViewAnimation.After(PauseAfterWave, () =>
            {
                levelChainViewAnimation.ScaleOut(null);
                onEndWaveCallback?.Invoke();
            });
        });
    }

    /// <summary>The completed items and the current one.</summary>
    public virtual List<LevelChainItem> GetAllItemsExcludeIncompleted() =>
        items.FindAll(item => item.Status != LevelChainItemStatus.Incompleted);

    public virtual void RefreshSize()
    {
        Layout.Rebuild(horizontalLayoutGroupRectTransform);
        float width = horizontalLayoutGroupRectTransform.Width;
        horizontalLayoutGroupRectTransform.LocalScale = new(MathF.Min(1, maxRowWidth / width));
        viewBackground.Rect.Width = MathF.Min(width, maxRowWidth) + additionalViewWIdth;
    }

    public virtual void CreateLevelChainItems(int currentLevel)
    {
        foreach (var level in chainInfo.ChainItems.Values)
        {
            var item = CloneOriginLevelChainItem();
            item.Init(GetItemSprites(level));
            item.number.Text = HasOwnSprite(level) ? "" : level.Level.ToString();
            item.SetStatus(GetLevelItemStatus(currentLevel, level));
        }
    }

    /// <summary>Rewinds and kills the strip's tweens, and restores each icon's status.</summary>
    public virtual void ResetLevelChain()
    {
        Tweens.Rewind(levelChainViewAnimation);
        Tweens.Kill(levelChainViewAnimation);
        for (int i = 0; i < items.Count; i++) items[i].SetStatus(GetLevelItemStatus(currentLevel, chainInfo.ChainItems.GetAt(i).Value));
    }

    public virtual void RemoveLevelChainItems()
    {
        foreach (var item in items) Destroy(item.SceneObject);
        items.Clear();
    }

    public virtual LevelChainItem CloneOriginLevelChainItem()
    {
        var item = Instantiate(origin, origin.Transform.Parent);
        item.SceneObject.SetActive(true);
        items.Add(item);
        return item;
    }

    public virtual LevelChainItem.LevelChainItemSpritesByTypeOfLevel GetItemSprites(LevelChain.LevelChainItemInstance chainItem)
    {
        string type = GetIconType(chainItem);
        return new(Find("incompleted"), Find("current"), Find("completed"));

        Engine.Rendering.Sprite? Find(string status) =>
            Env.Instance.Config.Usefulls.GetMappedSprite($"levelicon_{type}_{status}", $"levelicon_{status}");
    }

    /// <summary>The level's kind for the sprite lookup. The goblin fight uses the princess's icons.</summary>
    public virtual string GetLevelType(LevelChainConfig.LevelChainItemConfig levelChainItemConfig) =>
        levelChainItemConfig is { FinalScene: FORCED_SCENE_TYPE_HISTORY, History: GoblinFightStory }
            ? FORCED_SCENE_TYPE_PRINCESS
            : levelChainItemConfig.FinalScene;

    public virtual LevelChainItemStatus GetLevelItemStatus(int currentLevel, LevelChain.LevelChainItemInstance chainItem) =>
        currentLevel < chainItem.Level ? LevelChainItemStatus.Incompleted
        : currentLevel == chainItem.Level ? LevelChainItemStatus.Current : LevelChainItemStatus.Completed;

    bool HasOwnSprite(LevelChain.LevelChainItemInstance level) =>
        Env.Instance.Config.Usefulls.GetMappedSprite($"levelicon_{GetIconType(level)}_current") != null;

    /// <summary>Once every artifact is owned, an artifact's level ends with a chest, so its icon must not promise a trophy.</summary>
    string GetIconType(LevelChain.LevelChainItemInstance level)
    {
        string type = GetLevelType(level.LevelConfig);
        bool hasPaidTrophy = level.Level < currentLevel && level.ChainNum <= Env.Instance.LevelChains.MainSequence.Count;
        return type == FORCED_SCENE_TYPE_ARTIFACT && !HasArtifacts && !hasPaidTrophy ? FORCED_SCENE_TYPE_CHEST : type;
    }
}
