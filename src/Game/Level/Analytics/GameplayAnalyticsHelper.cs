/*
 * Sends start and finish events for levels and sub-levels to the analytics. Each start call stores
 * its number and the current time, and the matching finish call reads them back, so a finish
 * describes the latest start.
 */
using Engine;
using Modules.Analytics;

/// <summary>Reporter of the level and sub-level analytics events, with durations in whole seconds of wall-clock time.</summary>
public sealed class GameplayAnalyticsHelper
{
    int lastPlayedLevel, lastPlayedSubLevel;
    DateTime levelStartTime = Time.Now, subLevelStartTime = Time.Now;

    public void OnLevelStarted(int level)
    {
        CommonEvents.SendLevelStart(level);
        lastPlayedLevel = level;
        levelStartTime = Time.Now;
    }

    public void OnSublevelStarted(int sublevel)
    {
        // The event takes its level from the last OnLevelStarted, so that must run first; before
        // it, the level is 0.
        CommonEvents.SendSubLevelStart(lastPlayedLevel, sublevel);
        lastPlayedSubLevel = sublevel;
        subLevelStartTime = Time.Now;
    }

    public void OnSublevelFinished(CommonEvents.LevelResult result) =>
        CommonEvents.SendSubLevelFinish(lastPlayedLevel, lastPlayedSubLevel, SecondsSince(subLevelStartTime), result);

    public void OnLevelFinished(CommonEvents.LevelResult result) =>
        CommonEvents.SendLevelFinish(lastPlayedLevel, SecondsSince(levelStartTime), result);

    /// <summary>
    /// The cast drops the fraction: 59.9 seconds are reported as 59.
    /// </summary>
    static int SecondsSince(DateTime start) => (int)(Time.Now - start).TotalSeconds;
}
