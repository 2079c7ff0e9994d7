using Engine;
using Modules.Analytics;
using State = Gameplay.GameplayRoomState.State;

namespace Gameplay;

/// <summary>The way back to building after a fall or a restart, with the offer to skip a sub-level after many falls.</summary>
sealed class SublevelRetry(GameplayRoomController room)
{
    /// <summary>True while a restart switches to building: the stage is restored already, and the fall has only to be counted.</summary>
    bool isRestored;

    static GameplayAnalyticsHelper Analytics => Env.Instance.GameplayAnalytics;

    static AbTestData Tuning => Env.Instance.ABTestData;

    /// <summary>Restarts the sub-level, while building or during a ride, with the blocks that the stage's restorer has recorded.</summary>
    public void TryToRevert()
    {
        var state = room.RoomState!.CurrentState;
        if (state == State.Building)
        {
            room.CurrentStage.Restorer!.RestoreConstruction();
            room.Sublevels.PrepareToStage(room.CurrentStage.Restorer.GetNoPresentBlocksCount());
            return;
        }
        if (state != State.Falling && (state != State.Walking || room.Transport!.HasReachedFinal)) return;
        Analytics.OnSublevelFinished(CommonEvents.LevelResult.Reload);
        Analytics.OnSublevelStarted(room.Session.Sublevel);
        Respawn();
    }

    /// <summary>Counts a fall when building resumes, and restores the stage or offers to skip it.</summary>
    public void OnFallen()
    {
        bool isRestored = this.isRestored;
        if (!room.Context.IsReplay)
        {
            room.Ride.ResetHaptic();
            if (!isRestored) Analytics.OnSublevelFinished(CommonEvents.LevelResult.Fail);
            room.Session.IncreasetAttempts();
            if (room.Session.Attempts >= Tuning.attemptsBeforeSkipSublevel && Modules.UiKit.RewardedVideoPlacements.HasVideos)
            {
                OfferToSkip(isRestored);
                return;
            }
            if (!isRestored) Analytics.OnSublevelStarted(room.Session.Sublevel);
        }
        room.ShowInterstitial("InGameRestart", () =>
        {
            if (!isRestored) Respawn();
        });
    }

    void OfferToSkip(bool isRestored)
    {
        if (Tuning.showSkipButtonInsteadLoseScreen)
        {
            if (!isRestored) TryAgain();
            room.UI.ShowSkipButton(() => room.ForceFinishSublevel());
            return;
        }
        room.UI.HideUI();
        Env.Instance.UI.Messages.ShowUIMessageBoxSkipSublevelScreen(Env.Instance.Inventory.Level, room.Session.Sublevel, onContinue: () =>
        {
            room.Session.ResetAttempts();
            TryAgain();
            room.UI.ShowUI();
        }, onSkip: () =>
        {
            Respawn();
            room.ForceFinishSublevel();
            room.UI.ShowUI();
        });

        void TryAgain()
        {
            Analytics.OnSublevelStarted(room.Session.Sublevel);
            Respawn();
        }
    }

    void Respawn()
    {
        room.Loader.SpawnCharacter(useVfx: true);
        // The shaking of a fall would go on while the player builds.
        Tweens.Kill(room.GameplayCamera.Transform, complete: true);
        RestoreBuildingState();
    }

    void RestoreBuildingState()
    {
        room.CurrentStage.StopSimulation();
        room.CurrentStage.ResetMaxTension();
        room.CurrentStage.Restorer!.RestoreConstruction();
        room.Sublevels.PrepareToStage(room.CurrentStage.Restorer.GetNoPresentBlocksCount());
        isRestored = true;
        room.RoomState!.SetStateBuilding();
        isRestored = false;
        room.CurrentStage.SetGridVisibility(true);
    }
}
