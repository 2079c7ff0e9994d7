using Modules.General.Abstraction;

/// <summary>
/// The game's tunable numbers. The names are those of the downloaded manifest, which replaces what it names before the
/// game begins; from then on nobody changes them.
/// </summary>
public sealed class AbTestData : IAbTestData
{
    const int MaxCoins = 100_000, RouletteSlots = 8, Year = 365 * 24 * 60 * 60;

    // Bridge physics and the hero's speed.
    [Bounds(.005f, 5)] public float connectionBlockMass = .05f;
    [Bounds(.05f, 10)] public float roadBlockMass = .5f;
    [Bounds(.05f, 20)] public float characterMassScaler = 1;
    // Bends of up to 2 degrees cause no tension, and a fracture angle that small would break every bridge at once.
    [Bounds(2.1f, 180)] public float connectionFractureAngle = 12;
    public bool fullRestoreConstructionOnReplay = true;
    public bool characterFunnyDeadVisuals = false;
    public bool useOldConnections = true;
    public bool needRedCrossesOnBrokenPath = false;
    [Bounds(.2f, 5)] public float characterSpeedMultiplier = 1.38f;
    [Bounds(.2f, 5)] public float characterSpeedMultiplierSolidRoad = 1.7f;
    [Bounds(.1f, 5)] public float characterSpeedMultiplierBreakingRoad = .4f;

    // Level flow and HUD.
    public bool alwaysThreeStars = false;
    public bool hideBlocksPanelIfEmpty = true;
    [Bounds(0, 100)] public int attemptsBeforeSkipSublevel = 3;
    public bool showSkipButtonInsteadLoseScreen = true;
    [Bounds(0, 1)] public float minigameThreshold = 0;
    public bool isNeedShowInterstitialBetweenSublevels = true;
    public bool IsGoblinSceneChoiceEnabled = false;
    public bool IsChestSceneFightEnabled = false;
    [Bounds(0, 100)] public int CountHitsToOpenChest = 2;
    public bool IsRewindEffectForSpeedUpEnabled = true;
    public bool IsTeaserShowOnceFeatureEnabled = true;

    /// <summary>Names the column of the level tables that the player follows.</summary>
    public string DifficultyGroup = "testGroupA";

    // Coins and prices. An upgrade costs the base and a step for each level reached, less one.
    [Bounds(0, MaxCoins)] public int initialCoinsCount = 70;
    [Bounds(0, MaxCoins)] public int CoinsFor1Star = 25;
    [Bounds(0, MaxCoins)] public int CoinsFor2Stars = 35;
    [Bounds(0, MaxCoins)] public int CoinsFor3Stars = 45;
    [Bounds(0, 100)] public int coinsForJevel = 3;
    [Bounds(0, 1000)] public int coinsForBonusGoblin = 50;
    [Bounds(1, MaxCoins)] public int gameCoinDenomination = 10;
    [Bounds(0, MaxCoins)] public int UpgradeBasePrice = 50;
    [Bounds(0, MaxCoins)] public int UpgradeDeltaPrice = 50;

    // The piggy bank, the reward for returning, and when to ask for a rating.
    [Bounds(1, MaxCoins)] public int maxCoinsInPiggyBank = 50;
    [Bounds(0, Year)] public int timeBetweenPassiveRewardInSec = 4 * 60 * 60;
    [Bounds(0, MaxCoins)] public int passiveReward = 30;
    public int levelNumberForPiggyBank = 2;
    public int levelNumberForRateUs = 4;

    // Reward screens. Lists of the roulette go by slot.
    [Bounds(0, MaxCoins)] public List<int> chestsRoomRewardCoins = [10, 15];
    [Bounds(0, MaxCoins)] public int ThreeItemsStorePriceItem1 = 350;
    [Bounds(0, MaxCoins)] public int ThreeItemsStorePriceItem2 = 650;
    [Bounds(0, MaxCoins)] public int ThreeItemsStoreRewardCoinsForAdsItem1 = 150;
    [Bounds(0, MaxCoins)] public int ThreeItemsStoreRewardCoinsForAdsItem2 = 150;
    [Bounds(0, MaxCoins)] public int ThreeItemsStoreRewardCoinsForAdsItem3 = 150;
    [Bounds(0, MaxCoins)] public int PowerMeterRewardCoinsPrize1 = 50;
    [Bounds(0, MaxCoins)] public int PowerMeterRewardCoinsPrize2 = 100;
    [Bounds(0, MaxCoins)] public int PowerMeterRewardCoinsPrize3 = 150;
    [Bounds(0, MaxCoins, MinCount = RouletteSlots)]
    public List<int> RouletteRewardCoinsOnSlots = [50, 150, 70, 170, 90, 200, 110, 250];
    [Bounds(1, 1000, MinCount = RouletteSlots, MaxCount = RouletteSlots)]
    public List<int> RouletteSlotWeights = [8, 4, 7, 3, 6, 2, 5, 1];
    [Bounds(60, Year)] public int RouletteUpdateIntervalTimeInSec = 12 * 60 * 60;
    [Bounds(0, MaxCoins)] public int gallerySkinRewardedVideoReward = 150;
    [Bounds(0, MaxCoins)] public int gallerySkinRandomItemCost = 650;
    [Bounds(0, MaxCoins)] public int galleryTransportRandomItemCost = 500;
    [Bounds(0, MaxCoins)] public int galleryPetRandomItemCost = 500;

    // Inventory and decor builder.
    public bool shouldSelectNewSkin = true;
    public bool shouldSelectNewTransport = true;
    public bool IsDecorPreviewEnabled = true;
    public bool ShouldShowDecorAfterUnlock = true;
}
