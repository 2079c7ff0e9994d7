/*
 * Gathers the undo action of each attached handler in one delegate, which Clear runs and then
 * drops. PowerMeterScreenBase adds its handlers in OnEnabled and calls Clear in OnDisabled, so a
 * screen that is shown again doesn't answer one click twice.
 */
using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;
using Modules.Trellis.Ioc;

namespace Modules.UiKit;

/// <summary>The handlers that a power meter's screen or popup attaches while it is enabled.</summary>
public sealed class PowerMeterSubscriptions
{
    Action? unsubscribe;

    public void Add(Button button, Action onClick)
    {
        button.Clicked += onClick;
        unsubscribe += () => button.Clicked -= onClick;
    }

    public void Add(RewardedVideoAdvertisingButton button, Action<AdActionResultType> onVideoResult, Action onSkip)
    {
        button.OnRewardedVideoButtonShow += onVideoResult;
        button.OnSkipButtonClick += onSkip;
        unsubscribe += () =>
        {
            button.OnRewardedVideoButtonShow -= onVideoResult;
            button.OnSkipButtonClick -= onSkip;
        };
    }

    /// <summary>Both handlers get the number of the strike, from 1.</summary>
    public void AddHitEvents(Action<int> onStart, Action<int> onFinish)
    {
        // The token is kept because the wrapping lambda, unlike onStart, is out of the caller's
        // reach.
        var start = EventDispatcher.Subscribe<PowerMeterOnHitStart>(hit => onStart(hit.hitCount));
        var finish = EventDispatcher.Subscribe<PowerMeterOnHitFinish>(hit => onFinish(hit.hitCount));
        unsubscribe += () =>
        {
            EventDispatcher.Unsubscribe(start);
            EventDispatcher.Unsubscribe(finish);
        };
    }

    public void Clear()
    {
        unsubscribe?.Invoke();
        // Without this, the next Clear would run the undo actions of earlier showings again, and
        // the delegate would keep growing.
        unsubscribe = null;
    }
}
