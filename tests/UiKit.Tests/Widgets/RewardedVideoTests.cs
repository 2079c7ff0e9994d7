using Engine;
using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit;

namespace UiKit.Tests.Widgets;

public sealed class RewardedVideoTests : KitTest
{
    readonly FakeAdvertisingManager ads = new();
    readonly Canvas canvas;

    public RewardedVideoTests()
    {
        canvas = Canvas.Make("Canvas");
        Services.CreateServiceSingleton<IAdvertisingManager, FakeAdvertisingManager>(ads);
    }

    [Fact]
    public void ItCountsDownAndAsksOnceThereIsAVideo()
    {
        var results = new List<AdActionResultType>();
        var offer = Modules.UiKit.Widgets.VideoButton<RewardedVideoAdvertisingButton>(canvas.Transform, "More");
        offer.Initialize("place");
        offer.OnRewardedVideoButtonShow += results.Add;
        ads.Answer = AdActionResultType.NotAvailable;
        Press(offer.rewardButton!);
        Assert.True(offer.advertisingLoaderComponent.IsActive && offer.rewardButton!.Interactable);
        Assert.Equal("9", offer.counter.Text);
        Play(4);
        Assert.Equal("5", offer.counter.Text);
        Play(7);
        Assert.False(offer.counter.SceneObject.IsActive);
        Assert.Equal(1, ads.Requests);
        ads.Answer = AdActionResultType.Success;
        Play();
        Assert.Equal([AdActionResultType.NotAvailable, AdActionResultType.Success], results);
        Assert.True(offer.videoImageComponent.IsActive && offer.counter.SceneObject.ActiveSelf);

        ads.Answer = AdActionResultType.Error;
        Press(offer.rewardButton!);
        offer.StopRewardRequest();
        ads.Answer = AdActionResultType.Success;
        Play(1);
        Assert.Equal(3, ads.Requests);
    }

    [Fact]
    public void WithoutANetworkItSaysSoOnce()
    {
        var offer = Modules.UiKit.Widgets.VideoButton<SingleRewardedVideoButton>(canvas.Transform, "More");
        offer.Initialize("place");
        ads.Answer = AdActionResultType.NoInternet;
        Press(offer.rewardButton!);
        Press(offer.rewardButton!);
        Assert.Single(Ui.PopupManager.ActiveItems);
        Assert.True(IsOpen(UiPopupType.NoInternet));
        Assert.True(offer.videoImageComponent.IsActive);
    }

    [Theory]
    [InlineData(RewardedVideoShowingAdsState.Rewarded, "video decline")]
    [InlineData(RewardedVideoShowingAdsState.FreeReward, "free")]
    [InlineData(RewardedVideoShowingAdsState.None, "go on")]
    public void APlacementDecidesWhatIsOffered(RewardedVideoShowingAdsState state, string expected)
    {
        ads.Offers["place"] = state;
        var offer = Modules.UiKit.Widgets.VideoOffer(canvas.Transform, "Video", "Free", "Skip");
        offer.Initialize("place");
        (string Name, Button Button)[] buttons =
        [
            ("video", offer.rewardButton!), ("free", offer.freeRewardButton),
            ("go on", offer.compositeSkipButton), ("decline", offer.skipButton!),
        ];
        Assert.Equal(expected, string.Join(" ", buttons.Where(one => one.Button.SceneObject.IsActive).Select(one => one.Name)));

        var heard = new List<object>();
        offer.OnSkipButtonClick += () => heard.Add("skip");
        offer.OnRewardedVideoButtonShow += (offered, result, reward) => heard.Add((offered, result, reward));
        foreach (var (_, button) in buttons) if (button.SceneObject.IsActive) Press(button);
        object paid = (state, AdActionResultType.Success, 50f);
        Assert.Equal(state switch
        {
            RewardedVideoShowingAdsState.Rewarded => [paid, "skip"],
            RewardedVideoShowingAdsState.FreeReward => [paid],
            _ => ["skip"],
        }, heard);
    }

    [Theory]
    [InlineData(RewardedVideoShowingAdsState.Rewarded, true, true, false)]
    [InlineData(RewardedVideoShowingAdsState.FreeReward, false, false, true)]
    [InlineData(RewardedVideoShowingAdsState.None, false, true, false)]
    public void APlainButtonShowsItsPartsByTheOffer(RewardedVideoShowingAdsState state, bool video, bool second, bool free)
    {
        ads.Offers["place"] = state;
        var offer = Template.Make(() =>
        {
            var button = Modules.UiKit.Widgets.VideoButton<RewardedVideoButton>(RectTransform.Make("Root"), "More");
            button.freeRewardButton = RectTransform.Make("Free", button.Transform).AddComponent<Button>();
            button.rewardButtonComponent = button.rewardButton!.SceneObject;
            button.secondaryButtonComponent = new("Second", button.Transform);
            button.freeRewardButtonComponent = button.freeRewardButton.SceneObject;
            return button.Transform.Parent!.SceneObject;
        }).GetComponentInChildren<RewardedVideoButton>(includeInactive: true)!;
        offer.Initialize("place");
        SceneObject?[] parts = [offer.rewardButtonComponent, offer.secondaryButtonComponent, offer.freeRewardButtonComponent];
        Assert.Equal([video, second, free], parts.Select(part => part!.ActiveSelf));
    }
}
