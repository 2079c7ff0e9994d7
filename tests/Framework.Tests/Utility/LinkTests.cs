using Engine;
using Modules.General.HelperClasses;

namespace Framework.Tests.Utility;

public sealed class LinkTests : WorldTest
{
    public LinkTests()
    {
        Directory.CreateDirectory(Path.Combine(TempFolder, "StreamingAssets"));
        File.WriteAllText(Path.Combine(TempFolder, "StreamingAssets", "raw.csv"), "1;2");
        File.WriteAllText(Path.Combine(TempFolder, "Note.txt"), "Hello");
        Assets.Folder = TempFolder;
        GUIDMapper.Write();
    }

    [Fact]
    public void ALinkLoadsWhatItNames()
    {
        Assets.Register("Props/Crate", _ => { });
        var link = ContentJson.Read<AssetLink>("\"Props/Crate\"", "test");
        Assert.Equal(("Crate", "Props/Crate", false), (link.Name, link.ResourcePath, link.IsLoaded));

        var template = link.GetAsset();
        Assert.Same(Assets.Load<SceneObject>("Props/Crate"), template);
        EngineObject? later = null;
        link.GetAssetAsync(asset => later = asset);
        Assert.Same(template, later);
        Assert.NotSame(template, link.GetInstance());
        Assert.False(link.Unload() || link.IsLoaded);
    }

    [Fact]
    public void ADanglingLinkGivesNull()
    {
        var link = new AssetLink("Assets/Game/Resources/Lost/click.wav");
        Assert.Equal(("click", "Lost/click", null), (link.Name, link.ResourcePath, link.GetAsset()));

        var unknown = AssetLink.To("Gone");
        Assert.False(unknown.IsAssetExists || unknown.IsResource);
        Assert.Contains("no asset \"Gone\"",
            Assert.Throws<ContentException>(() => ContentJson.Read<AssetLink>("\"Gone\"", "test")).Message);
        Assert.False(new AssetLink().IsAssetExists);
    }

    [Fact]
    public void TheGuidFileResolvesLinks()
    {
        var note = new AssetLink { assetGUID = GUIDMapper.GUIDOf("note") };
        Assert.Equal(("Assets/Resources/Note.txt", "Hello"), (note.FullPath, ((TextAsset)note.GetAsset()!).Text));
        Assert.True(note.Unload());

        var raw = AssetLink.To("StreamingAssets/raw");
        Assert.True(raw.IsStreamingAsset && !raw.IsResource && raw.GetWWW()!.Text == "1;2");
    }

    [Theory]
    [InlineData("{ \"a\"")]
    [InlineData("{ \"a\": {")]
    [InlineData("[]")]
    [InlineData(null)]
    public void LinksResolveWithoutAReadableGuidFile(string? damaged)
    {
        string file = PathUtils.GetStreamingAssetsFile("guids", null);
        if (damaged == null) File.Delete(file);
        else File.WriteAllText(file, damaged);
        Assert.True(AssetLink.To("Note").IsResource);
        Assert.Equal("", GUIDMapper.GUIDToAssetPath("unknown"));
        Assert.Contains(file, Assert.Single(TakeErrors()));
    }

    [Fact]
    public void ConcurrentRequestsWaitForOneDownload()
    {
        var link = new AssetLink("Assets/StreamingAssets/raw.csv");
        var texts = new List<string?>();
        link.GetWWWAsync(file => texts.Add(file?.Text));
        link.GetWWWAsync(file => texts.Add(file?.Text));
        new AssetLink("Assets/StreamingAssets/gone.csv").GetWWWAsync(file => texts.Add(file?.Text));
        PlayUntil(() => texts.Count == 3);
        Assert.Equal(["1;2", "1;2", null], texts.OrderBy(text => text == null));
    }

