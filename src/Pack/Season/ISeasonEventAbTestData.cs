/*
 * Adds four settable whole-second lengths to the A/B test data: duration and cooldown for the
 * season event and its happy hours.
 */
using Modules.General.Abstraction;

namespace Modules.UiKit.FlowKit.Tessel;

public interface ISeasonEventAbTestData : IAbTestData
{
    int SeasonEventDurationSeconds { get; set; }
    int SeasonEventCooldownSeconds { get; set; }
    int SeasonEventHappyHoursDurationSeconds { get; set; }
    int SeasonEventHappyHoursCooldownSeconds { get; set; }
}
