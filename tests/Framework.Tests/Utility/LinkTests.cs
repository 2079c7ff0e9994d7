using Engine;
using Modules.General.HelperClasses;

namespace Framework.Tests.Utility;

public sealed class LinkTests : WorldTest
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public LinkTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "StreamingAssets"));
        File.WriteAllText(Path.Combine(folder, "StreamingAssets", "raw.csv"), "1;2");
        File.WriteAllText(Path.Combine(folder, "Note.txt"), "Hello");
        Assets.Folder = folder;
        GUIDMapper.Write();
    }

    public override void Dispose()
    {
        Directory.Delete(folder, true);
        base.Dispose();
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
    public void ALinkToNowhereGivesNothing()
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
    public void TheBuildsFileLeadsFromIdentifiersToAssets()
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
    public void WithoutThatFileLinksStillLead(string? damaged)
    {
        string file = PathUtils.GetStreamingAssetsFile("guids", null);
        if (damaged == null) File.Delete(file);
        else File.WriteAllText(file, damaged);
        Assert.True(AssetLink.To("Note").IsResource);
        Assert.Equal("", GUIDMapper.GUIDToAssetPath("unknown"));
        Assert.Contains(file, Assert.Single(TakeErrors()));
    }

    [Fact]
    public void WhoAsksForAFileTwiceGetsItWhenItIsThere()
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

    [Theory]
    [InlineData("a.b.c", "a.b")]
    [InlineData("abc", "")]
    [InlineData(".abc", "")]
    [InlineData("abc.", "")]
    [InlineData("a", "")]
    public void ExtensionsAreTakenOff(string path, string expected) => Assert.Equal(expected, PathUtils.RemovePathExtension(path));
}
