using Engine;
using Engine.Hosting;
using Modules.AbTest;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.Abstraction.Privacy;
using Modules.General.InitializationQueue;
using Modules.General.Native;
using Modules.General.Utilities;
using Modules.Libraries;
using Modules.Networking;
using Modules.Privacy;
using Newtonsoft.Json.Linq;
using Showcases.Online;
using static Engine.Interface.SystemPopup;

namespace ServiceTests.Privacy;

public sealed class ConsentTests : OnlineTest
{
    const string UserIdKey = "user_id_gdpr", ProgressKey = "progress", Terms = "https://terms.invalid/page";

    UserServer server = null!;
    bool hasStarted;

    static bool? ReceivedConsent => ((RecordingAttributionLibrary)ClientLibraries.Current.Attribution).Consent;
    static IEnumerable<string> Reported => ((RecordingEngineAnalytics)ClientLibraries.Current.EngineAnalytics).Events;
    static QvPrivacySettings Settings => QvPrivacySettings.Instance;

    [Theory]
    [InlineData(Positive, true, "consent_popup_accept")]
    [InlineData(Neutral, false, "consent_popup_deny")]
    public void TheAnswerReachesEveryReceiverAndTheServerAndIsNotAskedAgain(int button, bool consent, string counter)
    {
        Start();
        Assert.False(hasStarted || ClientLibraries.Current.EngineAnalytics.IsCollectionEnabled);
        Assert.Equal(("Terms of Use", "ACCEPT"), (Current!.ButtonAt(Neutral), Current.ButtonAt(Positive)));
        Register(button);

        Assert.Equal((true, consent, consent), (hasStarted, ReceivedConsent, ClientLibraries.Current.Telemetry.IsCollectionEnabled));
        Assert.Equal(["terms_of_use_popup_show", "terms_of_use_popup_accept", "consent_popup_show", counter], Reported);
        var post = JObject.Parse(Assert.Single(server.Http.Requests).Body);
        Assert.Equal(["appId", "idfa", "idfv", "osType", "targeting", "deviceId"], post.Properties().Select(member => member.Name));
        Assert.Equal((consent, "ANDROID"), ((bool)post["targeting"]!, (string?)post["osType"]));

        Start();
        Assert.Equal((true, consent, null), (hasStarted, ReceivedConsent, Current));
        Assert.Empty(Reported);
    }

    [Theory]
    [InlineData(EeaLocation.Outside, true, true, false)]
    [InlineData(EeaLocation.Automatic, true, false, true)]
    [InlineData(EeaLocation.Automatic, false, false, false)]
    [InlineData(EeaLocation.Inside, false, true, true)]
    public void TheLocationSettingDecidesWhoIsAsked(EeaLocation location, bool hasServer, bool isOnline, bool isAsked)
    {
        Start(() =>
        {
            Settings.eeaLocation = location;
            if (!hasServer) Settings.productionServerUri = "";
            if (!isOnline) Network.Reachability = NetworkReachability.NotReachable;
        });
        Assert.Equal((isAsked, !isAsked, isAsked ? null : true), (Current != null, hasStarted, ReceivedConsent));
        Assert.Empty(server.Http.Requests);
    }

    [Fact]
    public void ASilentLocationLibraryIsAskedOnceAndCountsAsInside()
    {
        var silent = new SilentLocation();
        NativeClass.Replace(NativeEeaLocation.FullName, silent);
        var answers = new List<bool>();
        QvEeaLocationManager.RequestIsEeaLocation(answers.Add);
        QvEeaLocationManager.RequestIsEeaLocation(answers.Add);
        Play(2.1f);
        Assert.Equal([true, true], answers);
        Assert.Equal(1, silent.Requests);
    }

    [Fact]
    public void AManifestCanSkipThePopupsWhichIsADenial()
    {
        Start(() => Services.CreateServiceSingleton<IAbTestServiceSettings, AbTestServiceSettings>(
            new() { TestData = [new AbTestPopupData { AttPopupTargetIosVersion = "1.0" }] }));
        Assert.Equal((true, false, true), (hasStarted, ReceivedConsent, Services.PrivacyManager!.IsPrivacyButtonAvailable));
    }

