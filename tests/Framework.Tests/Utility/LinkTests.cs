using Engine;
using Modules.General.HelperClasses;

namespace Framework.Tests.Utility;

public sealed class LinkTests : WorldTest
{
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
        Assert.Contains("no asset \"Gone\"", Assert.Throws<ContentException>(() => ContentJson.Read<AssetLink>("\"Gone\"", "test")).Message);
        Assert.False(new AssetLink().IsAssetExists);
    }

    [Theory]
    [InlineData("a.b.c", "a.b")]
    [InlineData("abc", "")]
    [InlineData(".abc", "")]
    [InlineData("abc.", "")]
    [InlineData("a", "")]
    public void ExtensionsAreTakenOff(string path, string expected) => Assert.Equal(expected, PathUtils.RemovePathExtension(path));
}
