namespace Modules.UiKit.FlowKit.Tessel;

public enum SeasonEventRewardCategory { None = 0, Simple = 1, Pass = 2, Main = 3, Bonus = 4 }

public enum SeasonEventRewardType
{
    None = 0,
    Currency = 1,
    CharacterSkin = 2,
    WeaponSkin = 3,
    PetSkin = 4,
    PowerMeter = 5,
    SpinRouletteWeaponSkin = 6,
    SpinRouletteGems = 7,
    SpinRouletteCharacterSkin = 8,
}

public enum SeasonEventRewardState { None = 0, Claimed = 1, ReadyToClaim = 2, NotReached = 3, ReachedCanNotClaim = 5 }

public enum PetSkinType
{
    None = 0, PartyCat = 1, SmallDragon = 2, ParrotPirate = 3, SphereDron = 4, PixelChicken = 5, VampireBat = 6, RubberDuck = 7,
}

/// <summary>One reward on the season's track.</summary>
public sealed class SeasonEventReward
{
    public SeasonEventRewardType type;
    public SeasonEventRewardCategory category;

    /// <summary>
    /// The amount of a currency. For a skin the screen replaces it by an item from the pool; what stood here before is handed out
    /// instead when the pool has nothing left. Null for a wheel or a power meter.
    /// </summary>
    public Reward? reward;

    /// <summary>The lists of the rewards pool that a skin is drawn from.</summary>
    public string[] rewardPoolLists = [];

    Reward? designedReward;
    bool wasDrawn;

    public bool IsSkin => type is SeasonEventRewardType.CharacterSkin or SeasonEventRewardType.WeaponSkin or SeasonEventRewardType.PetSkin;

    /// <summary>Offers an item; null goes back to the designer's reward.</summary>
    internal void SetDrawnItem(Reward? item)
    {
        if (!wasDrawn) designedReward = reward;
        wasDrawn = true;
        reward = item ?? designedReward;
    }
}
