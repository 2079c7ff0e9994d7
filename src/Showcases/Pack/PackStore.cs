using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Showcases.Pack;

/// <summary>The three-item shop of the pack's showcase game: the game's screen, with a customer who needs no running game.</summary>
static class PackStore
{
    const float StallX = 72, HeroX = -238, GroundY = -1140, Scale = 188, Tilt = 12, HeroDepth = -.8f, HeroTurn = -12;

    public static void Register(UiScreenManager screens)
    {
        var screen = Assets.Load<ThreeItemShopScreenBase>(UiItemTemplate.Screens + UiScreenType.ThreeItemShop)!;
        screen.shopViewPrefab = Template.Make("Store Scene", static root => BuildView(root)).GetComponent<ThreeItemShopView>()!;
        screens.ItemsPrefabs[UiScreenType.ThreeItemShop] = screen;
    }

    static void BuildView(SceneObject root)
    {
        var canvas = Canvas.Make("Canvas", UiRoot.ScreenOrder, root.Transform);
        canvas.FillsWindow = true;
        var floor = Booth.ModelRoot(Kit.Group(Kit.DesignFrame(canvas.Transform), "Ground").Put(StallX, GroundY), Scale, Tilt);
        var seller = Booth.AddStall(floor);
        var customer = Booth.Actor(floor, "Traveller", "HeroShopping");
        customer.Transform.LocalPosition = new((HeroX - StallX) / Scale, 0, HeroDepth);
        customer.Transform.LocalAngles = new(0, HeroTurn, 0);
        root.AddComponent<ThreeItemShopView>(view =>
        {
            view.seller = seller;
            view.player = customer;
        });
    }
}
