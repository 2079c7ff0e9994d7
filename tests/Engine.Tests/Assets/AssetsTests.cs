/*
 * Checks how assets are found, loaded, cached and reported when broken. Write puts small files
 * into a temporary folder and makes it the asset folder; the tests then load them by name and
 * requested type, or register assets and loaders in code. A bad file must raise a ContentException
 * that names file, line and cause, while ContentCheck collects the problems of all assets in one
 * run.
 */
using Engine.Animation;

namespace Engine.Tests;

public sealed class AssetsTests : WorldTest
{
    enum Mood { Calm, Merry }

    sealed record Prize(string Name, int Count);

    /// <summary>
    /// Covers the kinds of values a settings file may hold, references to other assets included.
    /// The private field is readable from a file because of Authored; the public Later is not, and
    /// naming it is an error.
    /// </summary>
    sealed class HeroSettings : SettingsAsset
    {
        public float Speed = 1;
        public Mood Mood;
        public Vector3 Home;
        public Dictionary<string, List<Prize>> Prizes = [];
        public Dictionary<Mood, int> Moods = [];
        public HeroSettings? Friend;
        public SceneObject? Figure;
        [Authored] int secret = 1;
        [NonSerialized] public int Later = 7;

        public int Secret => secret;
    }

    sealed class Figure : Component;

