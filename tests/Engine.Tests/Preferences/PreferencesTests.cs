using System.Diagnostics;

namespace Engine.Tests;

public sealed class PreferencesTests : WorldTest
{
    /// <summary>Well below the time for which the game insists.</summary>
    static readonly TimeSpan BriefHold = TimeSpan.FromSeconds(.2);

    string SavedFile => Path.Combine(TempFolder, "preferences.json");

    string PreviousFile => Path.Combine(TempFolder, "preferences.previous.json");

    /// <summary>A new world that has loaded the save in <see cref="WorldTest.TempFolder"/>.</summary>
    World Restart()
    {
        var world = new World();
        Preferences.SaveFolder = TempFolder;
        return world;
    }

    /// <summary>Leaves "a" as 1 in the previous file, and as 2 in the current one.</summary>
    void SaveTwice()
    {
        for (int value = 1; value <= 2; value++)
        {
            using var world = Restart();
            Preferences.SetInt("a", value);
        }
    }

    [Fact]
    public void ValuesOutliveTheWorld()
    {
        Preferences.SaveFolder = TempFolder;
        Preferences.SetInt("level", int.MinValue);
        Preferences.SetFloat("volume", .1f);
        Preferences.SetFloat("endless", float.PositiveInfinity);
        Preferences.SetString("name", "Хёро \"1\"\n");
        Preferences.SetString("date", "2026-01-02T03:04:05Z");
        Preferences.SetInt("gone", 1);
        Preferences.DeleteKey("gone");

        using var next = Restart();
        Assert.Equal(int.MinValue, Preferences.GetInt("level"));
        Assert.Equal((.1f, float.PositiveInfinity), (Preferences.GetFloat("volume"), Preferences.GetFloat("endless")));
        Assert.Equal(("Хёро \"1\"\n", "2026-01-02T03:04:05Z"), (Preferences.GetString("name"), Preferences.GetString("date")));
        Assert.False(Preferences.HasKey("gone"));
        Assert.Equal((7, null), (Preferences.GetInt("name", 7), Preferences.GetString("gone", null)));

        Preferences.DeleteAll();
        using var last = Restart();
        Assert.False(Preferences.HasKey("level"));
    }

