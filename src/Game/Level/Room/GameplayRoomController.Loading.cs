/// <summary>How a level is loaded, and each of its sub-levels prepared.</summary>
public sealed partial class GameplayRoomController
{
    /// <summary>Builds the level; it begins with its intro.</summary>
    public void CreateScene() { }
}
