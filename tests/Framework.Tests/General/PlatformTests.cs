using System.Net;
using Engine;
using Engine.Hosting;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.Abstraction.Privacy;
using Modules.General.HelperClasses;
using Modules.General.Native;
using Modules.General.Utilities;
using Modules.Networking;
using Modules.Trellis;

namespace Framework.Tests.General;

public sealed class PlatformTests : WorldTest
{
    [Fact]
    public void TheBackgroundIsReportedAtOnceAndTheReturnAStepLater()
    {
        var heard = new List<bool>();
        QvApplicationStateRegister.OnApplicationEnteredBackground += heard.Add;
        Visibility.IsVisible = false;
        Assert.Equal([true], heard);
        Visibility.IsVisible = true;
        Assert.Equal([true], heard);
        Play();
        Assert.Equal([true, false], heard);
    }

    [Fact]
    public void AFailingListenerKeepsNobodyFromHearingOfTheBackground()
    {
        var heard = new List<string>();
        Visibility.Changed += _ => throw new FormatException();
        Visibility.Changed += _ => heard.Add("window");
        QvApplicationStateRegister.OnApplicationEnteredBackground += _ => throw new FormatException();
        QvApplicationStateRegister.OnApplicationEnteredBackground += _ => heard.Add("application");
        Visibility.IsVisible = false;
        Assert.Equal(["window", "application"], heard);
        Assert.Equal(2, TakeErrors().Length);
    }

    [Fact]
    public void SystemPopupsPutButtonsInTheirPlacesAndCallBack()
    {
        var pressed = new List<string>();
        QvAndroidButtonOnPopup Button(string name, int place) =>
            new() { label = name, index = (QvAndroidButtonOnPopup.ButtonIndex)place, clickCallback = () => pressed.Add(name) };
        QvActivity.ShowPopup("Title", "Text", false, [Button("first", 0), Button("last", 0), Button("terms", 2), Button("nowhere", 3)]);

        var popup = SystemPopup.Current!;
        Assert.Equal(("last", null, "terms"), (popup.ButtonAt(0), popup.ButtonAt(1), popup.ButtonAt(2)));
        popup.Press(2);
        Assert.Equal(["terms"], pressed);

        Assert.Throws<InvalidOperationException>(() => QvSystemPopupManager.ShowPopupWithoutButtons("Wait", "Loading"));
        QvSystemPopupManager.Initialize();
        QvSystemPopupManager.ShowPopupWithoutButtons("Wait", null);
        Assert.Equal("Wait", SystemPopup.Current!.Title);
        QvSystemPopupManager.HidePopupWithoutButtons();
        Assert.Null(SystemPopup.Current);
    }

    [Fact]
    public void ReachabilityReportsChangesOnTheMainThread()
    {
        var heard = new List<(NetworkStatus, bool)>();
        var reachability = ReachabilityHandler.Instance;
        reachability.NetworkReachabilityStatusChanged += status => heard.Add((status, MainThread.IsCurrent));
        Assert.Equal(NetworkStatus.ReachableViaWiFi, reachability.NetworkStatus);

        var other = new Thread(() =>
        {
            Network.Reachability = NetworkReachability.NotReachable;
            Network.Reachability = NetworkReachability.NotReachable;
        });
        other.Start();
        other.Join();
        Play();
        Assert.Equal([(NetworkStatus.NotReachable, true)], heard);
    }

    [Fact]
    public void ThePollingSourceReportsChangesUntilItIsStopped()
    {
        Play();
        var heard = new List<NetworkStatus>();
        var source = new ReachabilityEditor(heard.Add);
        Network.Reachability = NetworkReachability.ReachableViaCarrierDataNetwork;
        Play(.9f);
        Assert.Empty(heard);
        Play(2);
        source.Handler.StopChecking();
        Network.Reachability = NetworkReachability.NotReachable;
        Play(2);
        Assert.Equal([NetworkStatus.ReachableViaWwan], heard);
    }

    [Fact]
    public void TheAdvertisingIdentifierIsAskedForOnceUnlessItIsReset()
    {
        Play();
        var requests = new List<AdvertisingId.Callback>();
        AdvertisingId.Provider = requests.Add;
        var service = new AdvertisingIdentifierService(AndroidTarget.Amazon);
        var first = service.GetAdvertisingIdentifierAsync(delay: 100);
        Play(.5f);
        Assert.False(first.IsCompleted);
        requests[0]("abc", true, null);
        Play(.2f);
        Assert.True(first.IsCompletedSuccessfully);

        var heard = new List<string>();
        service.GetAdvertisingIdentifier(heard.Add);
        Assert.Single(requests);
        AdvertisingId.Provider = null;
        service.GetAdvertisingIdentifier(heard.Add, shouldResetCachedId: true);
        Assert.Equal(["abc", AdvertisingIdentifierService.DefaultAdvertisingId], heard);
    }