    void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(TempFolder, file))!);
        File.WriteAllText(Path.Combine(TempFolder, file), text);
        Assets.Folder = TempFolder;
    }

    [Theory]
    [InlineData("Door.clips", "clip Shut 1\n0 | self 0 0 0\n")]
    [InlineData("Door.animator", "clips Gate\nstate Shut\n")]
    public void AnAnimationFileThatIsCutOffBetweenTwoLinesIsRefused(string file, string firstHalf)
    {
        // The closing "end" is what marks a file as complete. Gate has it and loads; Door lacks it
        // and is refused although each of its lines is valid. In the first case a controller is
        // asked for and only Door.clips exists, so the error must come through from there.
        Write("Gate.clips", "clip Shut 1\r\nend\r\n");
        Write(file, firstHalf);
        Assert.NotNull(Assets.Load<ClipSet>("Gate"));
        var error = Assert.Throws<ContentException>(() => Assets.Load<AnimatorController>("Door"));
        Assert.StartsWith($"{file}(2): the file is cut off", error.Message);
    }

    [Fact]
    public void SettingsAreLoadedWithTheirAssetReferences()
    {
        Assets.Register("Actors/Hero", root => root.AddComponent<Figure>());
        // Comments, enum names as values and as dictionary keys, and a backslash in an asset name
        // are all accepted.
        Write("HeroSettings.json", """
            // The hero himself
            {
              "Speed": 2.5, "Mood": "Merry", "Home": [1, 2, 3], "secret": 5, "Figure": "Actors/Hero",
              "Prizes": { "first": [{ "Name": "coin", "Count": 3 }] }, "Moods": { "Merry": 4 },
              "Friend": "Actors\\Rival" /* who knows him too */
            }
            """);
        // The "class" entry tells the type where a caller asks only for a base type, as with
        // EngineObject below. The file also points back at the hero, so the loader meets a cycle
        // and must end at the same object instead of loading it again.
        Write("Actors/Rival.json", """{ "class": "HeroSettings", "Friend": "HeroSettings" }""");

        var hero = Assets.Settings<HeroSettings>()!;
        Assert.Equal((2.5f, Mood.Merry, new Vector3(1, 2, 3), 5, 7), (hero.Speed, hero.Mood, hero.Home, hero.Secret, hero.Later));
        Assert.Equal(new Prize("coin", 3), hero.Prizes["first"][0]);
        Assert.Equal(4, hero.Moods[Mood.Merry]);
        Assert.Same(hero, hero.Friend!.Friend);
        // Case and the direction of slashes do not matter in names.
        Assert.Same(hero.Friend, Assets.Load<EngineObject>("actors/rival"));
        Assert.Same(hero.Figure, Assets.Load<Figure>("Actors/Hero")!.SceneObject);
        Assert.Equal(["Actors/Hero", "Actors/Rival"], Assets.In("Actors"));
    }

    /// <summary>
    /// The line is that of the offending entry, for a repeated name the second one. A file with
    /// nothing but a comment has no such entry, so its message carries no line.
    /// </summary>
    [Theory]
    [InlineData("{\n \"Speeed\": 1 }", "HeroSettings.json(2): ", "Speeed")]
    [InlineData("{ \"Speed\": 1,\n\n \"Speed\": 2 }", "HeroSettings.json(3): ", "Speed")]
    [InlineData("{\n \"Mood\": \"Angry\" }", "HeroSettings.json(2): ", "Angry")]
    [InlineData("{\n \"Figure\": \"Actors/Nobody\" }", "HeroSettings.json(2): ", "There is no SceneObject \"Actors/Nobody\"")]
    [InlineData("{\n \"Home\": [1, 2] }", "HeroSettings.json(2): ", "Expected 3 numbers")]
    [InlineData("{\n \"Later\": 8 }", "HeroSettings.json(2): ", "Later")]
    [InlineData("{\n \"Speed\": 1 ", "HeroSettings.json(2): ", "end")]
    [InlineData("// nothing yet", "HeroSettings.json: ", "empty")]
    public void AnErrorNamesFileLineAndCause(string text, string place, string cause)
    {
        Write("HeroSettings.json", text);
        var error = Assert.Throws<ContentException>(Assets.Settings<HeroSettings>);
        Assert.StartsWith(place, error.Message);
        Assert.Contains(cause, error.Message);
        // A failed load must not be remembered as a result; asking again has to throw again.
        Assert.Throws<ContentException>(Assets.Settings<HeroSettings>);
    }

    [Fact]
    public async Task TheRequestedTypeDecidesHowAFileIsLoaded()
    {
        Write("words.txt", "Grüße");
        // Two files share the name "words", and only the requested type decides between them.
        Write("words.numbers", "12");
        Assets.AddLoader(file => new List<int> { int.Parse(file.ReadText()) }, ".numbers");
        var loading = Assets.LoadAsync<TextAsset>("words");
        while (!loading.IsCompleted) Play();
        var words = (await loading)!;
        Assert.Equal("Grüße", words.Text);
        Assert.Same(words, Assets.Load<TextAsset>("words"));
        Assert.Equal([12], Assets.Load<List<int>>("words")!);
        Assets.AddMany(() => ["Letters/a"], name => name == "Letters/a" ? new TextAsset("A"u8.ToArray()) : null);
        Assert.Equal("A", ((TextAsset)Assets.Load<EngineObject>("Letters\\a")!).Text);
        Assert.Equal(["Letters/a"], Assets.In("letters"));
        Assert.True(Assets.Exists("Letters/a"));
        // A type that the file cannot provide gives null, just like a missing name, and no
        // exception.
        Assert.Null(Assets.Load<SceneObject>("words"));
        Assert.Null(Assets.Load<TextAsset>("wordless"));

        Assert.True(Assets.Unload(words));
        // After unloading, the variable still holds the object, but the engine's equality treats
        // it as null. The next load has to read the file again.
        Assert.True(words == null);
        Assert.Equal("Grüße", Assets.Load<TextAsset>("words")!.Text);
    }

    [Fact]
    public void TheContentCheckReportsEveryProblem()
    {
        Assets.Register("Broken", _ => throw new InvalidOperationException("by design"));
        Write("HeroSettings.json", "{\n \"Speeed\": 1,\n \"Friend\": \"Rival\",\n \"Figure\": \"Nobody\" }");
        Write("Rival.json", "{ \"class\": \"HeroSettings\",\n \"Mood\": 1.5 }");
        Write("Foe.json", "{ \"class\": \"FoeSettings\" }");
        Assets.AddLoader(file => file.Name, ".one", ".two");
        Write("Picture.one", "");
        Write("Picture.two", "");
        var problems = ContentCheck.Run().Problems;
        string[] expected = ["Broken: by design", "HeroSettings.json(2): ", "HeroSettings.json(4): ", "Rival.json(2): ", "Foe.json(1): ",
            "Picture.one: \"Picture.two\" has"];
        Assert.All(expected, start => Assert.Single(problems, problem => problem.StartsWith(start, StringComparison.Ordinal)));
        // Together with the single matches above, this rules out further problems and duplicates.
        Assert.Equal(expected.Length, problems.Count);
    }

    [Fact]
    public void OnlyOurOwnTypesAreResolvedByName()
    {
        // The part after the comma is ignored, so a type is found even under a foreign module
        // name.
        Assert.Equal(typeof(HeroSettings), TypeRegistry.Find<SettingsAsset>("Engine.Tests.AssetsTests+HeroSettings, SomeModule"));
        Assert.IsType<Figure>(TypeRegistry.Create<Component>("Figure"));
        Assert.Null(TypeRegistry.Find<object>("System.Diagnostics.Process"));
        // The type exists but is no Component, so it must not be created as one.
        Assert.Null(TypeRegistry.Create<Component>("HeroSettings"));
    }
}
