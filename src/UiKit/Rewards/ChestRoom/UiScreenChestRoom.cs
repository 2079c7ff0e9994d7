using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>
/// The room of nine chests. A key opens one; what it holds depends on how many were opened before, not on which one is tapped.
/// Without keys the player can watch a video for more, watch an interstitial for one chest, or leave.
/// </summary>
public class UiScreenChestRoom : UiScreen
{
    public const string RewardsPoolSlot = "chest_room";
    public const int MaxKeysValue = 3;

    const string InterstitialPlacement = "9ChestInterstitial";
    const int ChestsCount = 9;

    [Authored] public CanvasGroup noThanksGroup = null!;
    [Authored] public RewardedVideoAdvertisingButton rewardVideoAdvertisingButton = null!;
    [Authored] public SceneObject buttonsRoot = null!;
    [Authored] public Image bestPrizeIcon = null!;
    [Authored] public Label bestPrizeCounter = null!;
    [Authored] public KeysPanel keysPanel = null!;

    /// <summary>The template of the chests, and their parent.</summary>
    [Authored] public ChestItem chestItem = null!;
    [Authored] public Transform chestTransform = null!;
    [Authored] public MoneyWidget moneyWidget = null!;
    [Authored] public SoundSettings openChestSoundSettings = new(), keysShowSoundSettings = new();

    // In seconds.
    [Authored] public float screenAutomaticHideDuration = 1, chestsAppearanceOffset = .1f, noThanksDelay = 1, noThanksFadeDuration = .3f;

    protected readonly List<ChestItem> chests = [];

    /// <summary>The rewards in the order in which they are revealed.</summary>
    protected List<Reward> chestScreenItems = [];
    protected Reward bestPrize = null!;
    protected IChestRoomSettings settings = null!;
    protected int openedChests;

    /// <summary>The best prize has been presented.</summary>
    protected bool canBeClosed;

    bool inInterstitialProgress, alreadyClosing, areKeysShown;

    /// <summary>Coins that are credited but still lie in an opening chest.</summary>
    int unrevealedCoins;

    public IReadOnlyList<ChestItem> Chests => chests;

    protected bool IsAnyChestOpening => chests.Exists(static chest => chest.IsOpening);

    /// <summary>The balance to show: without the coins of chests that are still opening.</summary>
    protected int RevealedMoney => settings.GetMoney() - unrevealedCoins;

    bool HasClosedChests => openedChests < Math.Min(ChestsCount, chestScreenItems.Count);

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (IChestRoomSettings)screenSettings!;
        canBeClosed = false;
        alreadyClosing = false;
        inInterstitialProgress = false;
        openedChests = 0;
        unrevealedCoins = 0;
        moneyWidget.Initialize(settings.GetMoney());
        DrawPrizes();
        CreateChests();

