using Art;
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>Builds the kit's widgets for screens, in the look of the game. Place them with their Rect, like other controls.</summary>
public static class Widgets
{
    internal const string Coin = "Widgets/Coin";

    /// <summary>Of flying coins, above their screen.</summary>
    const int FlightOrder = 50;

    /// <summary>A purse into which coins can fly.</summary>
    public static MoneyWidget Money(Transform parent, string icon = "coin", float width = 186) => Money<MoneyWidget>(parent, icon, width);

    /// <summary>The same for a kind of its own.</summary>
    public static T Money<T>(Transform parent, string icon = "coin", float width = 186) where T : MoneyWidget, new()
    {
        var purse = Kit.Counter(parent, icon, "0", width: width);
        return purse.AddComponent<T>(money =>
        {
            money.moneyText = purse.Amount;
            money.currencyIcon = purse.Icon;
            money.bounceRoot = purse.Transform;
            money.visualMoneyPrefab = Assets.Load<SceneObject>(Coin)!;
            money.flightRoot = Kit.Group(purse.Transform, "Flight");
            money.flightRoot.SceneObject.Layer = Layers.Interface;
            money.flightRoot.AddComponent<Canvas>(canvas =>
            {
                canvas.OverridesSorting = true;
                canvas.SortingOrder = FlightOrder;
            });
            money.flightRoot.AddComponent<RelativeSortingOrder>(order => (order.order, order.isDynamic) = (FlightOrder, true));
            money.flightSoundPlayer = purse.AddComponent<UiSoundPlayer>(player =>
            {
                player.uiType = UiSoundPlayer.UiType.Preset;
                player.presetId = "CoinFlight";
                player.trigger = UiSoundTriggerType.None;
            });
        });
    }

    /// <summary>A bar with a number on it.</summary>
    public static ProgressBar Progress(Transform parent, Tone? tone = null, float width = 300, float height = 36)
    {
        var bar = Kit.Ground(parent, Surfaces.Groove, width, height, "Progress");
        var color = tone ?? Tone.Go;
        var fill = Kit.Ground(bar.Transform, paint => Art.Controls.BarGraphic.DrawFill(paint, paint.Area, color), name: "Fill");
        fill.Rect.Fill();
        var label = Kit.Text(bar.Transform, "", TextStyles.Count.At(height * .84f), width - 20);
        return bar.AddComponent<ProgressBar>(made =>
        {
            made.fillTransform = fill.Rect;
            made.fillImage = fill;
            made.progressValueLabel = label;
            // The fill is never narrower than its round ends.
            made.minAnchor = height / width;
            made.isWholeProgressValue = true;
            made.shouldDisableFillOnZeroProgress = true;
            made.Progress = 0;
        });
    }

    /// <summary>A button that leads to a video, with room for the wait until there is one.</summary>
    public static T VideoButton<T>(Transform parent, string text, Tone? tone = null, float width = 300, float height = 84)
        where T : SingleRewardedVideoButton, new()
    {
        var at = Kit.Group(parent, "Video", width, height);
        return at.AddComponent<T>(offer => Fill(offer, at, text, tone, width, height));
    }

    /// <summary>The same for a placement that may also give its reward for nothing, or offer no video at all.</summary>
    /// <param name="parent">Above it.</param>
    /// <param name="text">What the video earns.</param>
    /// <param name="freeText">The same without a video.</param>
    /// <param name="skipText">Declines the offer.</param>
    public static CompositeRewardedVideoButton VideoOffer(Transform parent, string text, string freeText, string skipText)
    {
        const float width = 420, height = 104;
        var at = Kit.Group(parent, "Offer", width, height + 94);
        return at.AddComponent<CompositeRewardedVideoButton>(offer =>
        {
            Fill(offer, at, text, Tone.Go, width, height);
            offer.rewardButton!.Rect.At(Anchors.Top, 0, -height / 2);
            offer.freeRewardButton = Kit.MainButton(at, freeText, width, height);
            offer.freeRewardButton.Rect.At(Anchors.Top, 0, -height / 2);
            offer.compositeSkipButton = Kit.MainButton(at, skipText, width, height);
            offer.compositeSkipButton.Rect.At(Anchors.Top, 0, -height / 2);
            offer.skipButton = Kit.Button(at, skipText, Tone.Night, 224, 72);
            offer.skipButton.Rect.At(Anchors.Bottom, 0, 36);
            offer.rewardButtonComponent = offer.rewardButton.SceneObject;
            offer.secondaryButtonComponent = offer.skipButton.SceneObject;
            offer.freeRewardButtonComponent = offer.freeRewardButton.SceneObject;
            offer.compositeSkipButtonComponent = offer.compositeSkipButton.SceneObject;
        });
    }

    static void Fill(SingleRewardedVideoButton offer, Transform at, string text, Tone? tone, float width, float height)
    {
        float size = height * .62f;
        var button = Kit.Button(at, text, tone, width, height);
        var row = Kit.Group(button.GetComponent<BlockFace>()!.Top!, "Row").Fill(20, 0, 20, 0);
        row.AddComponent<HorizontalLayoutGroup>(group =>
        {
            group.Spacing = 12;
            group.Alignment = Anchors.Center;
            group.SizesWidth = true;
        });
        var mark = Kit.Group(row, "Mark", size, size);
        mark.AddComponent<LayoutElement>(element => element.PreferredWidth = size);
        button.GetComponent<PressLook>()!.Label!.Transform.SetParent(row, false);

        var picture = Kit.Icon(mark, "video", size);
        var loader = Kit.Group(mark, "Loader", size, size);
        Kit.Icon(loader, "loading", size * 1.1f).AddComponent<Rotator>(turning =>
        {
            turning.speed = new(0, 0, -240);
            turning.IsUnscaled = true;
        });
        var seconds = Kit.Text(loader, "", TextStyles.Count.At(size * .46f), size);
        loader.SceneObject.SetActive(false);
        offer.rewardButton = button;
        offer.counter = seconds;
        offer.videoImageComponent = picture.SceneObject;
        offer.advertisingLoaderComponent = loader.SceneObject;
    }
}

sealed class WidgetsContent : ContentModule
{
    public override void Register() => Assets.Register(Widgets.Coin, static () =>
    {
        var coin = RectTransform.Make("Coin");
        coin.AddComponent<Image>(image => image.IsHitTestable = false);
        return coin.SceneObject;
    });
}
