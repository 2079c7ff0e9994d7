using System.Diagnostics;

namespace Engine.Tests;

public sealed class PreferencesTests : WorldTest
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    string SavedFile => Path.Combine(folder, "preferences.json");

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>What a game would find that starts now.</summary>
    static World Restart(string folder)
    {
        var world = new World();
        Preferences.SaveFolder = folder;
        return world;
    }

    [Fact]
    public void ValuesOutliveTheWorld()
    {
        Preferences.SaveFolder = folder;
        Preferences.SetInt("level", int.MinValue);
        Preferences.SetFloat("volume", .1f);
        Preferences.SetFloat("endless", float.PositiveInfinity);
        Preferences.SetString("name", "Хёро \"1\"\n");
        Preferences.SetString("date", "2026-01-02T03:04:05Z");
        Preferences.SetInt("gone", 1);
        Preferences.DeleteKey("gone");

        using var next = Restart(folder);
        Assert.Equal(int.MinValue, Preferences.GetInt("level"));
        Assert.Equal((.1f, float.PositiveInfinity), (Preferences.GetFloat("volume"), Preferences.GetFloat("endless")));
        Assert.Equal(("Хёро \"1\"\n", "2026-01-02T03:04:05Z"), (Preferences.GetString("name"), Preferences.GetString("date")));
        Assert.False(Preferences.HasKey("gone"));
        Assert.Equal((7, null), (Preferences.GetInt("name", 7), Preferences.GetString("gone", null)));

        Preferences.DeleteAll();
        using var last = Restart(folder);
        Assert.False(Preferences.HasKey("level"));
    }

    [Fact]
    public void AFrameIsKeptWholeAndSoon()
    {
        Preferences.SaveFolder = folder;
        Preferences.SetInt("a", 1);
        Preferences.Flush();
        Assert.False(File.Exists(SavedFile));
        Play();
        Assert.True(SpinWait.SpinUntil(() => File.Exists(SavedFile), 5000));
        string first = File.ReadAllText(SavedFile);

        // Changes of every frame, without a flush.
        for (int i = 0; i < 12; i++)
        {
            Preferences.SetInt("a", 2 + i);
            Play();
            Thread.Sleep(5);
        }
        Assert.NotEqual(first, File.ReadAllText(SavedFile));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"Int\": { \"a\": 2, ")]
    [InlineData("{ \"Int\": { \"a\": {} } }")]
    [InlineData("[]")]
    [InlineData("\0\0\0\0\0")]
    public void ADamagedFileGivesWayToTheLastGoodOne(string damage)
    {
        var warnings = new List<string>();
        void Listen(LogLevel level, string message, EngineObject? about) => warnings.Add(message);
        Log.Written += Listen;
        for (int value = 1; value <= 2; value++)
        {
            using var world = Restart(folder);
            Preferences.SetInt("a", value);
        }
        File.WriteAllText(SavedFile, damage);
        for (int start = 0; start < 2; start++)
        {
            using var world = Restart(folder);
            Assert.Equal(1, Preferences.GetInt("a"));
            Preferences.SetInt("b", start);
        }
        Log.Written -= Listen;
        Assert.Contains(warnings, warning => warning.Contains("is lost"));
        File.Delete(SavedFile + ".damaged");
    }

    [Fact]
    public void WithoutAPlaceToSaveTheGamePlaysOn()
    {
        var warnings = new List<string>();
        void Listen(LogLevel level, string message, EngineObject? about) => warnings.Add(message);
        Log.Written += Listen;
        string file = Path.Combine(folder, "file");
        File.WriteAllText(file, "");
        using (Restart(Path.Combine(file, "below")))
        {
            for (int i = 0; i < 300; i++)
            {
                Preferences.SetInt("a", i);
                World.Current.Advance(1 / 60f);
            }
            Assert.Equal(299, Preferences.GetInt("a"));
        }
        Log.Written -= Listen;
        Assert.Single(warnings);
    }

    [Fact]
    public void KillingTheProgramLosesNeitherFileNorHalfAPurchase()
    {
        int planks = 0;
        for (int round = 0; round < 8; round++)
        {
            var before = File.GetLastWriteTimeUtc(SavedFile);
            using var program = Process.Start("dotnet", [typeof(Spender).Assembly.Location, folder]);
            Assert.True(SpinWait.SpinUntil(() => File.GetLastWriteTimeUtc(SavedFile) != before, 20000));
            Thread.Sleep(round * 7);
            program.Kill();
            program.WaitForExit();

            using var world = Restart(folder);
            Assert.Equal(Spender.Sum, Preferences.GetInt("coins") + Preferences.GetInt("planks"));
            Assert.Equal(100, Preferences.GetString("filler 1999").Length);
            Assert.True(Preferences.GetInt("planks") > planks);
            planks = Preferences.GetInt("planks");
        }
    }
}
