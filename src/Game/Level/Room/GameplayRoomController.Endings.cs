using Engine;
using Engine.Sound;
using Gameplay;
using Gameplay.Character;
using Modules.Analytics;
using Modules.UiKit.FlowKit;
using State = Gameplay.GameplayRoomState.State;

// Winning, losing, aborting and skipping.
public sealed partial class GameplayRoomController
{
    static readonly Color winColor = Color.Bytes(36, 145, 240);

    public bool CanQuitLevel() => RoomState?.CurrentState is >= State.Intro and <= State.SublevelFinishing
        or >= State.BonusLevel_WaitingForStart and <= State.BonusLevel_FallingStaff_Finishing;

    /// <summary>Grants and saves the level's rewards, and fades to the result screen. Does nothing once the visit is ending.</summary>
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
        // One frame, hence one save: a process killed earlier resumes at the last sub-level, without any of the rewards.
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

    /// <summary>Quits to the lobby. The session's save is kept for the next visit.</summary>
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

    /// <summary>Deactivates the level and its HUD once the screen is covered, keeping an audio listener. Idempotent.</summary>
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

    /// <summary>Fades to the lobby without a reward; the next visit starts the level afresh.</summary>
    public void MakeLose()
    {
        if (isLeaving) return;
        StopSand();
        if (!Context.IsReplay) Session.DeleteSaves();
        Mail(MetagameRoomContext.GameplaySessionResult.Failed, null);
        // Closing the flow's state instead would take its first transition, which leads to the winner's result screen.
        TurnOffGameplayWithFadeOut(Color.White, static () => Env.Instance.SDKFlow.ExecuteTransition(Transition.ToMain));
    }

    void StopSand() => Construction!.CurrentStage?.GetComponentInChildren<SandController>()?.StopActivity();

    /// <summary>Adds the coins for the stars, and the consolation of a bonus level without a catch, to the session.</summary>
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

    /// <summary>Counts a fall when building resumes, and restores the stage or offers to skip it.</summary>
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

    public void TurnOffGameplayWithFadeOut(Color color, Action? onFadedOut)
    {
        isLeaving = true;
        Env.Instance.UI.Overlay.Set(this, color, _ =>
        {
            onFadedOut?.Invoke();
            TurnOffGameplay();
        });
    }
}
