/// <summary>How a visit ends, and how the player gets past a sub-level that defeats him.</summary>
public sealed partial class GameplayRoomController
{
    public void MakeWin() { }

    public void AbortGame() { }

    /// <summary>Counts the current sub-level as passed.</summary>
    public void ForceFinishSublevel() { }

    /// <summary>Hides the level while another screen shows.</summary>
    public void TurnOffGameplay() { }
}
