using Engine;
using Engine.Sound;
using Modules.Analytics;
using Modules.General;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace Gameplay;

/// <summary>The end of a visit by win, loss or abort. It happens once, however often it is asked for.</summary>
sealed class LevelExit(GameplayRoomController room)
{
    static readonly Color winColor = Color.Bytes(36, 145, 240);

    bool isTurnedOff;

    /// <summary>Whether the visit has ended, also while the screen is still fading.</summary>
    public bool IsLeaving { get; private set; }

    static GameplayAnalyticsHelper Analytics => Env.Instance.GameplayAnalytics;

    public static void ReturnToLobby()
    {
        Mail(MetagameRoomContext.GameplaySessionResult.Aborted, null);
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToMain);
    }

    /// <summary>Grants and saves the level's rewards, and fades to the result screen. Does nothing once the visit is ending.</summary>
    public void MakeWin()
    {
        if (IsLeaving) return;
        StopSand();
        Env.Instance.PiggyBank.ApplyPiggyCoins();
        // These aren't swapped by mistake: "CompletedReplay" stands for the chain's next level. The lobby takes both as a win.
        var result = room.Context.IsReplay
            ? MetagameRoomContext.GameplaySessionResult.Completed
            : MetagameRoomContext.GameplaySessionResult.CompletedReplay;
        Mail(result, [.. room.Session.ReceivedItems]);
        var inventory = Env.Instance.Inventory;
        for (int left = room.Session.Keys; left > 0 && inventory.Keys.TryAdd(1); left--) { }
        // One frame, hence one save: a process killed earlier resumes at the final scene, without any of the rewards.
        if (!room.Context.IsReplay)
        {
            inventory.IncreaseLevel();
            room.Session.DeleteSaves();
        }
        room.Construction!.Final?.GetFinalScene()?.CurrentSceneFinalVariant?.GrantPrize();
        inventory.Unpaid.Record(room.Session.Coins, room.Session.Stars);
        inventory.SetTemporaryTransport(null);
        inventory.Save();
        room.UI.HideUI();
        Env.Instance.SoundManager?.StopAll();
        TurnOffGameplayWithFadeOut(winColor, static () => Env.Instance.SDKFlow.ExecuteTransition(Transition.ToResult));
    }

    /// <summary>Fades to the lobby without a reward; the next visit starts the level afresh.</summary>
    public void MakeLose()
    {
        if (IsLeaving) return;
        StopSand();
        if (!room.Context.IsReplay) room.Session.DeleteSaves();
        Mail(MetagameRoomContext.GameplaySessionResult.Failed, null);
        // Closing the flow's state instead would take its first transition, which leads to the winner's result screen.
        TurnOffGameplayWithFadeOut(Color.White, static () => Env.Instance.SDKFlow.ExecuteTransition(Transition.ToMain));
    }

    /// <summary>Quits to the lobby. The session's save is kept for the next visit.</summary>
    public void AbortGame()
    {
        if (!room.CanQuitLevel() || IsLeaving) return;
        if (!room.Context.IsReplay)
        {
            Analytics.OnSublevelFinished(CommonEvents.LevelResult.Exit);
            Analytics.OnLevelFinished(CommonEvents.LevelResult.Exit);
        }
        TurnOffGameplayWithFadeOut(Color.White, ReturnToLobby);
    }

    /// <summary>Deactivates the level and its HUD once the screen is covered, keeping an audio listener. Idempotent.</summary>
    public void TurnOffGameplay()
    {
        if (isTurnedOff) return;
        isTurnedOff = true;
        IsLeaving = true;
        new SceneObject("AudioListener").AddComponent<SoundListener>();
        room.SceneObject.SetActive(false);
        room.Room?.RoomUI?.SceneObject.SetActive(false);
        // Last, because a held speed-up button sets the level's own speed when it is deactivated.
        Time.Scale = 1;
    }

    void TurnOffGameplayWithFadeOut(Color color, Action onFadedOut)
    {
        IsLeaving = true;
        // They can be opened during the ride, and would stay over the result.
        Services.GetService<IUiManager>()?.Hide(UiPopupType.Settings, null, null);
        Env.Instance.UI.Overlay.Set(room, color, _ =>
        {
            onFadedOut();
            TurnOffGameplay();
        });
    }

    static void Mail(MetagameRoomContext.GameplaySessionResult result, List<ContentItemDescription>? items) =>
        Env.Instance.Mailbox.AddMail<MetagameRoom>(new MetagameRoomContext(result, items), replaceExisting: true);

    void StopSand() => room.Construction!.CurrentStage?.GetComponentInChildren<SandController>()?.StopActivity();
}
