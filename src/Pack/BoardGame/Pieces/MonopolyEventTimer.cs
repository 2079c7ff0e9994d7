/*
 * Works out the remaining seconds anew in each frame, as the event's duration minus the seconds
 * since its start, so the label follows MonopolyService and no error adds up from frame to frame.
 */
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The time that the board-game event has left.</summary>
public sealed class MonopolyEventTimer : Component
{
    [Authored] public Label eventTimeLeftText = null!;

    readonly ClockText clock = new();

    /// <summary>In seconds.</summary>
    float eventTimeLeft;

    public void UpdateMonopolyEventTimer() =>
        eventTimeLeft = (float)MonopolyService.eventDurationSeconds - MonopolyService.GetSecondsAfterMonopolyEventStart();

    protected override void OnFrame()
    {
        UpdateMonopolyEventTimer();
        clock.Show(eventTimeLeftText, eventTimeLeft);
    }
}
