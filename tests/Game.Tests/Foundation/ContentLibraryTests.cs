using Engine;
using Modules.General.HelperClasses;

namespace Game.Tests.Foundation;

public sealed class ContentLibraryTests : WorldTest
{
    static ContentItemDescription Item<T>(string id, int order, bool isForbidden = false) => new()
    {
        Asset = AssetLink.To($"Things/{id}"), AssetType = typeof(T).FullName!, Order = order,
        AssetInfo = new() { AssetID = id, CannotBeReceived = isForbidden },
    };

    [Fact]
    public void ItemsAreFoundByClassAndIdentifier()
    {
        Assets.Register("Things/one", root => root.AddComponent<SkinAsset>());
        var library = new ContentLibrary();
        library.SetElements([Item<SkinAsset>("two", 3, isForbidden: true), Item<SkinAsset>("one", 2), Item<PetAsset>("two", 1)]);
        Assert.Equal(["PetAsset", "SkinAsset"], library.GetContentTypes());
        Assert.Equal("PetAsset", library.GetItem("two")!.AssetType);
        Assert.Equal((2, 0), (library.GetCount<SkinAsset>(), library.GetCount<ArtifactAsset>()));

        var skin = library.GetItems<SkinAsset>()[0];
        Assert.NotSame(skin.Load<SkinAsset>(), skin.LoadAndInstantiate<SkinAsset>());
        Assert.Null(library.GetItems<SkinAsset>()[1].Load<SkinAsset>());
        Assert.False(skin.HasAlternativeIcon());
    }

    [Fact]
    public void RepeatedIdentifiersAreLogged()
    {
        new ContentLibrary().SetElements([Item<PetAsset>("a", 0), Item<PetAsset>("a", 1), Item<SkinAsset>("a", 2)]);
        Assert.Equal(["Duplicated item ID found: a"], TakeErrors());
    }

    [Fact]
    public void RewardScreensSeeTheSameItems()
    {
        var database = Assets.Load<UiKitContentLibrary>("Items/UiKitContentLibrary")!;
        var item = database.Get("tutorial_chain_lvl_01")!;
        Assert.Equal("uikit_content", item.ContentType);
        Assert.Same(Assets.Load<SceneObject>("levels/tutorial_chain_lvl_01"), item.GetPreviewObject());
        Assert.Null(database.Get("nothing"));
    }
}
