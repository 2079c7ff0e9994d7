/*
 * Starts the game on a copy of its assets in which one file is cut in half, and lets robots play
 * until the damage shows. `StartWithHalfOf` prepares the copy and starts the game, `Advance` from
 * the base class plays on until a condition holds, and the tests then compare the popups in
 * `Notices` with the logged errors.
 */
using Engine;

namespace Game.Tests.Foundation;

/// <summary>A content file that is cut off ends in a popup, never in a loader or a cover that stays.</summary>
public sealed class DamagedContentTests : DamageTest
{
    [Theory]
    [InlineData("GlobalConfig.json")]
    [InlineData("UIConfig.json")]
    [InlineData("SoundHelper.json")]
    [InlineData("BuilderData.json")]
    [InlineData("RateUsSettings.json")]
    [InlineData("Rooms/GameplayRoomConfig.json")]
    [InlineData("Rooms/MetagameRoomConfig.json")]
    [InlineData("Animation/Hero.animator")]
    [InlineData("Animation/Hero.clips")]
    [InlineData("Tables/LevelChains.bytes")]
    public void ThePlayerIsToldWhichFileItIs(string file)
    {
        StartWithHalfOf(file);
        Advance(() => Notices.Exists(notice => notice.Contains($"\"{file}\"")));
        Assert.Contains(TakeErrors(), error => error.Contains(file));
    }

    [Theory]
    [InlineData("UiSoundSettings.json")]
    [InlineData("RateUsSettings.json")]
    [InlineData("Animation/Bubble.animator")]
    public void AButtonThatCannotWorkIsNeverSilent(string file)
    {
        StartWithHalfOf(file);
        // Some files end the game and others only spoil a feature, so play stops at either the end
        // or the fourth popup.
        Advance(() => World.IsOver || Notices.Count == 4);
        // The popup must tell the truth: it says the game can't go on exactly when the world is
        // over.
        Assert.Contains(Notices, notice => notice.Contains($"\"{file}\"") && notice.Contains("can't go on") == World.IsOver);
        Assert.NotEmpty(TakeErrors());
    }

    [Fact]
    public void ALevelThatCannotBeReadGetsAnApologyAndALobbyThatWorks()
    {
        const string apology = "This level can't be played right now.";
        StartWithHalfOf("levels/tutorial_chain_lvl_02.level");
        // The second time comes from the lobby's play button.
        Advance(() => Notices.Count(notice => notice == apology) == 2);
        Assert.All(TakeErrors(), error => Assert.StartsWith("levels/tutorial_chain_lvl_02.level(", error));
    }

    void StartWithHalfOf(string damaged)
    {
        // The damage goes into a copy, because the asset folder is shared with other tests.
        foreach (string file in Directory.EnumerateFiles(Assets.Folder, "*", SearchOption.AllDirectories))
        {
            var copy = new FileInfo(Path.Combine(TempFolder, Path.GetRelativePath(Assets.Folder, file)));
            copy.Directory!.Create();
            File.Copy(file, copy.FullName);
        }
        // `OpenWrite` keeps the existing content, so `SetLength` leaves the first half intact.
        using (var stream = File.OpenWrite(Path.Combine(TempFolder, damaged))) stream.SetLength(stream.Length / 2);
        Assets.Folder = TempFolder;
        StartGame();
    }
}
