/*
 * Carries the texts, the callbacks and the choice of a reward from the caller to
 * RateUsRewardedPopup, which casts to the class and not to the interface.
 */
namespace Modules.UiKit;

public interface IRateUsRewardedPopupSettings : IScreenSettings
{
    string? Description { get; }

    /// <summary>Takes the description's place once the game was rated.</summary>
    string? FeedbackText { get; }
    string? ThankYou { get; }
    string? RewardText { get; }
    Action? HideCallback { get; }
    Action? RewardCallback { get; }
    /// <summary>
    /// If false, rating closes the popup at once, and neither FeedbackText nor RewardCallback is
    /// used.
    /// </summary>
    bool IsRewardAvailable { get; }
}

public sealed class RateUsRewardedPopupSettings : IRateUsRewardedPopupSettings
{
    public string? Description { get; set; }
    public string? FeedbackText { get; set; }
    public string? ThankYou { get; set; }
    public string? RewardText { get; set; }
    public Action? HideCallback { get; set; }
    public Action? RewardCallback { get; set; }
    public bool IsRewardAvailable { get; set; }
}
