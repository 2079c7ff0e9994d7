/*
 * Checks how content items are looked up by class, identifier and order, from the library up to
 * the manager that loads it. Some tests build a small library from `Item`, while others use the
 * game's own content, so their identifiers must exist there. Lookups that fail give null or an
 * empty list, while broken content, such as a repeated identifier or a missing library, is also
 * logged.
 */
using Engine;
using Modules.General.HelperClasses;

namespace Game.Tests.Foundation;

public sealed class ContentLibraryTests : WorldTest
{
    /// <summary>
    /// The path follows from the identifier, so an item can be loaded only if a test registers the
    /// same path under "Things/".
    /// </summary>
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
        // The items are given in reverse order. Sorted, the pet with order 1 comes first, so it is
        // what "two" finds when no class is named, and skin "one" precedes skin "two".
        library.SetElements([Item<SkinAsset>("two", 3, isForbidden: true), Item<SkinAsset>("one", 2), Item<PetAsset>("two", 1)]);
        Assert.Equal(["PetAsset", "SkinAsset"], library.GetContentTypes());
        Assert.Equal("PetAsset", library.GetItem("two")!.AssetType);
        // The forbidden skin still counts: the flag does not hide an item from the library.
        Assert.Equal((2, 0), (library.GetCount<SkinAsset>(), library.GetCount<ArtifactAsset>()));

        var skin = library.GetItems<SkinAsset>()[0];
        // Loading gives the shared asset, while instantiating must give a separate object.
        Assert.NotSame(skin.Load<SkinAsset>(), skin.LoadAndInstantiate<SkinAsset>());
        // Nothing is registered at "Things/two", so the item is known but its asset is null.
        Assert.Null(library.GetItems<SkinAsset>()[1].Load<SkinAsset>());
        Assert.False(skin.HasAlternativeIcon());
    }

    [Fact]
    public void RepeatedIdentifiersAreLogged()
    {
        // The clash is between the two pets. A skin may share their identifier, so there is one
        // message and not two.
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

    [Fact]
    public void TheManagerCountsWithinAClassAndWrapsAround()
    {
        var content = new ContentManager("Resources/Items");
        int skins = content.GetItemsCount<SkinAsset>();
        // Numbers start at 1 and wrap: with N skins, N + 1 is the first skin again.
        Assert.Equal("skin_01", content.GetEndToEndNumberingItem<SkinAsset>(skins + 1).AssetInfo.AssetID);
        Assert.Equal("skin_02", content.GetItem<SkinAsset>(order: 2)?.AssetInfo.AssetID);
        Assert.Null(content.GetItem<PetAsset>("skin_02"));
        // The sum over the classes equals the library's total, so no item is lost or listed under
        // two classes.
        Assert.Equal(Assets.Load<ContentLibrary>(ContentLibrary.AssetPath)!.GetCount(),
            content.GetContentTypes().Sum(type => content.GetItems(type).Count));
    }

    [Fact]
    public void WithoutALibraryNothingIsFound()
    {
        var content = new ContentManager("Elsewhere");
        // The error comes from the constructor. The lookups below must then cope without a
        // library.
        Assert.Equal(["Can not find content library on path: Elsewhere/ContentItemsLibrary"], TakeErrors());
        Assert.Null(content.GetItem("skin_00"));
        Assert.Empty(content.GetItems<SkinAsset>());
        Assert.Empty(content.GetContentTypes());
    }

    [Fact]
    public void EachIconComesFromItsOwnLink()
    {
        var item = new ContentItemDescription
        {
            Icon = AssetLink.To("icons/coin"), LockedIcon = AssetLink.To("icons/lock"), AlternativeIcon = AssetLink.To("icons/star"),
        };
        Assert.Equal(["coin", "lock", "star", null],
            new[] { item.LoadIcon(), item.LoadIconLocked(), item.LoadAlternativeIcon(), item.LoadAlternativeLockedIcon() }
                .Select(sprite => sprite?.Name));
        // The locked alternative was never linked, so it is reported as absent and does not fall
        // back on another icon.
        Assert.Equal((true, false), (item.HasAlternativeIcon(), item.HasAlternativeLockedIcon()));
        Assert.Null(item.LoadRawIcon());
    }

    [Fact]
    public void AMappedItemMustBeOfTheClassAskedFor()
    {
        Assets.Register("Things/hat", _ => { });
        var map = ContentJson.Read<Usefulls>("""{ "Content": [{ "id": "hat", "content": "Things/hat" }] }""", "map");
        Assert.Same(Assets.Load<SceneObject>("Things/hat"), map.GetMappedItem<SceneObject>("hat"));
        // The asset exists but is a scene object, so asking for a component gives null and not a
        // failed cast. Identifiers are also case-sensitive, as the next line shows.
        Assert.Null(map.GetMappedItem<Component>("hat"));
        Assert.Null(map.GetMappedItem<SceneObject>("Hat"));
    }

    [Fact]
    public void ToolsCanPointAtAnItemAndItsIcons()
    {
        var item = ContentJson.Read<ContentAssetRef>("""{ "Asset": "skins/skin_01" }""", "item");
        var icons = ContentJson.Read<ContentAssetIconRef>("""{ "IconSet": { "Icon": "icons/coin" } }""", "icons");
        Assert.Equal(("skin_01", "coin"), (item.Asset?.Info.AssetID, icons.IconSet.Icon?.Name));
    }

    [Fact]
    public void TheLevelToEditIsOnlyNoted()
    {
        // Checking for a forced level must neither start it nor clear the stored path.
        TemplatesAutoeditor.SetAutoeditingTemplate("levels/one");
        LevelAsset.CheckForcedLevel();
        Assert.Equal("levels/one", Preferences.GetString("ForcedEditingLevel", null));
    }
}
