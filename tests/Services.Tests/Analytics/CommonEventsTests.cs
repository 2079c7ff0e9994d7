/*
 * Compares the common analytics events, the session tracker and the retention event with exact
 * expected values. EventLog takes the place of a back-end and is registered first, and the tests
 * set the clock themselves because session ids, durations and retention days are derived from it.
 */
using System.Globalization;
using Engine;
using Engine.Hosting;
using Modules.Analytics;

namespace ServiceTests.Analytics;

public sealed class CommonEventsTests : OnlineTest
{
    [Fact]
    public void EachEventHasItsNameAndItsParametersInOrder()
    {
        var events = EventLog.Register();
        // The 345 milliseconds come back as the eventId of the availability check.
        Time.Now = new DateTime(2031, 1, 1, 12, 0, 0, 345);

        CommonEvents.SendAdRequest("max", "video", "u");
        CommonEvents.SendAdRespond("max", "video", 3, "Error", "e", "u");
        CommonEvents.SendImpressionData("max", "{}", "u", .25f);
        CommonEvents.SendAdShow("max", "video", "Success", 3, null, "u", "p");
        CommonEvents.SendAdClick("max", "banner", "u", "p");
        CommonEvents.SendAdExpire("max", "video", 3, "u");
        CommonEvents.SendAdAvailabilityCheck("max", "video", false, "p", "e");
        CommonEvents.SendLevelStart(4, "gap", new Dictionary<string, string> { ["hat"] = "red" });
        CommonEvents.SendUnlockContent(4, CommonEvents.UnlockType.Ads, "skin", "pirate");

        // One expected event is too long for a line. Its continuation starts with a space, so
        // replacing a line break plus space by a space joins it again before the split.
        Assert.Equal("""
            'max_video_request' (unit_id = 'u', session_id = '')
            'max_video_answer' (delay = '3', unit_id = 'u', status = 'Error', error_description = 'e', session_id = '')
            'af_max_ilrd_revenue' (unit_id = 'u', af_revenue = '0.25000000000000000', impression_json_data = '{}', session_id = '')
            'max_video_show' (delay = '3', placement = 'p', unit_id = 'u', status = 'Success', error_description = '', session_id = '')
            'max_banner_click' (placement = 'p', unit_id = 'u', session_id = '')
            'max_video_expire' (unit_id = 'u', delay = '3', session_id = '')
            'max_video_availability_check' (ad_availability_status = 'False', session_id = '', placement = 'p',
             error_description = 'e', eventId = '345')
            'level_start' (level_number = '4', session_id = '', level_id = 'gap', hat = 'red')
            'unlock_content' (level_number = '4', unlock_type = 'Ads', category = 'skin', name = 'pirate', session_id = '')
            """.ReplaceLineEndings("\n").Replace("\n ", " ").Split('\n'), events.Lines);
        // The log prints null as an empty string, so only this check shows that the value stays
        // null.
        Assert.Null(events[3].Parameters!["error_description"]);
    }

    [Fact]
    public void ASessionEndsInTheBackgroundAndANewOneBeginsOnReturn()
    {
        var events = EventLog.Register();
        Time.Now = new DateTime(2031, 1, 1);
        CommonGameAnalyticsTracker.Initialize();
        World.Advance(100.9f);
        Visibility.IsVisible = false;
        Visibility.IsVisible = true;
        Play(2.5f);
        Visibility.IsVisible = false;

        Assert.Equal(["session_start", "session_finish", "session_start", "session_finish"], events.Names);
        // Durations are cut to whole seconds: 100.9 gives "100" and 2.5 gives "2".
        Assert.Equal(("100", "2"), (events[1].Parameters!["time"], events[3].Parameters!["time"]));
        string[] ids = [.. events.Select(sent => sent.Parameters!["session_id"]).Distinct()];
        // Start and finish share an id, so four events have two. The id is the start time in
        // milliseconds since the year 1, written with 17 decimals.
        Assert.Equal((2, "64060588800000.00000000000000000"), (ids.Length, ids[0]));
    }

    [Fact]
    public void RetentionCountsCalendarDaysButNotALongEvening()
    {
        var events = EventLog.Register();
        (string Now, string? Event)[] runs =
            [("01 22:00", null), ("02 01:00", null), ("02 02:30", "retention_1"), ("02 20:00", null), ("03 00:10", "retention_2"),
                ("04 12:00", null)];
        foreach (var (now, expected) in runs)
        {
            Time.Now = DateTime.Parse($"2031-01-{now}", CultureInfo.InvariantCulture);
            // Cleared for each run, while the stored retention state carries over from one run to
            // the next.
            events.Clear();
            CommonGameAnalyticsTracker.TrySendRetentionEvent();
            Assert.Equal(expected, events.SingleOrDefault()?.Name);
        }
    }
}
