using Engine;
using Engine.Sound;
using Gameplay;
using Gameplay.Character;
using Modules.Analytics;
using Modules.UiKit.FlowKit;
using State = Gameplay.GameplayRoomState.State;

/// <summary>How a visit ends, and how the player gets past a sub-level that defeats him.</summary>
public sealed partial class GameplayRoomController
{
    static readonly Color winColor = Color.Bytes(36, 145, 240);

    /// <summary>The sub-level was put back already, so the end of the fall has only to be counted.</summary>
    bool isRestored;

    bool isLeaving, isTurnedOff;

    public bool CanQuitLevel() => RoomState?.CurrentState is >= State.Intro and <= State.SublevelFinishing
        or >= State.BonusLevel_WaitingForStart and <= State.BonusLevel_FallingStaff_Finishing;

    /// <summary>Gives the player all that he has got, and shows the result.</summary>
    public void MakeWin()
    {
        if (isLeaving) return;
        StopSand();
        Env.Instance.PiggyBank.ApplyPiggyCoins();
        var result = Context.IsReplay
            ? MetagameRoomContext.GameplaySessionResult.Completed
            : MetagameRoomContext.GameplaySessionResult.CompletedReplay;
        Mail(result, [.. Session.ReceivedItems]);
        var inventory = Env.Instance.Inventory;
        for (int left = Session.Keys; left > 0 && inventory.Keys.TryAdd(1); left--) { }
        // All in this one frame: a game that ends before it goes on at the last sub-level, and has none of the level's prizes.
        if (!Context.IsReplay)
        {
            inventory.IncreaseLevel();
            Session.DeleteSaves();
        }
        Construction!.Final?.GetFinalScene()?.CurrentSceneFinalVariant?.GrantPrize();
        CustomResultUnlockSettings.RecordUnpaidRewards(Session);
        inventory.SetTemporaryTransport(null);
        inventory.Save();
        UI.HideUI();
        Env.Instance.SoundManager?.StopAll();
        TurnOffGameplayWithFadeOut(winColor, static () => Env.Instance.SDKFlow.ExecuteTransition(Transition.ToResult));
    }

    /// <summary>The quit button. What was passed is kept for the next visit.</summary>
    public void AbortGame()
    {
        if (!CanQuitLevel() || isLeaving) return;
        if (!Context.IsReplay)
        {
            Analytics.OnSublevelFinished(CommonEvents.LevelResult.Exit);
            Analytics.OnLevelFinished(CommonEvents.LevelResult.Exit);
        }
        TurnOffGameplayWithFadeOut(Color.White, ReturnToLobby);
    }

    /// <summary>Counts the current sub-level as passed.</summary>
    public void ForceFinishSublevel()
    {
        if (RoomState!.CurrentState != State.Building || isLeaving) return;
        CurrentStage.SetGridVisibility(false);
        CharController!.Init(shouldScratch: false);
        Transport!.Init(CurrentStage, CharController, TransportController.StartPoint.StageFinish, CharacterWaterSplashVfx);
        Story?.OnCharacterInit(CharController, Transport, CharacterWaterSplashVfx);
        OnRoadPassed();
    }

    /// <summary>Nobody sees the level any more: it stands still, and only sounds of others are heard.</summary>
    public void TurnOffGameplay()
    {
        if (isTurnedOff) return;
        isTurnedOff = true;
        Time.Scale = 1;
        new SceneObject("AudioListener").AddComponent<SoundListener>();
        SceneObject.SetActive(false);
        Room?.RoomUI?.SceneObject.SetActive(false);
    }

    internal static void ReturnToLobby()
    {
        Mail(MetagameRoomContext.GameplaySessionResult.Aborted, null);
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToMain);
    }

    static void Mail(MetagameRoomContext.GameplaySessionResult result, List<ContentItemDescription>? items) =>
        Env.Instance.Mailbox.AddMail<MetagameRoom>(new MetagameRoomContext(result, items), replaceExisting: true);

    void MakeLose()
    {
        StopSand();
        if (!Context.IsReplay) Session.DeleteSaves();
        Mail(MetagameRoomContext.GameplaySessionResult.Failed, null);
        Env.Instance.SDKFlow.CloseCurrentState();
        TurnOffGameplayWithFadeOut(Color.White, null);
    }

    void StopSand() => Construction!.CurrentStage?.GetComponentInChildren<SandController>()?.StopActivity();

    /// <summary>The coins of the whole level, for its final scene to show.</summary>
    public void ApplyRewardedCoins()
    {
        // A minimum, not only a consolation for an empty trolley: a small catch must not pay less than no catch.
        int shortfall = Tuning.coinsForBonusGoblin - Session.Coins;
        if (Construction!.IsBonusLevel && shortfall > 0) Session.AddCoins(shortfall);
        Session.AddCoins(Session.Stars switch
        {
            1 => Tuning.CoinsFor1Star,
            2 => Tuning.CoinsFor2Stars,
            3 => Tuning.CoinsFor3Stars,
            _ => 0,
        });
    }

    /// <summary>The fall is over, or the player didn't wait for its end.</summary>
    void OnFallen()
    {
        bool isRestored = this.isRestored;
        if (!Context.IsReplay)
        {
            isTapticActivated = false;
            if (!isRestored) Analytics.OnSublevelFinished(CommonEvents.LevelResult.Fail);
            Session.IncreasetAttempts();
            if (Session.Attempts >= Tuning.attemptsBeforeSkipSublevel && Modules.UiKit.RewardedVideoPlacements.HasVideos)
            {
                OfferToSkip(isRestored);
                return;
            }
            if (!isRestored) Analytics.OnSublevelStarted(Session.Sublevel);
        }
        ShowInterstitial("InGameRestart", () =>
        {
            if (!isRestored) Respawn();
        });
    }

    void OfferToSkip(bool isRestored)
    {
        if (Tuning.showSkipButtonInsteadLoseScreen)
        {
            if (!isRestored) TryAgain();
            UI.ShowSkipButton(ForceFinishSublevel);
            return;
        }
        UI.HideUI();
        Env.Instance.UI.Messages.ShowUIMessageBoxSkipSublevelScreen(Env.Instance.Inventory.Level, Session.Sublevel, onContinue: () =>
        {
            Session.ResetAttempts();
            TryAgain();
            UI.ShowUI();
        }, onSkip: () =>
        {
            Respawn();
            ForceFinishSublevel();
            UI.ShowUI();
        });

        void TryAgain()
        {
            Analytics.OnSublevelStarted(Session.Sublevel);
            Respawn();
        }
    }

    void TurnOffGameplayWithFadeOut(Color color, Action? onFadedOut)
    {
        isLeaving = true;
        Env.Instance.UI.Overlay.Set(this, color, _ =>
        {
            onFadedOut?.Invoke();
            TurnOffGameplay();
        });
    }
}
