/// <summary>The letter to the lobby: how the level went, and what the player got in it.</summary>
public sealed class MetagameRoomContext(
    MetagameRoomContext.GameplaySessionResult gameplayResult, List<ContentItemDescription>? receivedInGameplay)
{
    public enum GameplaySessionResult { None, Aborted, Completed, CompletedReplay, Failed }

    public GameplaySessionResult GameplayResult { get; } = gameplayResult;

    public List<ContentItemDescription>? ReceivedInGameplay { get; } = receivedInGameplay;
}
