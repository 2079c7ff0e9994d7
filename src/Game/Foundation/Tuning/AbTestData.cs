using Modules.General.Abstraction;

/// <summary>
/// The game's tunable numbers. The names are those of the downloaded manifest, which replaces what it names before the
/// game begins; from then on nobody changes them.
/// </summary>
public sealed class AbTestData : IAbTestData
{
    // How bridges bear and how the hero moves.
    public float connectionBlockMass = .05f;
    public float roadBlockMass = .5f;
    public float characterMassScaler = 1;
    public float connectionFractureAngle = 12;
    public bool fullRestoreConstructionOnReplay = true;
    public bool characterFunnyDeadVisuals = false;
    public bool useOldConnections = true;
    public bool needRedCrossesOnBrokenPath = false;
    public float characterSpeedMultiplier = 1.38f;
    public float characterSpeedMultiplierSolidRoad = 1.7f;
    public float characterSpeedMultiplierBreakingRoad = .4f;

    // How a level goes.
    public bool alwaysThreeStars = false;
    public bool hideBlocksPanelIfEmpty = true;
    public int attemptsBeforeSkipSublevel = 3;
    public bool showSkipButtonInsteadLoseScreen = true;
    public float minigameThreshold = 0;
    public bool isNeedShowInterstitialBetweenSublevels = true;
    public bool IsGoblinSceneChoiceEnabled = false;
    public bool IsChestSceneFightEnabled = false;
    public int CountHitsToOpenChest = 2;
    public bool IsRewindEffectForSpeedUpEnabled = true;
    public bool IsTeaserShowOnceFeatureEnabled = true;

    /// <summary>Names the column of the level tables that the player follows.</summary>
    public string DifficultyGroup = "testGroupA";

    // Coins and prices. An upgrade costs the base and a step for each level reached, less one.
    public int initialCoinsCount = 70;
    public int CoinsFor1Star = 25;
    public int CoinsFor2Stars = 35;
    public int CoinsFor3Stars = 45;
    public int coinsForJevel = 3;
    public int coinsForBonusGoblin = 50;
    public int gameCoinDenomination = 10;
    public int UpgradeBasePrice = 50;
    public int UpgradeDeltaPrice = 50;

    // The piggy bank, the reward for returning, and when to ask for a rating.
    public int maxCoinsInPiggyBank = 50;
    public int timeBetweenPassiveRewardInSec = 4 * 60 * 60;
    public int passiveReward = 30;
    public int levelNumberForPiggyBank = 2;
    public int levelNumberForRateUs = 4;

    // Reward screens. Lists of the roulette go by slot.
    public List<int> chestsRoomRewardCoins = [10, 15];
    public int ThreeItemsStorePriceItem1 = 350;
    public int ThreeItemsStorePriceItem2 = 650;
    public int ThreeItemsStoreRewardCoinsForAdsItem1 = 150;
    public int ThreeItemsStoreRewardCoinsForAdsItem2 = 150;
    public int ThreeItemsStoreRewardCoinsForAdsItem3 = 150;
    public int PowerMeterRewardCoinsPrize1 = 50;
    public int PowerMeterRewardCoinsPrize2 = 100;
    public int PowerMeterRewardCoinsPrize3 = 150;
    public List<int> RouletteRewardCoinsOnSlots = [50, 150, 70, 170, 90, 200, 110, 250];
    public List<int> RouletteSlotWeights = [8, 4, 7, 3, 6, 2, 5, 1];
    public int RouletteUpdateIntervalTimeInSec = 12 * 60 * 60;
    public int gallerySkinRewardedVideoReward = 150;
    public int gallerySkinRandomItemCost = 650;
    public int galleryTransportRandomItemCost = 500;
    public int galleryPetRandomItemCost = 500;

    // Belongings and the decor builder.
    public bool shouldSelectNewSkin = true;
    public bool shouldSelectNewTransport = true;
    public bool IsDecorPreviewEnabled = true;
    public bool ShouldShowDecorAfterUnlock = true;
}
