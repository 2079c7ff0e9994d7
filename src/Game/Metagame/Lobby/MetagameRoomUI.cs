using Content;
using Engine;
using Engine.Interface;
using Gameplay;
using Modules.General;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using static MetagameRoomContext;

/// <summary>The lobby's UI: it starts the next level, opens the side screens and boxes, and reveals each side button once.</summary>
public sealed class MetagameRoomUI : RoomUI
{
    const int FirstCartoonLevel = 2, SecondCartoonChain = 2;

    const string BuilderShowedPrefs = "BUILDER_SHOWED_FIRST_TIME", RouletteShowedPrefs = "ROULETTE_SHOWED_FIRST_TIME",
        GalleryShowedPrefs = "GALLERY_SHOWED_FIRST_TIME";

    const float RevealRestTime = .3f, RevealConfettiScale = 2, RevealConfettiLifetime = 4;

    [Authored] public Button buttonStart = null!, buttonSettings = null!, buttonGallery = null!;
    [Authored] public Button buttonBuilder = null!, buttonRoulette = null!;
    [Authored] public CustomLevelChainView levelChainView = null!;
    [Authored] public MetagamePiggyBankWidget piggyBankWidget = null!;
    [Authored] public Label levelText = null!, coinsText = null!;

    /// <summary>The tap-to-play hint.</summary>
    [Authored] public Graphic tapToPlayTip = null!;

    [Authored] public SceneObject? confettiFXPrefab;

    /// <summary>The easing of a button's reveal. Its last key also gives the scale to tween to, and the duration.</summary>
    [Authored] public Curve animationCurve = Curve.Smooth;

    /// <summary>Placeholders that a lobby may have under buttons that aren't revealed yet; no code changes them.</summary>
    [Authored] public Image? builderInactiveImage, rouletteInactiveImage;

    /// <summary>The upgrade button; null in a lobby without upgrades.</summary>
    [Authored] public Button? upgradeMeta;

    /// <summary>For a lobby that locks its buttons during an upgrade; no code sets it.</summary>
    [Authored] public bool inUpgradeProcess;
    [Authored] public SceneObject newItemInGalleryTip = null!, rouletteFreeSpinTip = null!;

    /// <summary>Null unless the game runs in developer mode.</summary>
    [Authored] public Button? addPiggyCoinsButton, removePiggyCoinsButton, giveRewardForReturnButton, giveRewardForReturnTimeMachineButton;

    LevelChain currentlevelChain = null!;
    Tween? tipFade;

    public new MetagameRoom? Room => base.Room as MetagameRoom;
    public CustomLevelChainView LevelChainView => levelChainView;
    public PiggyBankWidget PiggyBank => piggyBankWidget;

    /// <summary>Whether each button was revealed.</summary>
    public StorableBool isBuilderButtonShowed { get; set; } = new(BuilderShowedPrefs, false);
    public StorableBool isRouletteButtonShowed { get; set; } = new(RouletteShowedPrefs, false);
    public StorableBool isGalleryButtonShowed { get; set; } = new(GalleryShowedPrefs, false);

    static Inventory Inventory => Env.Instance.Inventory;
    static CheatOverrides Overrides => Env.Instance.Overrides;

    /// <summary>Whether play was pressed and the camera is moving.</summary>
    bool IsLeaving => Room?.Controller?.CameraAnimation.IsTransitionAnimationInProgress == true;

    /// <summary>Called once on each visit.</summary>
    public void Init()
    {
        int level = Inventory.Level;
        levelText.Text = $"关卡{level}";
        currentlevelChain = Env.Instance.LevelChains.GetChain(level)!;
        piggyBankWidget.Init();
        buttonStart.Clicked += OnStartClick;
        buttonSettings.Clicked += OnSettingsClick;
        buttonGallery.Clicked += OnGalleyClick;
        buttonBuilder.Clicked += OnBuilderClick;
        buttonRoulette.Clicked += OnRouletteClick;
        InitPiggyBank();

        levelChainView.Init(currentlevelChain, level, OnStartLevelChainWaveAnimationHandler, OnEndLevelChainWaveAnimationHandler);
        if (Room!.Context.GameplayResult is GameplaySessionResult.Completed or GameplaySessionResult.CompletedReplay)
        {
            if (!RateUsSettings.Instance.WasGameRateShown && level >= Env.Instance.ABTestData.levelNumberForRateUs) RateUsPopup.Show();
            levelChainView.StartWaveAnimation();
        }
        else levelChainView.StartDefaultAnimation();

        CheckIsButtonsShowed();
        TryShopFreeSpinTipOnRoulette();
        // The reward for returning waits for the next visit, since a cartoon leads straight into the level.
        if (!TryShowCartoon(level)) Room.Controller!.GiveRewardForReturn();
    }

