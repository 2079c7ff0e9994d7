using Engine;
using Engine.Animation;
using Gameplay;
using Modules.UiKit;

namespace Metagame;

/// <summary>The templates of the item store and its scene.</summary>
sealed class ThreeItemShopContent : ContentModule
{
    public override void Register()
    {
        UiItemTemplate.RegisterScreen<ThreeItemShopScreenBase>(UiScreenType.ThreeItemShop, ThreeItemShopTemplate.Build);
        Assets.Register(ThreeItemShopTemplate.View, MakeView);
    }

    static SceneObject MakeView()
    {
        var scene = new ShopScene();
        scene.Root.AddComponent<CustomThreeItemShopView>(view =>
        {
            view.seller = scene.Seller;
            view.CharacterRoot = scene.CharacterRoot;
            view.threeItemShopAnimatorController = Assets.Load<AnimatorController>(ShopScene.HeroAnimator)!;
            view.poofFx = Assets.Load<SceneObject>(HeroEffectsContent.Poof)!;
        });
        return scene.Root;
    }
}
