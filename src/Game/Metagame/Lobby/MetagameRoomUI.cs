using Content;
using Engine;
using Engine.Interface;
using Gameplay;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using static MetagameRoomContext;

/// <summary>
/// The lobby's buttons and counters. It starts the next level, and the other parts of this class what lies beside the way.
/// </summary>
public sealed partial class MetagameRoomUI : RoomUI
{
    const int FirstCartoonLevel = 2, SecondCartoonChain = 2;

    [Authored] public Button buttonStart = null!, buttonSettings = null!, buttonGallery = null!;
    [Authored] public Button buttonBuilder = null!, buttonRoulette = null!;
    [Authored] public CustomLevelChainView levelChainView = null!;
    [Authored] public MetagamePiggyBankWidget piggyBankWidget = null!;
    [Authored] public Label levelText = null!, coinsText = null!;

    /// <summary>Says that a tap starts the level.</summary>
    [Authored] public Graphic tapToPlayTip = null!;

    LevelChain currentlevelChain = null!;
    Tween? tipFade;

    public new MetagameRoom? Room => base.Room as MetagameRoom;
    public CustomLevelChainView LevelChainView => levelChainView;
    public PiggyBankWidget PiggyBank => piggyBankWidget;

    static Inventory Inventory => Env.Instance.Inventory;
    static CheatOverrides Overrides => Env.Instance.Overrides;

    /// <summary>The player has just pressed play.</summary>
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
        InitSideButtons();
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
        // A welcome can wait for the next visit; a cartoon goes on by itself.
        if (!TryTellStory(level)) Room.Controller!.GiveRewardForReturn();
    }

    public void StartGameplay()
    {
        var level = currentlevelChain.ChainItems[Inventory.Level];
        Env.Instance.Mailbox.AddMail<GameplayRoom>(new GameplayRoomContext(level, null), replaceExisting: true);
        Env.Instance.SDKFlow.CloseCurrentState();
    }

    /// <summary>While the builder is to be seen.</summary>
    public void SetHidden(bool hidden) => SceneObject.SetActive(!hidden);

    bool TryTellStory(int level)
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

    public void OnStartLevelChainWaveAnimationHandler() => FadeTip(0, Overrides.LevelChainViewHidingTapToStartTime);

    public void OnEndLevelChainWaveAnimationHandler()
    {
        FadeTip(1, Overrides.LevelChainViewShowingTapToStartTime);
        TryInitNewButtons();
    }

    /// <summary>Ends with the movements of the chain, when that is reset.</summary>
    void FadeTip(float alpha, float seconds)
    {
        // A fade-out that outlasts the wave would otherwise leave the tip hidden.
        tipFade?.Kill();
        tipFade = tapToPlayTip.FadeTo(alpha, seconds).WithId(levelChainView.LevelChainViewAnimation);
    }
}