    public void StartGameplay()
    {
        var level = currentlevelChain.ChainItems[Inventory.Level];
        Env.Instance.Mailbox.AddMail<GameplayRoom>(new GameplayRoomContext(level, null), replaceExisting: true);
        Env.Instance.SDKFlow.CloseCurrentState();
    }

    /// <summary>Hides the UI while the builder or the roulette is open.</summary>
    public void SetHidden(bool hidden) => SceneObject.SetActive(!hidden);

    public void OnStartClick()
    {
        if (IsLeaving) return;
        tapToPlayTip.SceneObject.SetActive(false);
        Room!.Controller!.CameraAnimation.DoTransitionAnimation(null);
        Env.Instance.UI.Overlay.Set(this, _ => StartGameplay());
    }

    public void OnSettingsClick()
    {
        if (!IsLeaving) Env.Instance.SDKFlow.ExecuteTransition(Transition.ToSettings);
    }

    public void OnGalleyClick()
    {
        if (IsLeaving) return;
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToShop);
        newItemInGalleryTip.SetActive(false);
    }

    public void OnBuilderClick()
    {
        if (IsLeaving) return;
        Services.SoundManager?.StopAll();
        Env.Instance.Sound.MetaFeaturesMusic.Play();
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToBuilder);
    }

    public void OnRouletteClick()
    {
        if (IsLeaving) return;
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToRoulette);
        rouletteFreeSpinTip.SetActive(false);
        SetHidden(true);
    }

    public void OnStartLevelChainWaveAnimationHandler() => FadeTip(0, Overrides.LevelChainViewHidingTapToStartTime);

    public void OnEndLevelChainWaveAnimationHandler()
    {
        FadeTip(1, Overrides.LevelChainViewShowingTapToStartTime);
        TryInitNewButtons();
    }

    public void TryShowNewTipOnGallery() => newItemInGalleryTip.SetActive(Env.Instance.SDKFlowStates.Gallery.HasNewContent());

    public void TryShopFreeSpinTipOnRoulette() => rouletteFreeSpinTip.SetActive(
        RouletteService.IsRouletteAvailable(TimeSpan.FromSeconds(Env.Instance.ABTestData.RouletteUpdateIntervalTimeInSec)));

    public void MakeUpgrade(Action? onFinish)
    {
        if (Room?.Controller?.Upgrades is not { } upgrades)
        {
            onFinish?.Invoke();
            return;
        }
        upgrades.TryToMakeUpgrade(() =>
        {
            onFinish?.Invoke();
            if (upgradeMeta == null) return;
            upgradeMeta.Interactable = upgrades.IsCanMakeUpgrade(out _, out _) == UpgradesController.UpgradePossibility.UpgradeAvailable;
        });
    }

    /// <summary>Reveals the gallery's button now, whatever its flag says.</summary>
    public void InitGalleryButton() => InitNewButton(buttonGallery);

    /// <summary>The upgrade button has no reveal.</summary>
    public void InitUpgradesButton() { }

    public void CheckIsButtonsShowed()
    {
        buttonGallery.SceneObject.SetActive(isGalleryButtonShowed.Value);
        buttonBuilder.SceneObject.SetActive(isBuilderButtonShowed.Value);
        buttonRoulette.SceneObject.SetActive(isRouletteButtonShowed.Value);
    }

    public void TryInitNewButtons()
    {
        CheckForButtonAppear(isBuilderButtonShowed, Env.Instance.Storage.IsBuilderShowed.Value, buttonBuilder);
        CheckForButtonAppear(isGalleryButtonShowed, Inventory.IsFirstCartoonShowed, buttonGallery);
        CheckForButtonAppear(isRouletteButtonShowed, RewardedVideoPlacements.IsOffered(RewardedVideoPlacements.Roulette), buttonRoulette);
    }

    public void CheckForButtonAppear(StorableBool storableBool, bool condition, Button button)
    {
        if (storableBool.Value || !condition) return;
        storableBool.Value = true;
        InitNewButton(button);
    }

    public void InitNewButton(Button button)
    {
        var transform = button.Transform;
        transform.LocalScale = new(0, 0, 1);
        button.SceneObject.SetActive(true);
        float scale = animationCurve.Evaluate(animationCurve.LastTime);
        transform.ScaleTo(scale, animationCurve.LastTime).Eased(animationCurve).OnComplete(() =>
        {
            Env.Instance.Sound.ResultBigStars.Play();
            if (confettiFXPrefab != null)
            {
                var confetti = Instantiate(confettiFXPrefab, transform);
                confetti.Transform.LocalScale *= RevealConfettiScale;
                Destroy(confetti, RevealConfettiLifetime);          // or it would burst again whenever the lobby comes back
            }
            transform.ScaleTo(1, RevealRestTime);
        });
    }

    public void ShowPiggyBankScreen()
    {
        if (IsLeaving) return;
        Env.Instance.UI.Messages.ShowUIMessageBoxPiggyBankScreen(
            static () => Env.Instance.PiggyBank.PiggyCoins, static () => Inventory.Coins.Count, TakePiggyCoins);
    }

    public void ShowRewardForReturn(Action? onCompleteCallback) => Env.Instance.UI.Messages.ShowUIMessageBoxRewardForReturnScreen(() =>
    {
        piggyBankWidget.Refresh();
        onCompleteCallback?.Invoke();
    });

    public void InitPiggyBank()
    {
        piggyBankWidget.PiggyButton.Clicked += ShowPiggyBankScreen;
        var controller = Room!.Controller!;
        if (addPiggyCoinsButton != null) addPiggyCoinsButton.Clicked += controller.AddPiggyCoins;
        if (removePiggyCoinsButton != null) removePiggyCoinsButton.Clicked += controller.RemovePiggyCoins;
        if (giveRewardForReturnButton != null) giveRewardForReturnButton.Clicked += controller.GiveRewardForReturn;
        if (giveRewardForReturnTimeMachineButton != null) giveRewardForReturnTimeMachineButton.Clicked += MakeRewardDue;
    }

    /// <summary>The piggy bank keeps its coins if the balance can't take them.</summary>
    void TakePiggyCoins()
    {
        int coins = Inventory.PiggyCoins.Count;
        if (Inventory.Coins.TryAdd(coins)) Inventory.PiggyCoins.TrySpend(coins);
        Storage.Save();
        piggyBankWidget.Refresh();
    }

    static void MakeRewardDue()
    {
        var enough = TimeSpan.FromSeconds(Env.Instance.ABTestData.timeBetweenPassiveRewardInSec + 1);
        Inventory.SetLastRewardForReturnTime((Time.Now - enough).Ticks);
        Inventory.Save();
        RewardForReturnController.IsItNewSession = true;
    }

    bool TryShowCartoon(int level)
    {
        bool isFirst = !Inventory.IsFirstCartoonShowed && level == FirstCartoonLevel;
        bool isSecond = !Inventory.IsSecondCartoonShowed && currentlevelChain.ChainNum == SecondCartoonChain
            && level == currentlevelChain.VeryFirstLevelInChain;
        if (isFirst || isSecond) levelChainView.ResetLevelChain();
        var messages = Env.Instance.UI.Messages;
        if (isFirst)
        {
            messages.ShowUIMessageBoxFirstCartoonScreenScreen(() =>
            {
                Inventory.IsFirstCartoonShowed = true;
                StartGameplay();
            });
        }
        if (isSecond)
        {
            messages.ShowUIMessageBoxSecondCartoonScreenScreen(() =>
            {
                Inventory.IsSecondCartoonShowed = true;
                StartGameplay();
            });
        }
        return isFirst || isSecond;
    }

    /// <summary>The tween carries the chain view's id, so that a reset of the chain stops it.</summary>
    void FadeTip(float alpha, float seconds)
    {
        // A fade-out that outlasts the wave would otherwise leave the tip hidden.
        tipFade?.Kill();
        tipFade = tapToPlayTip.FadeTo(alpha, seconds).WithId(levelChainView.LevelChainViewAnimation);
    }
}
