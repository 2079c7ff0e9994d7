using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Two cards side by side that offer more of a currency: for a video, and for gems.</summary>
public sealed class OfferLayout
{
    const float CardWidth = 326, CardGap = 24, Height = 108, ButtonWidth = 180, ButtonHeight = 74;

    readonly string icon, amountPrefix;

    /// <param name="parent">The parent transform.</param>
    /// <param name="icon">The icon of the offered currency.</param>
    /// <param name="amountPrefix">Shown before each amount, for a screen that writes bare numbers.</param>
    public OfferLayout(Transform parent, string icon, string amountPrefix = "")
    {
        this.icon = icon;
        this.amountPrefix = amountPrefix;
        Root = Kit.Group(parent, "Offers", 2 * CardWidth + CardGap, Height);
        VideoCard = AddCard("Video").At(Anchors.Left, CardWidth / 2, 0);
        Ready = Kit.Filling(VideoCard, "Ready");
        VideoGoods = AddGoods(Ready);
        Video = Widgets.VideoButton<SingleRewardedVideoButton>(Ready, "FREE", Tone.Go, ButtonWidth, ButtonHeight);
        PlaceButton((RectTransform)Video.Transform);

        Cooldown = Kit.Filling(VideoCard, "Waiting");
        CooldownGoods = AddGoods(Cooldown);
        CooldownTime = LayoutParts.CooldownLabel(Cooldown, ButtonWidth, ButtonHeight);
        PlaceButton(CooldownTime.ParentRect());
        Cooldown.SceneObject.SetActive(false);

        Purchase = AddCard("Purchase").At(Anchors.Right, -CardWidth / 2, 0).AddComponent<Button>();
        PurchaseGoods = AddGoods(Purchase.Rect);
        Price = AddPrice(Purchase);
    }

    public RectTransform Root { get; }

    public RectTransform VideoCard { get; }
    public RectTransform Ready { get; }
    public SingleRewardedVideoButton Video { get; }
    public Goods VideoGoods { get; }

    /// <summary>Replaces <see cref="Ready"/> until the next video is available.</summary>
    public RectTransform Cooldown { get; }
    public Goods CooldownGoods { get; }
    public Label CooldownTime { get; }

    /// <summary>The whole second card, so that deactivating the button hides all of it.</summary>
    public Button Purchase { get; }
    public Goods PurchaseGoods { get; }
    public Label Price { get; }

    static void PlaceButton(RectTransform button)
    {
        const float Margin = 16, Y = 4;
        button.At(Anchors.Right, -ButtonWidth / 2 - Margin, Y);
    }

    /// <summary>The part of the card that looks and moves like a button.</summary>
    static Label AddPrice(Button card)
    {
        const float IconSize = 52, IconX = 52, TextLeft = 76, TextRight = 22;
        var block = Kit.Group(card.Rect, "Price", ButtonWidth, ButtonHeight);
        PlaceButton(block);
        var top = Kit.Filling(block, "Face");
        var face = block.AddComponent<BlockFace>(created => created.Top = top);
        card.AddComponent<ButtonFeedback>(feedback =>
        {
            feedback.Control = card;
            feedback.Face = face;
        });
        Kit.Icon(top, CurrencyBarLayout.Gems, IconSize).Rect.At(Anchors.Left, IconX, 0);
        var price = Kit.Text(top, "", TextStyles.Button);
        price.Rect.Fill(TextLeft, 0, TextRight, 0);
        return price;
    }

    RectTransform AddCard(string name) => Kit.Panel(Root, Surfaces.Sheet, CardWidth, Height, name).Rect;

    Goods AddGoods(RectTransform card)
    {
        const float IconSize = 88, IconX = 50, IconY = 18, AmountWidth = 100, AmountHeight = 46, AmountX = 62, AmountY = -24;
        var image = Kit.Icon(card, icon, IconSize);
        image.Rect.At(Anchors.Left, IconX, IconY);
        var amount = Kit.Group(card, "Amount", AmountWidth, AmountHeight).At(Anchors.Left, AmountX, AmountY);
        amount.AddComponent<HorizontalLayoutGroup>(row =>
        {
            row.Alignment = Anchors.Right;
            row.SizesWidth = true;
        });
        if (amountPrefix != "") Kit.Text(amount, amountPrefix, TextStyles.Heading.At(FontSizes.XLarge));
        return new(image, Kit.Text(amount, "", TextStyles.Heading.At(FontSizes.XLarge)));
    }

    /// <summary>What a card offers.</summary>
    public sealed record Goods(Image Icon, Label Amount);
}