    [Fact]
    public void AFailedDownloadIsNeverHandedOut()
    {
        var link = new AssetLink("Assets/StreamingAssets/gone.csv");
        // Without a frame in between, a request calls back only if the download had ended before it.
        for (bool isAnswered = false; !isAnswered; Thread.Sleep(1))
        {
            link.GetWWWAsync(file =>
            {
                isAnswered = true;
                Assert.Null(file);
            });
        }
    }

    [Fact]
    public void ARequestForADamagedAssetIsAnsweredWithNull()
    {
        File.WriteAllText(Path.Combine(TempFolder, "FrameworkSettings.json"), """{ "unknown": 1 }""");
        // The folder is listed only once.
        Assets.Folder = TempFolder;
        var answers = new List<EngineObject?>();
        AssetLink.To("FrameworkSettings").GetAssetAsync(answers.Add);
        PlayUntil(() => answers.Count == 1);
        Assert.Null(answers[0]);
        Assert.Contains("FrameworkSettings.json(1)", Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData("a.b.c", "a.b")]
    [InlineData("abc", "")]
    [InlineData(".abc", "")]
    [InlineData("abc.", "")]
    [InlineData("a", "")]
    public void ExtensionsAreTakenOff(string path, string expected) => Assert.Equal(expected, PathUtils.RemovePathExtension(path));

    [Fact]
    public void AnAsynchronousRequestInstantiatesAndDisposingUnloads()
    {
        Assets.Register("Props/Crate", _ => { });
        var link = AssetLink.To("Props/Crate");
        EngineObject? instance = null;
        MainThread.Post(() => link.GetInstanceAsync(created => instance = created));
        PlayUntil(() => instance != null);
        Assert.NotSame(link.GetAsset(), instance);
        Assert.Equal("\"Props/Crate\"", Newtonsoft.Json.JsonConvert.SerializeObject(link));

        var raw = AssetLink.To("StreamingAssets/raw");
        raw.Load();
        Assert.True(raw.IsLoaded);
        raw.Dispose();
        Assert.False(raw.IsLoaded);
    }

    [Fact]
    public void ARoutineTakesOneStepAFrameAndAStoppedOneNeverCallsBack()
    {
        var finished = new List<string>();
        object[] steps = [Wait.Seconds(100), Wait.Seconds(100), Wait.Seconds(100)];
        steps.GetEnumerator().StartRoutine(() => finished.Add("whole"));
        steps.GetEnumerator().StartRoutine(() => finished.Add("stopped")).StopRoutine();
        Play();
        Assert.Empty(finished);
        Play(.1f);
        Assert.Equal(["whole"], finished);
    }

    [Theory]
    [InlineData("raw.csv", PathUtils.PathPatternType.File, "StreamingAssets/raw.csv")]
    [InlineData("/StreamingAssets\\raw.csv", PathUtils.PathPatternType.File, "StreamingAssets/raw.csv")]
    [InlineData("Elsewhere/raw.csv", PathUtils.PathPatternType.File, null)]
    [InlineData("StreamingAssets/", PathUtils.PathPatternType.Directory, "StreamingAssets")]
    [InlineData("raw.csv", PathUtils.PathPatternType.Directory, null)]
    public void APatternMatchesTheEndOfAPath(string pattern, PathUtils.PathPatternType type, string? found) =>
        Assert.Equal(found == null ? "" : Path.GetFullPath(found, TempFolder), PathUtils.FindPathByPattern(pattern, type));

    [Fact]
    public void ASavedTableIsReadBackAsAGrid()
    {
        string file = PathUtils.GetStreamingAssetsCsv("keys");
        Assert.Equal(PathUtils.GetDataRoot, PathUtils.RemoveLastPathComponent(file));
        CSVReader.SaveCSV(new Dictionary<string, string> { ["hello"] = "Hi", ["bye"] = "Bye" }, file);
        string?[,] grid = CSVReader.SplitCsvGrid(File.ReadAllText(file).ReplaceLineEndings("\n"));
        Assert.Equal(("Hi", "bye"), (grid[1, 0], grid[0, 1]));
    }
}
