/*
 * Hands the analytics processor its list of back-ends to start.
 */
using Modules.General.Abstraction;

namespace Modules.Analytics;

public sealed class AnalyticsManagerSettings : IAnalyticsManagerSettings
{
    public IAnalyticsService[] Services { get; set; } = [];
}
