using Engine;
using Gameplay;

/// <summary>On the root of a level without a road to build.</summary>
public sealed class BonusLevelAsset : LevelAsset
{
    [Authored] public LevelType levelType;

    /// <summary>What the hero holds in it.</summary>
    [Authored] public List<StoryItemCollectableObject.Data> itemsForCharacter = [];

    public enum LevelType { Goblin, Coins, Sand }
}
