/*
 * Runs the simulated ads through the ad manager on the editor's overlay, then checks the banner's
 * layout by itself. The first test starts the manager once, shows four full-screen ads in a row
 * and compares the answers they leave.
 */
using Engine;
using Modules.Advertising.Simulator;
using Modules.General.Abstraction;
using Showcases.Advertising;
using static Modules.Advertising.Simulator.CustomBannerSettings;
using static Modules.General.Abstraction.AdActionResultType;

namespace ServiceTests;

public sealed class SimulatorTests : AdTest
{
    static AdvertisingEditorCanvas Overlay => AdvertisingEditorCanvas.Instance;

    [Fact]
    public void FakeAdsCloseByTheirRules()
    {
        Rules.delayBetweenInterstitials = 0;
        Start([new SupportedAdSimulator()]);
        WaitUntil(() => Ads.HasModule(AdModule.Banner));
        PlayUntil(() => Ads.IsBannerShowing && Ads.IsRewardedVideoAvailable(""));

        // Escape after 1 second answers Success, the button after 10 seconds Skip and after 16
        // seconds Success. The interstitial, closed after 5.5 seconds, answers Skip.
        Show(AdModule.RewardedVideo, 1, () => Keys.Report(Key.Escape, isDown: true));
        Show(AdModule.RewardedVideo, 10, Overlay.closeButton.Click);
        Show(AdModule.RewardedVideo, 16, Overlay.closeButton.Click);
        Show(AdModule.Interstitial, 4.5f, () =>
        {
            Assert.Equal((false, "11"), (Overlay.closeButton.IsActive, Overlay.timerText.Text));
            Play(1);
            Assert.True(Overlay.closeButton.IsActive);
            Overlay.closeButton.Click();
            // The second click must add no fifth answer.
            Overlay.closeButton.Click();
        });
        Assert.Equal([Success, Skip, Success, Skip], Answers);
        Assert.True(Overlay.bannerView.IsActive);

        void Show(AdModule module, float seconds, Action close)
        {
            Request(module);
            Play(seconds);
            // Has to come before close(), as the banner returns once the ad is gone.
            Assert.False(Overlay.bannerView.IsActive);
            close();
            Play(3);
        }
    }

    [Theory]
    [InlineData(BannerPosition.Bottom, DeviceOrientation.Portrait, 0, 119)]
    [InlineData(BannerPosition.TopLeft, DeviceOrientation.Portrait, 480, -138)]
    [InlineData(BannerPosition.BottomRight, DeviceOrientation.LandscapeLeft, -543, 119)]
    public void TheBannerKeepsClearOfNotchAndHomeButton(BannerPosition position, DeviceOrientation orientation, float x, float y)
    {
        // The size stays 960 by 150; position and orientation change only the shift.
        var layout = new BannerViewSettings(new() { position = position }, orientation);
        Assert.Equal((new Vector2(960, 150), new Vector2(x, y)), (layout.size, layout.positionShift));
    }
}
