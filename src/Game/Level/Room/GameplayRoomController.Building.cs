/// <summary>How a sub-level is built, ridden over and put back.</summary>
public sealed partial class GameplayRoomController
{
    public void OnUserStartDragging(Vector2 screenPoint) { }

    public void OnUserClick(Vector2 screenPoint) { }

    public void OnUserDoubleTap(Vector2 screenPoint) { }

    /// <summary>There is a whole road to ride over.</summary>
    public bool IsRoadConstructed() => Construction?.CurrentStage?.Path != null;

    public void PassTheCurrentStageRoad() { }

    public void TryToRevert() { }

    public void OnUserCollectCoin() { }

    public void OnCatcher_CoinOnTheFloor() { }

    public void OnCatcher_CoinInTheTrolley() { }
}
