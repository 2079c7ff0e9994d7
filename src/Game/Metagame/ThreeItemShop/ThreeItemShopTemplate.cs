using Art.Controls;
using Art.Rewards;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Metagame;

/// <summary>
/// The template of the three-item shop: three offers in a row, above the space that <see cref="ShopScene"/> fills. The screens before and
/// after it have their main buttons further down, so a click too many on one of those buys nothing.
/// </summary>
static class ThreeItemShopTemplate
{
    public const string View = Booth.Parts + "ShopView";

    const float SlotWidth = 212, SlotHeight = 320, ButtonWidth = 188, ButtonHeight = 88;

    public static void Build(ThreeItemShopScreenBase screen)
    {
        const float TitleY = -140, SlotsY = -400, FloorBelowStall = 80, SlotPitch = 232;
        var stage = Booth.CreateStage(screen.Transform, static paint => Fairground.Shop(paint, FloorBelowStall - ShopScene.GroundY));
        Booth.Title(stage, "FINE WARES", y: TitleY, fontSize: FontSizes.DisplayMedium);
        AddShadows(stage);
        var offers = Kit.Filling(stage, "Offers").AddComponent<CanvasGroup>();
        screen.slotsCanvasGroup = Kit.Filling(offers.Transform, "Slots").AddComponent<CanvasGroup>();
        screen.slots = [AddSlot(-SlotPitch), AddSlot(0), AddSlot(SlotPitch)];
        AddFarewell(screen, stage);
        screen.AddComponent<OffersDrop>(drop => drop.offers = offers);
        screen.shopViewPrefab = Assets.Load<ThreeItemShopView>(View)!;
        screen.moneyWidget = Booth.Money<CustomMoneyWidget>(screen.Transform);
        screen.buttonClose = Booth.CloseButton(screen.Transform);
        UiItemTemplate.AddSound(screen, "ShopkeeperGreeting", UiSoundTriggerType.OnEnable);

        ThreeItemShopRewardSlot AddSlot(float x)
        {
            var card = Kit.Group(screen.slotsCanvasGroup.Transform, "Slot", SlotWidth, SlotHeight).Put(x, SlotsY);
            return card.AddComponent<ThreeItemShopRewardSlot>(slot => FillSlot(slot, card));
        }
    }

    /// <summary>Of the stall and the hero in <see cref="ShopScene"/>.</summary>
    static void AddShadows(RectTransform stage)
    {
        const float StallWidth = 500, StallHeight = 40, StallX = 36, StallY = 4, HeroWidth = 130, HeroHeight = 26, HeroY = -32;
        Booth.Painted(stage, "Shadow", Fairground.Shadow, StallWidth, StallHeight)
            .Put(ShopScene.StallX + StallX, ShopScene.GroundY + StallY);
        Booth.Painted(stage, "Shadow", Fairground.Shadow, HeroWidth, HeroHeight).Put(ShopScene.HeroX, ShopScene.GroundY + HeroY);
    }

    /// <summary>A card with a gold frame if it costs coins, with a blue one if it costs a video.</summary>
    static void FillSlot(ThreeItemShopRewardSlot slot, RectTransform card)
    {
        const float ItemY = -142, ItemSize = 196, CoinsY = -112, CoinsSize = 140, AmountWidth = 170, AmountY = -98;
        card.AddComponent<Surface>(look => look.PaintCallback = static paint => Fairground.Card(paint, Tone.Wood));
        slot.commonButton = card.AddComponent<Button>();
        slot.priceOutline = AddOutline("Price Outline", static paint => Fairground.Card(paint, Tone.Gold));
        slot.adsOutline = AddOutline("Video Outline", static paint => Fairground.Card(paint, Tone.Water));

        var item = Kit.Group(card, "Item").At(Anchors.Top, 0, ItemY);
        slot.inventoryItemRoot = item.SceneObject;
        slot.rewardImage = Booth.RewardImage(item, ItemSize);
        var coins = Kit.Group(card, "Coins").At(Anchors.Top, 0, CoinsY);
        slot.ticketsRoot = coins.SceneObject;
        Booth.RewardImage(coins, CoinsSize);
        slot.textTicketsReward = Kit.Text(coins, "", TextStyles.Title.At(FontSizes.DisplaySmall), AmountWidth);
        slot.textTicketsReward.Rect.AnchoredPosition = new(0, AmountY);

        var price = AddFoot("Price");
        var video = AddFoot("Video");
        var notEnough = AddFoot("Not Enough");
        slot.priceButtonRoot = price.SceneObject;
        slot.adsButtonRoot = video.SceneObject;
        slot.notEnoughTicketsRoot = notEnough.SceneObject;
        slot.priceButton = Kit.Button(price, "", Tone.Gold, ButtonWidth, ButtonHeight);
        slot.rewardVideoButton = Widgets.VideoButton<RewardedVideoAdvertisingButton>(video, "GET", Tone.Go, ButtonWidth, ButtonHeight);
        var plate = Booth.Painted(notEnough, "Plate", static paint => Bevel.Draw(paint, paint.Area, 26, Tone.Stone, press: 1),
            ButtonWidth, ButtonHeight);
        slot.textPriceLabels = [AddPrice(slot.priceButton.Face(), Color.White), AddPrice(plate, Tone.Danger.Light)];
        slot.priceOpened = AddSold("SOLD");
        slot.adsOpened = AddSold("YOURS");
        slot.adsOutline.SetActive(false);
        Booth.Deactivate(video, notEnough, coins);
        UiItemTemplate.AddSound(slot.priceButton, "Buy");
        UiItemTemplate.AddSound(slot.commonButton, UiSoundSettings.DefaultButton);

        SceneObject AddOutline(string name, Action<Painter> look) => Booth.Painted(card, name, look, SlotWidth, SlotHeight).SceneObject;

        RectTransform AddFoot(string name) => Kit.Group(card, name).At(Anchors.Bottom, 0, 0);

        SceneObject AddSold(string word)
        {
            var foot = AddFoot(word);
            Kit.Ribbon(foot, word).Rect.LocalScale = new(1.45f);
            Booth.Deactivate(foot);
            return foot.SceneObject;
        }
    }

    static Label AddPrice(Transform face, Color color)
    {
        const float CoinSize = 46, CoinX = -48, Width = 96, X = 26;
        Kit.Icon(face, "coin", CoinSize).Rect.At(Anchors.Center, CoinX, 0);
        var price = Kit.Text(face, "", TextStyles.Button.In(color), Width);
        price.Rect.At(Anchors.Center, X, 0);
        return price;
    }

    static void AddFarewell(ThreeItemShopScreenBase screen, RectTransform stage)
    {
        const float Width = 500, Y = -360, ButtonY = -500;
        screen.continueCanvasGroup = Kit.Filling(stage, "Continue").AddComponent<CanvasGroup>();
        var panel = screen.continueCanvasGroup.Transform;
        Kit.Text(panel, "Come again!", TextStyles.Heading.At(FontSizes.DisplaySmall), Width).Put(0, Y);
        screen.continueButton = Booth.MainButton(panel, "CONTINUE");
        screen.continueButton.Put(0, ButtonY);
        Booth.Deactivate(panel);
    }
}
