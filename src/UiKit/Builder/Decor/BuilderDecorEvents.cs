namespace Modules.UiKit.Builder;

/// <summary>What happens to the decor of the builder.</summary>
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

    /// <param name="adPlacement">None for what was taken without a video.</param>
    public sealed record RewardedVideoSucceededInfo(string? adPlacement, string rewardName);
}