    [Fact]
    public void TheDeviceIdIsStableAndNotTheHashOfTheZeroIdentifier()
    {
        string? first = null;
        string? second = null;
        DeviceInfo.RequestDeviceId(id => first = id);
        DeviceInfo.RequestDeviceId(id => second = id);
        Assert.Matches("^[0-9a-f]{40}$", first);
        Assert.Equal(first, second);
        Assert.NotEqual(first,
            HashUtilities.Sha1Hash(AdvertisingIdentifierService.DefaultAdvertisingId, FrameworkSettings.Instance.deviceIdHashSalt));
    }

    [Fact]
    public void TheServersTimeCorrectsAWrongClockAndNeverRunsBack()
    {
        WebTransport.Handler = new FixedAnswer("\"2031-01-01T12:00:00.000Z\"");
        FrameworkSettings.Instance.timeServerUrl = "https://time.invalid";
        Time.UtcNow = new DateTime(2031, 1, 1, 14, 0, 0, DateTimeKind.Utc);
        var clock = new CheckServerTimeService();

        var check = clock.CheckServerTime();
        PlayUntil(() => check.IsCompleted);

        var real = new DateTime(2031, 1, 1, 12, 0, 0, DateTimeKind.Utc);
        Assert.Equal(real, clock.RealUtcTime);
        Time.UtcNow = real.AddDays(-1);
        Assert.Equal(real, new CheckServerTimeService().CheckedDate);
    }

    [Theory]
    [InlineData("com.maker.game", "game1.2.3")]
    [InlineData("com.game", "1.2.3")]
    public void TheTimeRequestNamesTheBuild(string identifier, string name) =>
        Assert.Equal(name, CheckServerTimeService.BuildName(identifier, "1.2.3"));

    [Theory]
    [InlineData(0, 500)]
    [InlineData(1, 1000)]
    [InlineData(2, 2000)]
    public void TheSplashImageIsScaledByItsMode(int mode, float size)
    {
        Screen.Resize(1000, 2000);
        Assert.Equal(new Vector2(size), SplashHelperUtility.CalculateSplashSize(new(500), mode));
    }

    [Fact]
    public void TheSplashImageIsUnloadedAfterUseAndADamagedOneSkipped()
    {
        string file = Path.Combine(TempFolder, "Splash.png");
        File.WriteAllBytes(file, Convert.FromBase64String(
            "iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAIAAAB7QOjdAAAAD0lEQVR4nGP4z8DA8J8BAAf/Af8Bf4mnAAAAAElFTkSuQmCC"));
        Assets.Folder = TempFolder;
        var helper = new SplashHelper();

        var texture = helper.LoadSplash();
        Assert.Equal(new Vector2(2, 1), helper.SplashSize);
        helper.UnloadSplash(texture);
        Assert.True(texture == null);

        File.WriteAllText(file, "no picture");
        Assert.Null(helper.LoadSplash());
        Assert.Contains("Splash.png", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void ConsentPopupsFollowTheSystemsVersion()
    {
        var data = new AbTestPopupData();
        Assert.True(data is { IsShowGdprPopup: true, IsShowAttPopup: false, AttPopupTargetIosVersion: "14.5" });
        data.AttPopupTargetIosVersion = "1.0";
        Assert.True(data is { IsShowGdprPopup: false, IsShowAttPopup: true });
        Assert.ThrowsAny<ArgumentException>(() => data.AttPopupTargetIosVersion = "abc");
        Assert.Equal("1.0", data.AttPopupTargetIosVersion);
    }

    [Fact]
    public void OnlyTheDispatchersOwnThreadIsTheMainThread()
    {
        var other = new Thread(() => { });
        Assert.True(ThreadDispatcher.IsMainThread(other));
        ThreadDispatcher.Initialize();
        Assert.Equal((true, false), (ThreadDispatcher.IsMainThread(Thread.CurrentThread), ThreadDispatcher.IsMainThread(other)));
    }

    [Fact]
    public void RequiredDataListsEachClassOnceAndSkipsUnknownNames()
    {
        var storage = ContentJson.Read<RequiredAbDataStorage>("""{ "requiredAbDataClasses": ["Gone", "AbTestPopupData"] }""", "");
        storage.AddTestData(typeof(AbTestPopupData));
        storage.AddTestData(typeof(SamplingAbTestData));
        storage.AddTestData(typeof(RemoteAvailabilityAbTestData));
        storage.RemoveTestData(typeof(SamplingAbTestData));
        Assert.Equal([typeof(AbTestPopupData), typeof(RemoteAvailabilityAbTestData)], storage.GetAllTestDataTypes());
        Assert.Contains("\"Gone\"", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void ContractRecordsPutEachTextInItsPlace()
    {
        Assert.Equivalent(new PopupContentTexts("header", "message", "first", "second"), new PopupContentTexts()
            .WithHeader("header").WithMessage("message").WithFirstButtonText("first").WithSecondButtonText("second"));
        Assert.True(new NotificationData("id", "text", default, 1) is { notificationText: "text", notificationTitle: null });
    }

    sealed class FixedAnswer(string body) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent(body) });
    }
}
