using Engine;
using Engine.Interface;
using Modules.General.Abstraction;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The settings of the screen after a lost level.</summary>
public interface ILoseScreenSettings : IScreenSettings
{
    int Level { get; }

    /// <summary>The player has declined the video and tries again.</summary>
    Action? OnReload { get; }

    /// <summary>The player has earned the right to skip the level.</summary>
    Action? OnSkip { get; }
    string Placement { get; }
}

/// <inheritdoc cref="ILoseScreenSettings"/>
public sealed class LoseScreenSettings : ILoseScreenSettings
{
    public int Level { get; set; }
    public Action? OnReload { get; set; }
    public Action? OnSkip { get; set; }
    public string Placement { get; set; } = RewardedVideoPlacements.Lose;
}

/// <summary>After a lost level: skip it for a video, or try again.</summary>
public class LoseScreen : UiScreen
{
    [Authored] public Label level = null!;
    [Authored] public RewardedVideoButton rewardedVideoButton = null!;

    ILoseScreenSettings settings = null!;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (ILoseScreenSettings)screenSettings!;
        level.Text = settings.Level.ToString();
        rewardedVideoButton.Initialize(settings.Placement);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        rewardedVideoButton.OnRewardedVideoButtonShow += RewardedVideoButton_OnShow;
        rewardedVideoButton.OnSkipButtonClick += RewardedVideoButton_OnDecline;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        rewardedVideoButton.OnRewardedVideoButtonShow -= RewardedVideoButton_OnShow;
        rewardedVideoButton.OnSkipButtonClick -= RewardedVideoButton_OnDecline;
    }

    void RewardedVideoButton_OnShow(RewardedVideoShowingAdsState offer, AdActionResultType result, float reward)
    {
        if (result == AdActionResultType.Success) CloseAfter(settings.OnSkip);
    }

    void RewardedVideoButton_OnDecline() => CloseAfter(settings.OnReload);

    void CloseAfter(Action? callback)
    {
        callback?.Invoke();
        CloseItself();
    }
}
