/*
 * Checks what a play session keeps: its saved text, its keys and the quality that becomes stars.
 * Saves go through the preferences under one key, so a second session object can read what the
 * first one wrote.
 */
using Engine;
using Gameplay;

namespace Game.Tests.Level;

public sealed class SessionTests : GameTest
{
    [Fact]
    public void ASaveIsLoadedOnlyByItsOwnLevel()
    {
        var session = new GameplaySession { Sublevel = 1, Keys = 2, Coins = 50 };
        session.OnLevelLoaded("a_level", "level(Clone)");
        Assert.Equal("level", session.LevelName);
        session.SaveToPrefs();
        // The exact text is pinned, so a change of the format shows here even if writing and
        // reading change together.
        Assert.Equal("01000000020000003200000000000000", Preferences.GetString(GameplaySession.SAVED_SESSION_PREFSKEY));

        var next = new GameplaySession();
        // A refusal must leave the save in place, as the next line loads it.
        Assert.False(next.LoadFromPrefs("another_level"));
        Assert.True(next.LoadFromPrefs("a_level"));
        Assert.Equal((1, 2, 50, 0), (next.Sublevel, next.Keys, next.Coins, next.Attempts));
        next.DeleteSaves();
        Assert.False(next.HasSave);
    }

    /// <summary>
    /// Among the texts are an empty one, some that are too short and one with a letter that is no
    /// hex digit.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("0100000000000000FFFFFF7F00000000")]
    [InlineData("0100")]
    [InlineData("010000000200000032000000000000")]
    [InlineData("01000000020000003200000000000g00")]
    [InlineData("ffffffff020000003200000000000000")]
    [InlineData("FFFFFFFF020000003200000000000000")]
    public void ADamagedSaveIsDropped(string text)
    {
        Preferences.SetString(GameplaySession.SAVED_SESSION_PREFSKEY, text);
        var session = new GameplaySession();
        Assert.False(session.LoadFromPrefs("a_level"));
        // Nothing may be taken over in part, and the save itself is gone after the failed load.
        Assert.Equal((0, 0, false), (session.Sublevel, session.Keys, session.HasSave));
    }

    [Fact]
    public void KeysThatWouldNotFitIntoThePurseAreRefused()
    {
        Env.Instance.Inventory.Keys.Count = 2;
        var session = new GameplaySession();
        // The tuple is evaluated from left to right: with 2 keys in the purse the first one fits,
        // the second does not, and the session holds 1.
        Assert.Equal((true, false, 1), (session.AddKeys(1), session.AddKeys(1), session.Keys));
    }

    [Fact]
    public void TheWorstSublevelDecidesTheStars()
    {
        var session = new GameplaySession { Sublevel = 1 };
        Assert.Equal(0, session.GetQuality());
        session.ResetSublevelQuality();
        session.UpdateSublevelQuality(.4f);
        session.UpdateSublevelQuality(2.9f);
        // The later 2.9 does not replace the lower .4.
        Assert.Equal((.4f, 3), (session.CurrentQuality, session.Stars));
        session.Sublevel = 2;
        session.ResetSublevelQuality();
        // The .4 outlives the reset for the next sublevel, and the stars drop from three to one.
        Assert.Equal((.4f, 1), (session.GetQuality(), session.Stars));
        Env.Instance.ABTestData.alwaysThreeStars = true;
        // The flag overrides the quality, which had just given one star.
        Assert.Equal(3, session.Stars);
    }
}
