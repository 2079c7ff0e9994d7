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
        Assert.Equal(expected.Length, log.Length);
        TakeErrors();
        foreach (string name in (string[])["Typo", "Riddle", "Odd", "Child"]) Assert.Equal(0, bank.Find(name)!.Seconds);
        Assert.True(bank.Find("Knock")!.Seconds > .02f);
    }

    [Fact]
    public void SoundsAreCachedOnDiskAndDamagedOnesAreSynthesisedAgain()
    {
        Make().Dispose();
        string file = Directory.GetFiles(TempFolder, "Knock_2.sound", SearchOption.AllDirectories).Single();
        byte[] whole = File.ReadAllBytes(file);
        File.WriteAllBytes(file, whole[..(whole.Length / 2)]);
        Make().Dispose();
        Assert.Equal(whole, File.ReadAllBytes(file));

        Write("new.txt", "sound New\n  wood  pitch 300");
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
        Assert.Equal(made, Hear());

        float[] Hear()
        {
            using var world = new World();
            using var bank = Make();
            Mixer.Current.HasOutput = true;
            new Voice { Clip = bank.Find("Loud") }.Play();
            var stereo = new float[Mixer.Rate / 2];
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
        bank.CacheIn(Path.Combine(TempFolder, "shelf"));
        var all = bank.PrepareAll();
        Assert.True(SpinWait.SpinUntil(() => all.IsCompleted, TimeSpan.FromMinutes(1)));
        return bank;
    }
}