        // The keys wait for the chests; a player without any is offered more at once.
        areKeysShown = false;
        keysPanel.SceneObject.SetActive(false);
        buttonsRoot.SetActive(false);
        UpdateButtons();
        PlayAppearance();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        rewardVideoAdvertisingButton.OnSkipButtonClick += RewardVideoButton_OnSkipButtonClick;
        rewardVideoAdvertisingButton.OnRewardedVideoButtonShow += RewardVideoButton_OnRewardedVideoButtonShow;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        rewardVideoAdvertisingButton.OnSkipButtonClick -= RewardVideoButton_OnSkipButtonClick;
        rewardVideoAdvertisingButton.OnRewardedVideoButtonShow -= RewardVideoButton_OnRewardedVideoButtonShow;
        DestroyChests();
    }

    protected virtual void TryToShowInterstitialForKeys(int chestIndex)
    {
        if (inInterstitialProgress || Services.AdvertisingManager is not { } ads) return;
        if (!ads.IsAdModuleByPlacementAvailable(AdModule.Interstitial, InterstitialPlacement)) return;
        inInterstitialProgress = true;
        var chest = chests[chestIndex];
        ads.TryShowAdByModule(AdModule.Interstitial, InterstitialPlacement, result =>
        {
            if (chest.IsDestroyed) return;                          // the player has left without waiting for the answer
            inInterstitialProgress = false;
            // An interstitial that was seen and closed reports a skip.
            if (result is not (AdActionResultType.Success or AdActionResultType.Skip) || !CanOpen(chestIndex)) return;
            OpenChest(chestIndex);
            UpdatePanels();
        });
    }

    /// <summary>Shows the keys or the way to more, and closes the room after the last chest.</summary>
    protected virtual void UpdatePanels()
    {
        UpdateKeys();
        UpdateButtons();
        if (alreadyClosing || HasClosedChests || IsAnyChestOpening || !canBeClosed) return;
        alreadyClosing = true;
        this.CallAfter(screenAutomaticHideDuration, HideScreen);
    }

    protected virtual void OpenChest(int chestIndex) => OpenNextPrize(chestIndex, static reward => reward.FlatIcon, reward =>
    {
        moneyWidget.Initialize(RevealedMoney);
        if (reward == bestPrize) CreatePopupUnlock(new() { Reward = reward, OnScreenHide = BestPrizePopup_OnHide });
        else if (!IsAnyChestOpening) UpdatePanels();
    });

    protected virtual void CreatePopupUnlock(PopupUnlockSettings popupSettings) => UiManager?.Show(UiPopupType.Unlock, popupSettings, null);

    protected virtual void NoThanksButtonAppearance()
    {
        noThanksGroup.Interactable = true;
        noThanksGroup.FadeTo(1, noThanksFadeDuration).Unscaled().WithId(this);
    }

    protected virtual void HideScreen()
    {
        CloseItself();
        settings.OnScreenHide?.Invoke();
    }

    protected virtual void RewardVideoButton_OnSkipButtonClick()
    {
        if (IsAnyChestOpening) return;                              // or the player would miss the reveal
        rewardVideoAdvertisingButton.StopRewardRequest();
        HideScreen();
    }

    protected virtual void RewardVideoButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result != AdActionResultType.Success) return;
        settings.AddKeys(MaxKeysValue);
        UpdatePanels();
    }

    /// <summary>Credits the next reward of the sequence and lets a chest reveal it.</summary>
    /// <param name="chestIndex">A closed chest.</param>
    /// <param name="iconOf">Chooses the sprite that rises from the chest.</param>
    /// <param name="onOpened">Called when the lid is off.</param>
    protected void OpenNextPrize(int chestIndex, Func<Reward, Sprite?> iconOf, Action<Reward> onOpened)
    {
        var reward = chestScreenItems[openedChests];
        openedChests++;
        int moneyBefore = settings.GetMoney();
        reward.Grant(settings.OnClaimedCallback);
        int coins = settings.GetMoney() - moneyBefore;
        unrevealedCoins += coins;
        openChestSoundSettings.PlayBy(Services.SoundManager);
        chests[chestIndex].Open(iconOf(reward), () =>
        {
            unrevealedCoins -= coins;
            onOpened(reward);
        }, reward.Amount);
    }

    protected void BestPrizePopup_OnHide()
    {
        canBeClosed = true;
        UpdatePanels();
    }

    void DrawPrizes()
    {
        chestScreenItems = [.. settings.CurrencyRewards ?? []];
        if (chestScreenItems.Count != ChestsCount - 1 || chestScreenItems.Exists(static reward => reward.FlatIcon == null))
            Log.Error("Settings are empty or have incorrect setup! Check UiScreenChestRoom chestPrizes list!");
        bestPrize = new RewardDraw(settings).Next(RewardsPoolSlot, settings.RewardsPoolLists) ?? settings.GetCurrencyForBestReward();
        chestScreenItems.Shuffle();
        chestScreenItems.Insert(Math.Clamp(settings.BestPrizeOpenIndex, 0, chestScreenItems.Count), bestPrize);

        bestPrizeIcon.Sprite = bestPrize.Icon;
        bestPrizeCounter.Text = $"x{bestPrize.Amount}";
        bestPrizeCounter.SceneObject.SetActive(bestPrize.Type == RewardType.Currency);
    }

    void CreateChests()
    {
        DestroyChests();
        for (int i = 0; i < ChestsCount; i++)
        {
            int chestIndex = i;
            var chest = Instantiate(chestItem, chestTransform);
            chest.Initialize();
            chest.chestAnimator.SceneObject.SetActive(false);
            chest.TurnOffButtonUntilAnimationEvent();
            chest.button.Clicked += () => Chest_OnClick(chestIndex);
            chests.Add(chest);
        }
    }

    void DestroyChests()
    {
        foreach (var chest in chests) Destroy(chest.SceneObject);
        chests.Clear();
    }

    void PlayAppearance()
    {
        var appearance = new Sequence().Unscaled().WithId(this).OnComplete(UpdatePanels);
        for (int i = 0; i < chests.Count; i++)
        {
            var model = chests[i].chestAnimator.SceneObject;
            appearance.CallAt(i * chestsAppearanceOffset, () => model.SetActive(true));
        }
    }

    bool CanOpen(int chestIndex) => HasClosedChests && chests.ElementAtOrDefault(chestIndex) is { State: ChestItemState.Closed };

    void Chest_OnClick(int chestIndex)
    {
        if (!CanOpen(chestIndex)) return;
        if (settings.GetKeys() <= 0)
        {
            TryToShowInterstitialForKeys(chestIndex);
            return;
        }
        settings.AddKeys(-1);
        keysPanel.TrySpendKey();
        OpenChest(chestIndex);
    }

    void UpdateKeys()
    {
        int keys = settings.GetKeys();
        if (keys > 0 == areKeysShown) return;
        areKeysShown = keys > 0;
        if (!areKeysShown)
        {
            keysPanel.Hide(() => keysPanel.SceneObject.SetActive(false));
            return;
        }
        keysPanel.SceneObject.SetActive(true);
        keysPanel.Show(keys);
        keysShowSoundSettings.PlayBy(Services.SoundManager);
    }

    void UpdateButtons()
    {
        bool wasShown = buttonsRoot.ActiveSelf;
        buttonsRoot.SetActive(settings.GetKeys() <= 0 && HasClosedChests);
        if (!buttonsRoot.ActiveSelf) return;
        rewardVideoAdvertisingButton.Initialize(RewardedVideoPlacements.NineChest);
        if (wasShown) return;
        noThanksGroup.Alpha = 0;
        noThanksGroup.Interactable = false;
        this.CallAfter(noThanksDelay, NoThanksButtonAppearance);
    }
}
