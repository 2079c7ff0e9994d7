namespace Modules.UiKit.Builder;

/// <summary>The event hub of the builder's decor.</summary>
public sealed class BuilderDecorEvents
{
    public event Action<DecorObject[]>? OnUpdateDecorObjects;
    public event Action? DecorScrollRequest;
    public event Action<DecorObject>? ItemOpened;
    public event Action<DecorCell>? PreviewOpened;
    public event Action<RewardedVideoSucceededInfo>? RewardedVideoSucceeded;

    public void UpdateDecorObjects(DecorObject[] objects) => OnUpdateDecorObjects?.Invoke(objects);
    public void RequestDecorScroll() => DecorScrollRequest?.Invoke();
    public void OpenItem(DecorObject decor) => ItemOpened?.Invoke(decor);
    public void PreviewOpen(DecorCell cell) => PreviewOpened?.Invoke(cell);
    public void SucceedRewardedVideo(RewardedVideoSucceededInfo info) => RewardedVideoSucceeded?.Invoke(info);

    /// <param name="adPlacement">Null for an item that was taken without a video.</param>
    public sealed record RewardedVideoSucceededInfo(string? adPlacement, string rewardName);
}
