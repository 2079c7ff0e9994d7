using Art;
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>Builds the kit's widgets for screens, in the look of the game. Place them with their Rect, like other controls.</summary>
public static class Widgets
{
    internal const string Coin = "Widgets/Coin";

    /// <summary>The sorting order of flying coins, relative to their screen's.</summary>
    const int FlightOrder = 50;

    const float MoneyWidth = 186;

    /// <summary>A currency counter into which coins can fly.</summary>
    public static MoneyWidget Money(Transform parent, string icon = "coin", float width = MoneyWidth) =>
        Money<MoneyWidget>(parent, icon, width);

    /// <summary>The same for a subclass of the widget.</summary>
    public static T Money<T>(Transform parent, string icon = "coin", float width = MoneyWidth) where T : MoneyWidget, new()
    {
        var counter = Kit.Counter(parent, icon, "0", width: width);
        return counter.AddComponent<T>(money =>
        {
            money.moneyText = counter.Amount;
            money.currencyIcon = counter.Icon;
            money.bounceRoot = counter.Transform;
            money.visualMoneyPrefab = Assets.Load<SceneObject>(Coin)!;
            money.flightRoot = Kit.Group(counter.Transform, "Flight");
            money.flightRoot.SceneObject.Layer = Layers.Interface;
            money.flightRoot.AddComponent<Canvas>(canvas =>
            {
                canvas.OverridesSorting = true;
                canvas.SortingOrder = FlightOrder;
            });
            RelativeSortingOrder.AddDynamic(money.flightRoot.SceneObject, FlightOrder);
            money.flightSoundPlayer = counter.AddComponent<UiSoundPlayer>(player =>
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
        const float FontShare = .84f, LabelMargin = 10;
        var bar = Kit.Panel(parent, Surfaces.Groove, width, height, "Progress");
        var color = tone ?? Tone.Go;
        var fill = Kit.Panel(bar.Transform, paint => Art.Controls.BarGraphic.DrawFill(paint, paint.Area, color), name: "Fill");
        fill.Rect.Fill();
        var label = Kit.Text(bar.Transform, "", TextStyles.Count.At(height * FontShare), width - 2 * LabelMargin);
        return bar.AddComponent<ProgressBar>(progress =>
        {
            progress.fillTransform = fill.Rect;
            progress.fillImage = fill;
            progress.progressValueLabel = label;
            // The fill is never narrower than its round ends.
            progress.minAnchor = height / width;
            progress.isWholeProgressValue = true;
            progress.shouldDisableFillOnZeroProgress = true;
            progress.Progress = 0;
        });
    }

    /// <summary>A rewarded-video button, with the spinner and countdown that it shows while it waits for a video.</summary>
    public static T VideoButton<T>(Transform parent, string text, Tone? tone = null, float width = 300, float height = 84)
        where T : SingleRewardedVideoButton, new()
    {
        var root = Kit.Group(parent, "Video", width, height);
        return root.AddComponent<T>(offer => AddVideoButton(offer, root, text, tone, width, height));
    }

    /// <summary>The same for a placement that may also give its reward for free, or offer no video at all.</summary>
    /// <param name="parent">The parent transform.</param>
    /// <param name="text">The label of the video button.</param>
    /// <param name="freeText">The label of the button that gives the reward without a video.</param>
    /// <param name="skipText">The label of the buttons that decline the offer.</param>
    public static CompositeRewardedVideoButton VideoOffer(Transform parent, string text, string freeText, string skipText)
    {
        const float Width = 420, Height = 104, SkipWidth = 224, SkipHeight = 72, SkipGap = 22;
        var root = Kit.Group(parent, "Offer", Width, Height + SkipGap + SkipHeight);
        return root.AddComponent<CompositeRewardedVideoButton>(offer =>
        {
            AddVideoButton(offer, root, text, Tone.Go, Width, Height);
            offer.rewardButton!.Rect.At(Anchors.Top, 0, -Height / 2);
            offer.freeRewardButton = Kit.MainButton(root, freeText, Width, Height);
            offer.freeRewardButton.Rect.At(Anchors.Top, 0, -Height / 2);
            offer.compositeSkipButton = Kit.MainButton(root, skipText, Width, Height);
            offer.compositeSkipButton.Rect.At(Anchors.Top, 0, -Height / 2);
            offer.skipButton = Kit.Button(root, skipText, Tone.Night, SkipWidth, SkipHeight);
            offer.skipButton.Rect.At(Anchors.Bottom, 0, SkipHeight / 2);
            offer.rewardButtonComponent = offer.rewardButton.SceneObject;
            offer.secondaryButtonComponent = offer.skipButton.SceneObject;
            offer.freeRewardButtonComponent = offer.freeRewardButton.SceneObject;
            offer.compositeSkipButtonComponent = offer.compositeSkipButton.SceneObject;
        });
    }

    static void AddVideoButton(SingleRewardedVideoButton offer, Transform root, string text, Tone? tone, float width, float height)
    {
        const float IconShare = .62f, SpinnerScale = 1.1f, CounterShare = .46f, SideMargin = 20, Spacing = 12;
        float size = height * IconShare;
        var button = Kit.Button(root, text, tone, width, height);
        var row = Kit.Group(button.Face(), "Row").Fill(SideMargin, 0, SideMargin, 0);
        row.AddComponent<HorizontalLayoutGroup>(group =>
        {
            group.Spacing = Spacing;
            group.Alignment = Anchors.Center;
            group.SizesWidth = true;
        });
        var mark = Kit.Group(row, "Mark", size, size);
        mark.AddComponent<LayoutElement>(element => element.PreferredWidth = size);
        button.Caption().Transform.SetParent(row, false);

        var videoIcon = Kit.Icon(mark, "video", size);
        var loader = Kit.Group(mark, "Loader", size, size);
        Kit.Icon(loader, "loading", size * SpinnerScale).Spins(degreesPerSecond: 240);
        var seconds = Kit.Text(loader, "", TextStyles.Count.At(size * CounterShare), size);
        loader.SceneObject.SetActive(false);
        offer.rewardButton = button;
        offer.counter = seconds;
        offer.videoImageComponent = videoIcon.SceneObject;
        offer.advertisingLoaderComponent = loader.SceneObject;
    }
}
