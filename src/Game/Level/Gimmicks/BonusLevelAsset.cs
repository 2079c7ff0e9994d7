using Engine;
using Gameplay;

/// <summary>The content asset of a bonus level: one stage without a road to build.</summary>
public sealed class BonusLevelAsset : LevelAsset
{
    /// <summary>Chooses the picture on the announcer.</summary>
    [Authored] public LevelType levelType;

    /// <summary>What the hero carries in this level.</summary>
    [Authored] public List<StoryItemCollectableObject.Data> itemsForCharacter = [];

    public enum LevelType { Goblin, Coins, Sand }
}
