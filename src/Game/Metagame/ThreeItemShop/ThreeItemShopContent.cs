using Engine;
using Engine.Animation;
using Engine.Interface;
using Gameplay;
using Modules.UiKit;

namespace Metagame;

/// <summary>The templates of the item store and its scene.</summary>
sealed class ThreeItemShopContent : ContentModule
{
    const string View = Booth.Parts + "ShopView";

    public override void Register()
    {
        UiItemTemplate.RegisterScreen<ThreeItemShopScreenBase>(UiScreenType.ThreeItemShop, BuildScreen);
        Assets.Register(View, MakeView);
    }

    static void BuildScreen(ThreeItemShopScreenBase screen)
    {
        var layout = new ThreeItemShopLayout(screen.Transform);
        screen.shopViewPrefab = Assets.Load<ThreeItemShopView>(View)!;
        screen.buttonClose = layout.Close;
        screen.moneyWidget = layout.Purse;
        screen.slots = [.. layout.Slots.Select(AddSlot)];
        screen.AddComponent<SaleTag>(sale =>
        {
            sale.slot = screen.slots[0];
            sale.regularSlot = screen.slots[1];
            sale.tag = layout.Sale;
            sale.regularPriceLabel = layout.RegularPrice;
        });
        screen.AddComponent<OffersRise>(rise => rise.offers = (RectTransform)layout.SlotsPanel.Transform);
        screen.slotsCanvasGroup = layout.SlotsPanel;
        screen.continueButton = layout.Continue;
        screen.continueCanvasGroup = layout.ContinuePanel;
        UiItemTemplate.AddSound(screen, "ShopkeeperGreeting", UiSoundTriggerType.OnEnable);
    }

    static ThreeItemShopRewardSlot AddSlot(ThreeItemShopLayout.Slot card) => card.Root.AddComponent<ThreeItemShopRewardSlot>(slot =>
    {
        slot.rewardImage = card.Picture;
        slot.commonButton = card.Whole;
        slot.priceOpened = card.PriceOpened;
        slot.priceButtonRoot = card.PriceRoot;
        slot.priceOutline = card.PriceOutline;
        slot.priceButton = card.Buy;
        slot.adsOpened = card.VideoOpened;
        slot.adsButtonRoot = card.VideoRoot;
        slot.adsOutline = card.VideoOutline;
        slot.rewardVideoButton = card.Video;
        slot.textPriceLabels = card.Prices;
        slot.textTicketsReward = card.Amount;
        slot.notEnoughTicketsRoot = card.NotEnough;
        slot.ticketsRoot = card.CoinsRoot;
        slot.inventoryItemRoot = card.ItemRoot;
        UiItemTemplate.AddSound(card.Buy, "Buy");
        UiItemTemplate.AddSound(card.Whole, UiSoundSettings.DefaultButton);
    });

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
