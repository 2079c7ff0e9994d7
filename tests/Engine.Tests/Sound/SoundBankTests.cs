/*
 * Feeds recipe texts to SoundBank and ContentCheck, and checks the messages, the synthesised
 * sounds and the files kept on disk. The constructor writes a good recipe, whose class and
 * material the other texts rely on. Write puts further recipes beside it and has to run before
 * Make, which loads the folder, sets the cache and waits until all sounds are prepared. Since all
 * banks of a test share one cache folder, a second Make finds what the first one left.
 */
using Engine.Sound;

namespace Engine.Tests.Sound;

public sealed class SoundBankTests : WorldTest
{
    const string Good = """
        class blocks  loudness -21
        material wood  noise 0.4
          partials 1 2.5
          levels   0 -5
        sound Knock  versions 3  sway 0.1
          wood  pitch 640  ring 40
        """;

    /// <summary>
    /// The expected messages count these lines from 1. Endless has a negative rate and a pitch of
    /// 0: no message is expected for it, but its preparation has to come to an end.
    /// </summary>
    const string Faulty = """
        sound Typo  class blocks
          wood  pitch 6four0
        sound Riddle
          jelly  pitch 400
        sound Odd  versions
          wood  pitch 400
        sound Unread
          wood  pitch 400  ptich 300  ring 20
        sound Child  like Nobody
          wood  pitch 300
        sound Endless
          creak  rate -5  pitch 0  length 50  of wood
        """;

    const string Tune = """
        class music  loudness -24  measured whole

        piece Tune  tempo 240  order all
        section all
          chords | F |
          flute  | A4 C5 |

        """;

    public SoundBankTests() => Write("good.txt", Good);

    [Fact]
    public void AFaultyRecipeIsLoggedWithItsLineAndStaysSilent()
    {
        Write("faulty.txt", Faulty);
        using var bank = Make();

        string[] expected =
        [
            "recipes/faulty.txt(2): '6four0' is neither a number nor a note",
            "recipes/faulty.txt(4): no layer or material is called 'jelly'",
            "recipes/faulty.txt(5): 'versions' has no value",
            "recipes/faulty.txt(8): unused setting 'ptich'",
            "recipes/faulty.txt(9): there is no 'Nobody' above",
        ];
        string[] log = TakeLog();
        foreach (string message in expected) Assert.Single(log, line => line.Contains(message));
        // With one line found for each message, equal counts mean that nothing else was logged.
        Assert.Equal(expected.Length, log.Length);
        TakeErrors();
        // A faulty sound can still be found, as a clip of no length. Unread is not listed, since
        // its fault is an unused setting.
        foreach (string name in (string[])["Typo", "Riddle", "Odd", "Child"]) Assert.Equal(0, bank.Find(name)!.Seconds);
        Assert.True(bank.Find("Knock")!.Seconds > .02f);
    }

    /// <summary>Each kind of heading and its lines, with one misspelt word each.</summary>
    [Theory]
    [InlineData("sound Click  class blocks  vresions 2\n  wood  pitch 500", 1, "vresions")]
    [InlineData("sound Click\n  wood  pitch 500\n  wood  at 30  ptich 300  ring 20", 3, "ptich")]
    [InlineData("sound Click\n  wood  pitch 500  length 90", 2, "length")]
    [InlineData("sound Click\n  wood  pitch 500\nsound Clack  like Click  stesp -3", 3, "stesp")]
    [InlineData("class loud  loudness -20  mesured whole", 1, "mesured")]
    [InlineData("class loud  loudness -20  measured whloe", 1, "whloe")]
    [InlineData("class loud  loudness -20\n  wood  pitch 500", 2, "no lines")]
    [InlineData("material tin  niose 0.4\n  partials 1\n  levels 0", 1, "niose")]
    [InlineData("material tin\n  partials 1\n  levels 0\n  partails 2", 4, "partails")]
    [InlineData("material tin\n  partials 1 2o\n  levels 0 0", 2, "2o")]
    [InlineData("name Tap  is Knock  calss blocks", 1, "calss")]
    [InlineData(Tune + "instrument flute  pna 0.2\n  wood  ring 50", 7, "pna")]
    [InlineData(Tune + "instrument flute\n  wood  rign 50", 8, "rign")]
    [InlineData(Tune + "instrument flute\n  wood\npiece Other  like Tune  tepmo 90", 9, "tepmo")]
    [InlineData(Tune + "instrument flute\n  wood\npiece Other  like Tune  order all\nsection lal\n  flute | . |", 10, "lal")]
    [InlineData(Tune + "instrument flute\n  wood\npiece Other  like Tune\nsection all  swign 1\n  flute | A4 C5 |", 10, "swign")]
    [InlineData(Tune + "instrument flute\n  wood\npiece Other  like Tune\nsection all\n  fluet | A4 |", 11, "fluet")]
    public void TheContentCheckNamesAMisspeltWordAndItsLine(string recipe, int line, string word)
    {
        Directory.CreateDirectory(Path.Combine(TempFolder, "sounds"));
        // The check reads the sounds folder, not the recipes folder that the constructor filled,
        // so the good recipe is needed here again.
        File.WriteAllText(Path.Combine(TempFolder, "sounds", "good.txt"), Good);
        File.WriteAllText(Path.Combine(TempFolder, "sounds", "new.txt"), recipe);
        Assets.Folder = TempFolder;

        // A single problem also means that the misspelling causes no follow-up messages and that
        // good.txt has none.
        string problem = Assert.Single(ContentCheck.Run().Problems);
        Assert.StartsWith($"sounds/new.txt({line}): ", problem);
        Assert.Contains(word, problem);
        TakeErrors();
    }