    [Fact]
    public void AFramesChangesAreSavedTogetherAndSoon()
    {
        Preferences.SaveFolder = TempFolder;
        Preferences.SetInt("a", 1);
        Preferences.Flush();
        Assert.False(File.Exists(SavedFile));
        PlayUntil(() => File.Exists(SavedFile));

        // Without a flush.
        Preferences.SetInt("b", 2);
        PlayUntil(() => SharedFile.ReadOrEmpty(SavedFile).Contains("\"b\": 2"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("[]")]
    [InlineData("{ \"Int\": { \"a\": 2, ")]
    [InlineData("{ \"Int\": { \"a\": 2 },")]
    [InlineData("{ \"Int\": { \"a\": 2 } } }")]
    [InlineData("{ \"Int\": { \"a\": {} } }")]
    [InlineData("{ \"Int\": { \"\0\0\": 2 } }")]
    public void ADamagedFileFallsBackToTheBackup(string damage)
    {
        SaveTwice();
        File.WriteAllText(SavedFile, damage);
        foreach (var problem in new[] { SaveProblem.Restored, SaveProblem.None })
        {
            using var world = Restart();
            Assert.Equal((1, problem), (Preferences.GetInt("a"), Preferences.TakeProblem()));
        }
        Assert.Equal(damage, File.ReadAllText(SavedFile + ".damaged"));
    }

    [Fact]
    public void TheChecksumDetectsEveryFlippedBit()
    {
        SaveTwice();
        byte[] good = File.ReadAllBytes(SavedFile);
        for (int bit = 0; bit < good.Length * 8; bit++)
        {
            byte[] damaged = [.. good];
            damaged[bit / 8] ^= (byte)(1 << bit % 8);
            File.WriteAllBytes(SavedFile, damaged);
            File.Delete(PreviousFile);
            File.Delete(SavedFile + ".damaged");
            using var world = Restart();
            Assert.True(Preferences.TakeProblem() == SaveProblem.Lost || Preferences.GetInt("a") == 2, $"Bit {bit}");
        }
    }

    /// <summary>The file is one that players have, so its checksum must stay valid.</summary>
    [Theory]
    [InlineData("\n")]
    [InlineData("\r\n")]
    public void LineEndsMayChangeOnTheWay(string lineEnd)
    {
        const string save = """
            {
              "Checksum": "79f0a82b8df799ae",
              "Int": {
                "a": 2
              },
              "Float": {},
              "Text": {
                "poem": "one,\r\ntwo\n"
              }
            }
            """;
        File.WriteAllText(SavedFile, save.ReplaceLineEndings(lineEnd));
        using var world = Restart();
        Assert.Equal((2, "one,\r\ntwo\n", SaveProblem.None),
            (Preferences.GetInt("a"), Preferences.GetString("poem"), Preferences.TakeProblem()));
    }

    [Fact]
    public void AFileWithoutItsChecksumIsReadValueByValue()
    {
        SaveTwice();
        File.WriteAllLines(SavedFile, File.ReadAllLines(SavedFile).Where(line => !line.Contains("Checksum")).Select(line => line
            .Replace("\"a\": 2", "\"a\": 9, \"huge\": 99999999999, \"word\": \"zz\"")
            .Replace("\"Text\": {", "\"Text\": { \"list\": null")));
        using var world = Restart();
        Assert.Equal((9, SaveProblem.None), (Preferences.GetInt("a"), Preferences.TakeProblem()));
        Assert.DoesNotContain(["huge", "word", "list"], Preferences.HasKey);
    }

    [Fact]
    public void BothDamagedFilesAreKept()
    {
        foreach (string file in new[] { SavedFile, PreviousFile, SavedFile + ".damaged" }) File.WriteAllText(file, "{");
        using var world = Restart();
        Assert.Equal(SaveProblem.Lost, Preferences.TakeProblem());
        Assert.Equal(3, Directory.GetFiles(TempFolder, "*.damaged*").Length);
    }

    [Theory]
    [InlineData("preferences.json", SaveProblem.Unreadable, false)]
    [InlineData("preferences.lock", SaveProblem.None, true)]
    public void ASaveLockedByAnotherProcessIsLeftAlone(string held, SaveProblem problem, bool isInUse)
    {
        SaveTwice();
        using (File.Open(Path.Combine(TempFolder, held), FileMode.Open, FileAccess.Read, FileShare.None))
        using (var world = Restart())
        {
            Assert.Equal((problem, isInUse), (Preferences.TakeProblem(), Preferences.IsInUse));
            Preferences.SetInt("a", 3);
            world.Run(1);
        }
        using var next = Restart();
        Assert.Equal((2, SaveProblem.None), (Preferences.GetInt("a"), Preferences.TakeProblem()));
    }

    [Theory]
    [InlineData("preferences.json")]
    [InlineData("preferences.lock")]
    public void AFileThatIsHeldForAMomentDelaysTheStart(string held)
    {
        SaveTwice();
        var file = File.Open(Path.Combine(TempFolder, held), FileMode.Open, FileAccess.Read, FileShare.None);
        After(BriefHold, file.Dispose);
        using var world = Restart();
        Assert.Equal((2, SaveProblem.None, false), (Preferences.GetInt("a"), Preferences.TakeProblem(), Preferences.IsInUse));
    }

    /// <summary>A folder in a file's place stands for the scanner, as only Windows refuses to replace a file that is open.</summary>
    [Theory]
    [InlineData("preferences.next.json")]
    [InlineData("preferences.previous.json")]
    public void AFileThatIsHeldForAMomentDelaysTheSave(string held)
    {
        string path = Path.Combine(TempFolder, held);
        SaveTwice();
        using (Restart())
        {
            Hold();
            Preferences.SetInt("a", 3);
            PlayUntil(() => SharedFile.ReadOrEmpty(SavedFile).Contains("\"a\": 3"));
            Play(1);
            Assert.Equal(SaveProblem.None, Preferences.TakeProblem());
            Hold();
            Preferences.SetInt("a", 4);
        }
        using var next = Restart();
        Assert.Equal((4, SaveProblem.None), (Preferences.GetInt("a"), Preferences.TakeProblem()));

        void Hold()
        {
            File.Delete(path);
            Directory.CreateDirectory(path);
            After(BriefHold, () => Directory.Delete(path));
        }
    }

    static void After(TimeSpan delay, Action act) => new Thread(() =>
    {
        Thread.Sleep(delay);
        act();
    }).Start();

    [Theory]
    [InlineData("file/below")]
    [InlineData("")]
    public void AnUnwritableFolderIsReportedOnceAndTheGameGoesOn(string below)
    {
        File.WriteAllText(Path.Combine(TempFolder, "file"), "");
        Directory.CreateDirectory(Path.Combine(TempFolder, "preferences.next.json"));
        Preferences.SaveFolder = Path.Combine(TempFolder, below);
        Preferences.SetInt("a", 1);
        PlayUntil(() => Preferences.TakeProblem() == SaveProblem.Unwritable);
        Play(10);
        Assert.Equal((1, SaveProblem.None, false), (Preferences.GetInt("a"), Preferences.TakeProblem(), Preferences.TrySave()));
    }

    [Fact]
    public void KillingTheProgramLosesNeitherFileNorHalfAPurchase()
    {
        int planks = 0;
        for (int round = 0; round < 8; round++)
        {
            var before = File.GetLastWriteTimeUtc(SavedFile);
            using var program = Process.Start("dotnet", [typeof(Spender).Assembly.Location, TempFolder]);
            Assert.True(SpinWait.SpinUntil(() => File.GetLastWriteTimeUtc(SavedFile) != before, TimeSpan.FromMinutes(1)));
            Thread.Sleep(round * 7);
            program.Kill();
            program.WaitForExit();

            using var world = Restart();
            Assert.Equal(Spender.Sum, Preferences.GetInt("coins") + Preferences.GetInt("planks"));
            Assert.Equal(100, Preferences.GetString("filler 1999").Length);
            Assert.True(Preferences.GetInt("planks") > planks);
            planks = Preferences.GetInt("planks");
        }
    }
}