    [Fact]
    public void TheFirstPopupReturnsAfterTheTermsAndFollowsItsTexts()
    {
        var texts = new ChangingTexts();
        Start(() => Services.CreateServiceSingleton<IPrivacyPopupContentTexts, ChangingTexts>(texts));
        Uri? opened = null;
        WebPage.Opening += page => opened = page;

        Current!.Press(Neutral);
        Play(.2f);
        texts.Translate("Wichtig");

        Assert.Equal((Terms, "Wichtig"), (opened?.AbsoluteUri, Current?.Title));
        Register(Positive);
        Assert.Equal(["terms_of_use_popup_show", "terms_of_use_popup_show", "terms_of_use_popup_accept", "terms_of_use_popup_details"],
            Reported.Take(4));
    }

    [Theory]
    [InlineData(500, "")]
    [InlineData(200, "{}")]
    [InlineData(200, """{ "id": ".." }""")]
    [InlineData(0, null)]
    public void AFailedOrHangingAgreementIsSentAgainAndANetworkChangeAddsNone(int code, string? body)
    {
        Start(() => server.Fault = body == null ? ServerReply.Hang : ServerReply.Text(body, code));
        Current!.Press(Positive);
        Current!.Press(Positive);
        WaitUntil(() => server.Http.RequestCount == 1);
        server.Fault = null;
        Network.Reachability = NetworkReachability.NotReachable;
        Network.Reachability = NetworkReachability.ReachableViaCarrierDataNetwork;
        Play(9.9f);
        Assert.Equal((1, ""), (server.Http.RequestCount, Preferences.GetString(UserIdKey)));

        if (body == null) Play(TimeLimit.BackgroundRequest);
        PlayUntil(() => server.Http.RequestCount == 2);
        WaitUntil(() => Preferences.GetString(UserIdKey) == UserServer.PlayerId);

        Assert.Equal(2, server.Http.RequestCount);
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{ "userStatus": null, "targeting": null }""")]
    [InlineData("<html>")]
    [InlineData("null")]
    public void AStatusThatSaysNothingChangesNothing(string reply)
    {
        Start();
        Register(Positive);
        Start(() => server.Fault = ServerReply.Text(reply));
        Assert.Equal((true, true, false), (hasStarted, ReceivedConsent, Services.PrivacyManager!.WasPersonalDataDeleted));
    }

    [Fact]
    public void AResumePostsANewAdvertisingIdAndTakesTheServersViewOfTheConsent()
    {
        Start();
        Register(Positive);
        server.Targeting = false;
        AdvertisingId.Provider = answer => answer("new id", true, null);

        Resume();

        WaitUntil(() => ReceivedConsent == false && Preferences.GetString("saved_idfa") == "new id");
    }

    [Fact]
    public void ComingBackFromTheTermsPageRefreshesTheAdvertisingId()
    {
        Start();
        Current!.Press(Neutral);
        WindowFocus.HasFocus = false;
        AdvertisingId.Provider = answer => answer("new id", true, null);
        WindowFocus.HasFocus = true;
        Play(.2f);
        Assert.Equal("new id", QvPrivacyManager.Instance.Idfa);
    }

    [Fact]
    public void ATrackingStatusOtherThanAuthorizedWithdrawsTheConsent()
    {
        Start();
        Register(Positive);
        UserAuthorizationStatus? prompted = null;
        AtTrackingManager.OnAuthorizationRequestDone += status => prompted = status;

        AtTrackingManager.OnGetConversionData(UserAuthorizationStatus.Denied);
        Assert.Equal((UserAuthorizationStatus.Denied, true), (prompted, ReceivedConsent));
        new AtTrackingManager().Initialize(null);
        Assert.False(ReceivedConsent);
    }

    [Theory]
    [InlineData("DELETED")]
    [InlineData("active")]
    public void ADeletionWipesAllButThePrivacyValuesAndTheGameNeverStartsAgain(string status)
    {
        Start();
        Register(Neutral);
        Preferences.SetInt(ProgressKey, 7);
        Start();
        int detections = 0;
        QvPrivacyManager.OnPersonalDataDeletingDetect += () => detections++;
        server.Status = status;

        Resume();
        WaitUntil(() => Current != null);
        Preferences.SetInt(ProgressKey, 8);
        Resume();

        Assert.Equal((1, "deleted_data_popup_show"), (detections, Reported.Single()));
        foreach (string file in Directory.GetFiles(Preferences.SaveFolder, "*.json"))
            Assert.Equal(10, JObject.Parse(File.ReadAllText(file)).Values().OfType<JObject>().Sum(values => values.Count));
        Start();
        Assert.Equal((false, "Data removal", null), (hasStarted, Current?.Title, Current?.ButtonAt(Positive)));
        Assert.Equal((false, UserServer.PlayerId), (Preferences.HasKey(ProgressKey), Preferences.GetString(UserIdKey)));
    }

    [Fact]
    public void TheTermsAddressCarriesARegisteredPlayersToken()
    {
        Start();
        Assert.Equal((true, Terms), RequestTerms());
        Register(Positive);
        Assert.Equal((true, Terms + "?token=t0k%26en"), RequestTerms());
        LaunchOptions.Current = new() { IsDev = true };
        Assert.EndsWith("&dev=true", RequestTerms().Address);
        Settings.developmentSecretKey = "wrong";
        Assert.Equal((false, null), RequestTerms());
    }

    [Fact]
    public void AnAnalyticsWrapperGetsTheCountersOnceItIsUpAndItsInstanceIdIsPosted()
    {
        Start(() => Settings.analyticsWrapperClassName = nameof(FakeAnalyticsWrapper));
        Register(Positive);
        Assert.Empty(Reported);

        FakeAnalyticsWrapper.Initialize();

        WaitUntil(() => Preferences.GetString("saved_firebase_id") == "instance");
        Assert.Equal(Reported, FakeAnalyticsWrapper.Events);
        Assert.Equal(4, Reported.Count());
    }

    (bool IsSuccess, string? Address) RequestTerms()
    {
        var answer = new TaskCompletionSource<(bool, string?)>();
        QvPrivacyManager.Instance.GetTermsAndPolicyURI((isSuccess, address) => answer.SetResult((isSuccess, address)));
        return Await(answer.Task);
    }

    void Resume()
    {
        Visibility.IsVisible = false;
        Visibility.IsVisible = true;
        Play();
    }

    /// <summary>Answers both popups, and waits for the user server.</summary>
    void Register(int secondButton)
    {
        Current!.Press(Positive);
        Current!.Press(secondButton);
        WaitUntil(() => Preferences.GetString(UserIdKey) == UserServer.PlayerId);
    }

    /// <summary>Launches until the game has started, or a popup shows.</summary>
    void Start(Action? prepare = null)
    {
        Launch();
        server = new();
        Keep(server.Http);
        Settings.termsOfUseUri = Terms;
        prepare?.Invoke();
        if (Services.GetService<IAbTestServiceSettings>() == null)
            Services.CreateServiceSingleton<IAbTestServiceSettings, AbTestServiceSettings>(new());
        hasStarted = false;
        InitializationQueue.Instance.SetOnComplete(() => hasStarted = true).AddService<AdvertisingIdentifierService>()
            .AddService<SystemPopupService>().AddService<AbTestService>().AddService<AtTrackingManager>().AddService<QvPrivacyManager>()
            .Apply();
        if (Preferences.HasKey(UserIdKey)) WaitUntil(() => hasStarted || Current != null);
        Play(.2f);
    }

    sealed class SilentLocation : NativeClass
    {
        public SilentLocation() => Add(NativeEeaLocation.Request, _ => Requests++);

        public int Requests { get; private set; }
    }

    sealed class ChangingTexts : PrivacyPopupContentTexts
    {
        public override event Action? OnSystemPopupsContentTextsChanged;

        public override PopupContentTexts FirstSystemPopupContentTexts { get; } = new("Important", "Terms?", "Read", "Yes");
        public override PopupContentTexts SecondSystemPopupContentTexts { get; } = new("Important", "Consent?", "No", "Yes");

        public void Translate(string header)
        {
            FirstSystemPopupContentTexts.Header = header;
            OnSystemPopupsContentTextsChanged?.Invoke();
        }
    }

    static class FakeAnalyticsWrapper
    {
        public static event Action? OnInitialize;

        public static List<string> Events { get; } = [];

        public static void Initialize() => OnInitialize?.Invoke();
        public static void LogEvent(string name) => Events.Add(name);
        public static void FetchInstanceId(Action<string> callback) => callback("instance");
    }
}
