using Engine;
using Metagame;
using Modules.UiKit;

namespace Showcases.Pack;

/// <summary>The three-item shop of the pack's showcase game: the game's screen, with a customer who needs no running game.</summary>
static class PackStore
{
    public static void Register(UiScreenManager screens)
    {
        var screen = Assets.Load<ThreeItemShopScreenBase>(UiItemTemplate.Screens + UiScreenType.ThreeItemShop)!;
        screen.shopViewPrefab = Template.Make(MakeView).GetComponent<ThreeItemShopView>()!;
        screens.ItemsPrefabs[UiScreenType.ThreeItemShop] = screen;
    }

    static SceneObject MakeView()
    {
        var scene = new ShopScene();
        scene.Root.AddComponent<ThreeItemShopView>(view =>
        {
            view.seller = scene.Seller;
            view.player = Booth.Actor(scene.CharacterRoot, "Traveller", "HeroShopping");
        });
        return scene.Root;
    }
}
