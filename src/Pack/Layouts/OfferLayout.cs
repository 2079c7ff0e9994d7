using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Two cards side by side that offer more of a currency: for a video, and for gems.</summary>
public sealed class OfferLayout
{
    const float CardWidth = 326, Height = 108, ButtonWidth = 180, ButtonHeight = 74;

    readonly string icon, sign;

    /// <param name="parent">Above it.</param>
    /// <param name="icon">Of the currency.</param>
    /// <param name="sign">Stands before the amounts, for those that are written as bare numbers.</param>
    public OfferLayout(Transform parent, string icon, string sign = "")
    {
        this.icon = icon;
        this.sign = sign;
        Root = Kit.Group(parent, "Offers", 2 * CardWidth + 24, Height);
        VideoCard = AddCard("Video", Anchors.Left, 1);
        Ready = Kit.Filling(VideoCard, "Ready");
        (VideoIcon, VideoAmount) = AddGoods(Ready);
        Video = Widgets.VideoButton<SingleRewardedVideoButton>(Ready, "FREE", Tone.Go, ButtonWidth, ButtonHeight);
        Place((RectTransform)Video.Transform);

        Waiting = Kit.Filling(VideoCard, "Waiting");
        (_, WaitingAmount) = AddGoods(Waiting);
        WaitingTime = Fittings.Cooldown(Waiting, ButtonWidth, ButtonHeight);
        Place(WaitingTime.Holder());
        Waiting.SceneObject.SetActive(false);

        Purchase = AddCard("Purchase", Anchors.Right, -1).AddComponent<Button>();
        (PurchaseIcon, PurchaseAmount) = AddGoods(Purchase.Rect);
        var block = Kit.Group(Purchase.Rect, "Price", ButtonWidth, ButtonHeight);
        Place(block);
        var top = Kit.Filling(block, "Face");
        var face = block.AddComponent<BlockFace>(made => made.Top = top);
        Purchase.AddComponent<ButtonFeedback>(look => (look.Control, look.Face) = (Purchase, face));
        Kit.Icon(top, CurrencyBarLayout.Gems, 52).Rect.At(Anchors.Left, 52, 0);
        Price = Kit.Text(top, "", TextStyles.Button.At(38));
        Price.Rect.Fill(76, 0, 22, 0);
    }

    public RectTransform Root { get; }

    public RectTransform VideoCard { get; }
    public RectTransform Ready { get; }
    public SingleRewardedVideoButton Video { get; }
    public Image VideoIcon { get; }
    public Label VideoAmount { get; }

    /// <summary>Takes the place of <see cref="Ready"/> until there is a video again.</summary>
    public RectTransform Waiting { get; }
    public Label WaitingAmount { get; }
    public Label WaitingTime { get; }

    /// <summary>The whole second card, so that all of it goes when the button is switched off.</summary>
    public Button Purchase { get; }
    public Image PurchaseIcon { get; }
    public Label PurchaseAmount { get; }
    public Label Price { get; }

    RectTransform AddCard(string name, Vector2 side, int inwards) =>
        Kit.Panel(Root, Surfaces.Sheet, CardWidth, Height, name).Rect.At(side, inwards * CardWidth / 2, 0);

    static void Place(RectTransform button) => button.At(Anchors.Right, -ButtonWidth / 2 - 16, 4);

    (Image, Label) AddGoods(RectTransform card)
    {
        var picture = Kit.Icon(card, icon, 88);
        picture.Rect.At(Anchors.Left, 50, 18);
        var row = Kit.Group(card, "Amount", 100, 46).At(Anchors.Left, 62, -24);
        row.AddComponent<HorizontalLayoutGroup>(line => (line.Alignment, line.SizesWidth) = (Anchors.Right, true));
        if (sign != "") Kit.Text(row, sign, TextStyles.Heading.At(38));
        return (picture, Kit.Text(row, "", TextStyles.Heading.At(38)));
    }
}
