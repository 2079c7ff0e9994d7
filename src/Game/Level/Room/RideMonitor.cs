using Engine;
using Modules.Analytics;
using State = Gameplay.GameplayRoomState.State;

namespace Gameplay;

/// <summary>The monitor of a ride: it watches the road's tension and the arrival, and completes the sub-level.</summary>
sealed class RideMonitor(GameplayRoomController room)
{
    /// <summary>The tension above which a ride plays its one haptic.</summary>
    const float HapticTension = .45f;

    bool isTapticActivated, storyOnSublevelFinishedCalled;

    bool IsRiding => room.RoomState?.CurrentState is State.Walking or State.Falling;

    static GameplayAnalyticsHelper Analytics => Env.Instance.GameplayAnalytics;

    public void Update()
    {
        CheckCharacterState();
        if (!IsRiding || isTapticActivated || room.CurrentStage.MaxTension <= HapticTension) return;
        isTapticActivated = true;
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
    }

    /// <summary>Call it in physics steps, so that the outcome is the same at any frame rate and time scale.</summary>
    public void CheckTension()
    {
        if (!IsRiding) return;
        room.CurrentStage.CheckTension();
        room.Session.UpdateSublevelQuality(room.CurrentStage.Quality);
    }

    /// <summary>Allows the next ride its tension haptic.</summary>
    public void ResetHaptic() => isTapticActivated = false;

    public void OnRoadPassed()
    {
        // Also after an arrival: he may have caught a key during the praise.
        SaveProgress();
        ResetHaptic();
        if (room.IsLastSublevel)
        {
            if (!room.Context.IsReplay)
            {
                Analytics.OnSublevelFinished(CommonEvents.LevelResult.Complete);
                Analytics.OnLevelFinished(CommonEvents.LevelResult.Complete);
            }
            room.RoomState!.SetStateLevelFinishingCameraMoving();
        }
        else
        {
            Analytics.OnSublevelFinished(CommonEvents.LevelResult.Complete);
            Analytics.OnSublevelStarted(room.Session.Sublevel + 1);
            room.RoomState!.SetStateSublevelFinishing();
        }
        room.UI.levelInfoManager.CurrentLevelInfo?.MarkSubLevelAsDone();
    }

    void CheckCharacterState()
    {
        if (room.RoomState!.CurrentState != State.Walking || !room.Transport!.HasReachedFinal) return;
        if (!storyOnSublevelFinishedCalled)
        {
            storyOnSublevelFinishedCalled = true;
            // Who leaves during the praise keeps the bridge.
            SaveProgress();
            room.Story?.OnSublevelFinished(room.cameraController.Transform, room.Transport.Transform, room.CharController!);
        }
        if (room.CharController!.IsAnimationInProgress) return;
        storyOnSublevelFinishedCalled = false;
        OnRoadPassed();
    }

    /// <summary>Saves that the sub-level is passed. Who leaves after the last one begins the next visit with the final scene.</summary>
    void SaveProgress()
    {
        room.Session.ResetAttempts();
        if (!room.IsLastSublevel) room.Construction!.Final?.GetFinalScene()?.MarkTeaserWatched();
        // Without a star the level is lost.
        else if (room.Session.Stars == 0) return;
        if (!room.Context.IsReplay) room.Session.SaveToPrefs(room.IsLastSublevel);
    }
}
