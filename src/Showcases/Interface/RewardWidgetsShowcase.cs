/*
 * Puts the money counter, bars, video buttons and a countdown on one page and lets them work
 * together. Build starts the services and the ads, locks rewarded videos, and passes the one money
 * widget to AddBars and AddVideos, so that both pay into the same counter. Payment follows events:
 * the end of a coin flight, or a video that reports success. The timer stands apart from the rest.
 */
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.General.Abstraction;
using Modules.UiKit;
using Showcases.Advertising;
using static Showcases.ShowcasePage;

namespace Showcases;

/// <summary>The kit's reward widgets: the money counter, progress bars, a countdown, and video buttons in each of their states.</summary>
public sealed class RewardWidgetsShowcase : Showcase
{
    const int CoinsForVideo = 50;

    public override void Build()
    {
        KitServices.Start();
        var ads = ShowcaseAds.Start();
        // Rewarded videos start out locked. The lock is held under Name, and the switch in
        // AddVideos has to use the same name to lift it.
        ads.LockAd(AdModule.RewardedVideo, Name);

        var canvas = Canvas.Make("Rewards");
        AddBackdrop(canvas);
        var stage = Kit.DesignFrame(canvas.Transform);
        var money = Widgets.Money(stage);
        Put(money, 600, 70);
        money.Initialize(120);
        AddBars(stage, money);
        AddVideos(stage, money, ads);
        AddTimer(stage);
    }

    static void AddBars(RectTransform stage, MoneyWidget money)
    {
        Put(Kit.Panel(stage, Surfaces.Sheet, 660, 250), 360, 270);
        var bar = Widgets.Progress(stage, Tone.Gold, 560);
        Put(bar, 360, 192);
        var levels = Widgets.Progress(stage, Tone.Go, 560);
        Put(levels, 360, 250);
        levels.MaxProgressValue = 10;
        levels.Progress = .7f;
        var collect = Kit.Button(stage, "{coin} +20", Tone.Gold, 240, 76);
        Put(collect, 360, 334);
        collect.Clicked += () =>
        {
            money.CreateVisualMoney(collect.Transform);
            // Each press adds a fifth; a press on a full bar empties it.
            bar.Progress = bar.Progress >= 1 ? 0 : bar.Progress + .2f;
        };
        // The coins count when the flight ends, not at the press. The 20 has to agree with the
        // button's caption.
        money.OnFlightEnd += () => money.SetValueWithBounce(money.MoneyCount + 20);
    }

    /// <summary>
    /// Not static like its neighbours, because it locks and unlocks the videos under the showcase's
    /// Name.
    /// </summary>
    void AddVideos(RectTransform stage, MoneyWidget money, ShowcaseAds ads)
    {
        Put(Kit.Panel(stage, Surfaces.Sheet, 660, 190), 360, 528);
        Put(Kit.Text(stage, "There are videos", TextStyles.Label, 300), 230, 480);
        var hasVideos = Kit.Switch(stage);
        Put(hasVideos, 560, 480);
        // On lifts the lock that Build has set, and off puts it back.
        hasVideos.Changed += isOn =>
        {
            if (isOn) ads.UnlockAd(AdModule.RewardedVideo, Name);
            else ads.LockAd(AdModule.RewardedVideo, Name);
        };
        // The caption is written out by hand, so it has to change together with CoinsForVideo.
        var video = Widgets.VideoButton<RewardedVideoAdvertisingButton>(stage, "+50", Tone.Water);
        Put(video, 360, 568);
        video.Initialize(RewardedVideoPlacements.ResultCoins);
        video.OnRewardedVideoButtonShow += result => Pay(result);

        (string Placement, RewardedVideoShowingAdsState Offer)[] offers =
        [
            ("video", RewardedVideoShowingAdsState.Rewarded), ("free", RewardedVideoShowingAdsState.FreeReward),
            ("none", RewardedVideoShowingAdsState.None),
        ];
        // Index of the offer on display, shared with Next.
        int shown = 0;
        var offer = Widgets.VideoOffer(stage, "CLAIM ×2", "CLAIM", "No, thanks");
        Put(offer, 360, 790);
        // The states are stored before the offer is initialized with one of these placements.
        foreach (var (placement, state) in offers) ads.Offers[placement] = state;
        offer.Initialize(offers[shown].Placement);
        offer.OnRewardedVideoButtonShow += (_, result, _) => Pay(result);
        offer.OnSkipButtonClick += Next;

        void Pay(AdActionResultType result)
        {
            // Both video widgets end up here; a result other than Success pays nothing.
            if (result != AdActionResultType.Success) return;
            money.SetValueWithBounce(money.MoneyCount + CoinsForVideo);
        }

        // Skipping moves on in a circle: video, free, none, and video again.
        void Next() => offer.Initialize(offers[shown = (shown + 1) % offers.Length].Placement);
    }

    static void AddTimer(RectTransform stage)
    {
        Put(Kit.Panel(stage, Surfaces.Sheet, 660, 150), 360, 1010);
        var label = Kit.Text(stage, "", TextStyles.Label.At(38), 560);
        Put(label, 360, 1008);
        var timer = stage.AddComponent<TimerService>().CreateTimer("offer", 90, 1);
        // Both handlers are attached before Start, so no tick is missed. The label stays empty
        // until the first one.
        timer.onTimerTicked += () => label.Text = $"Offer ends in {timer.RemainingTime.ToTimeString()}";
        timer.onTimerFinished += () => label.Text = "The offer is over";
        timer.Start();
    }
}
