namespace Gameplay;

/// <summary>How far a level has come.</summary>
public sealed class GameplayRoomState
{
    public enum State
    {
        None,
        Intro,
        CameraMoving,
        Building,
        Walking,
        Falling,
        SublevelFinishing,
        LevelFinishingCameraMoving,
        LevelFinishing,
        Quit,
        BonusLevel_WaitingForStart,
        BonusLevel_FallingStaff,
        BonusLevel_FallingStaff_Countdown3,
        BonusLevel_FallingStaff_Countdown2,
        BonusLevel_FallingStaff_Countdown1,
        BonusLevel_FallingStaff_Finishing,
        BonusLevel_FallingStaff_HappyEnd,
    }

    public State CurrentState { get; set; }
}
