using Engine;
using Engine.Animation;
using Modules.UiKit;

namespace UiKit.Tests.Rewards;

/// <summary>The kit's own scene view of the shop, whose entrance the game replaces.</summary>
public sealed class ShopViewTests : WorldTest
{
    static Animator Actor(string name, string controller)
    {
        var actor = EngineObject.Instantiate(Assets.Load<Animator>($"Rigs/{name}")!);
        actor.Controller = Assets.Load<AnimatorController>($"Animation/{controller}");
        return actor;
    }

    [Fact]
    public void TheCustomerWalksInGreetsAndFidgets()
    {
        var player = Actor("Traveller", "HeroShopping");
        var seller = Actor("Shopkeeper", "ShopkeeperSelling");
        new SceneObject("View").AddComponent<ThreeItemShopView>(view =>
        {
            view.player = player;
            view.seller = seller;
        });
        Play(.2f);
        Assert.Equal("Walk", player.State!.Name);
        Assert.InRange(player.Transform.LocalPosition.Z, -1, -.1f);
        Play(.7f);
        Assert.Equal(("Welcome", "Welcome", Vector3.Zero), (player.State.Name, seller.State!.Name, player.Transform.LocalPosition));

        float waited = 0;
        for (; player.State.Name != "Variance" && waited < 12; waited += .1f) Play(.1f);
        Assert.InRange(waited, 7.5f, 11.2f);
    }
}