    [Fact]
    public void SoundsAreCachedOnDiskAndDamagedOnesAreSynthesisedAgain()
    {
        Make().Dispose();
        string file = Directory.GetFiles(TempFolder, "Knock_2.sound", SearchOption.AllDirectories).Single();
        byte[] whole = File.ReadAllBytes(file);
        // Half a file stands for a write that was cut short.
        File.WriteAllBytes(file, whole[..(whole.Length / 2)]);
        Make().Dispose();
        // Equal bytes need a synthesis that gives the same result on each run, its random parts
        // included.
        Assert.Equal(whole, File.ReadAllBytes(file));

        // Another recipe file makes the cached Knock outdated, although its own recipe is
        // unchanged.
        Write("new.txt", "sound New\n  wood  pitch 300");
        // Clearing the cache must spare what the bank did not write: a .sound file in a folder of
        // another name, and another type of file right beside the cached one.
        string[] foreign = [Path.Combine(TempFolder, "shelf/my recordings/take1.sound"), Path.ChangeExtension(file, ".wav")];
        Directory.CreateDirectory(Path.GetDirectoryName(foreign[0])!);
        foreach (string other in foreign) File.WriteAllText(other, "");
        Make().Dispose();
        Assert.False(File.Exists(file));
        Assert.All(foreign, other => Assert.True(File.Exists(other)));
    }

    [Fact]
    public void ACachedSoundMatchesTheSynthesisedOne()
    {
        Write("loud.txt", "sound Loud  loudness -6\n  air  pitch 500  length 200\n  wood  pitch 300  ring 60");
        float[] made = Hear();
        Assert.True(made.Max() > .1f);
        // The first call synthesises and fills the cache, the second loads from it. The samples
        // must match exactly, so storing may not alter what is heard.
        Assert.Equal(made, Hear());

        float[] Hear()
        {
            using var world = new World();
            using var bank = Make();
            Mixer.Current.HasOutput = true;
            new Voice { Clip = bank.Find("Loud") }.Play();
            // Left and right alternate, so this holds a quarter of a second.
            var stereo = new float[Mixer.Rate / 2];
            // A voice starts at the end of a frame, so one has to pass before the read.
            world.Run(1 / 60f);
            Mixer.Current.Read(stereo);
            return stereo;
        }
    }

    void Write(string name, string text)
    {
        string recipes = Path.Combine(TempFolder, "recipes");
        Directory.CreateDirectory(recipes);
        File.WriteAllText(Path.Combine(recipes, name), text);
    }

    SoundBank Make()
    {
        var bank = new SoundBank(Path.Combine(TempFolder, "recipes"));
        // The cache folder is set before the preparation that reads and fills it.
        bank.CacheIn(Path.Combine(TempFolder, "shelf"));
        var all = bank.PrepareAll();
        // Fails after a minute instead of hanging on a sound that never ends.
        Assert.True(SpinWait.SpinUntil(() => all.IsCompleted, TimeSpan.FromMinutes(1)));
        return bank;
    }
}
