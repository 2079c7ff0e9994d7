using System.Linq.Expressions;
using Engine;
using Engine.Hosting;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Native;
using Modules.General.Utilities;
using static Modules.General.Native.QvAndroidJavaCallback;

namespace Framework.Tests.General;

public sealed class NativeBridgeTests : WorldTest
{
    [Fact]
    public void ClassesAreFoundByNameAndTheirErrorsReachTheCaller()
    {
        Assert.Equal(7, QvAndroidJavaSingletone<Echo>.CallStatic<int>("echo", 7));
        Assert.Null(QvAndroidJavaSingletone<Echo>.CallStatic<string>("echo", [null]));
        Assert.Throws<InvalidCastException>(() => QvAndroidJavaSingletone<Echo>.CallStatic<bool>("echo", 7));
        Assert.Throws<MissingMethodException>(() => QvAndroidJavaSingletone<Echo>.CallStatic("shout"));
        Assert.Throws<TypeLoadException>(() => QvAndroidJavaSingletone<NativeBridgeTests>.CallStatic("echo", 7));
    }

    [Fact]
    public void ProxiesDeliverAtOnceOrAfterUnscaledTime()
    {
        var heard = new List<string>();
        ProxyCallback((string[] texts) => heard.AddRange(texts), float.NaN).OnCallback(["a", "b"]);
        Assert.Equal(["a", "b"], heard);
        Assert.Throws<FormatException>(() => ProxyCallback((int _) => throw new FormatException()).OnCallback(1));
        ProxyCallback((Action?)null).OnCallback("ignored", 1);

        Time.Scale = 0;
        ProxyCallback((int number, string text) => heard.Add(text + number), .5f).OnCallback(1, "c");
        EngineObject.Destroy(World.Scenes.Find("AndroidCallbacksDummy"));
        Play(.4f);
        Assert.Equal(2, heard.Count);
        Play(.2f);
        Assert.Equal("c1", heard[2]);
    }

    [Fact]
    public void HidingClosesThePopupWithoutButtonsAndKeepsTheQuestionBehindIt()
    {
        var pressed = new List<string>();
        QvSystemPopupManager.Initialize();
        QvSystemPopupManager.ShowPopupWithoutButtons("Wait", "");
        QvSystemPopupManager.ShowPopUpWithTwoButtons("Question", "", "No", "Yes", () => pressed.Add("no"), () => pressed.Add("yes"));
        QvSystemPopupManager.HidePopupWithoutButtons();
        QvSystemPopupManager.HidePopupWithoutButtons();
        SystemPopup.Current!.Press(SystemPopup.Positive);
        Assert.Equal(["yes"], pressed);
    }

    [Fact]
    public void ASubscriberWhoComesBackHearsEachChangeOnce()
    {
        var heard = new List<bool>();
        QvActivity.OnChangeVisibleState += heard.Add;
        QvActivity.OnChangeVisibleState -= heard.Add;
        QvActivity.OnChangeVisibleState += heard.Add;
        Visibility.IsVisible = false;
        Assert.Equal([false], heard);
    }

    [Fact]
    public void AToastReplacesTheLastAndGoesByItself()
    {
        QvActivity.ShowToast("one");
        QvActivity.ShowToast("two");
        Play();
        Assert.Equal("two", Assert.Single(World.Scenes.FindAll<SystemToast>()).Text);
        Play(SystemToast.Seconds + .1f);
        Assert.Null(SystemToast.Current);
    }

    [Fact]
    public void ASharedTextureIsAReadableJpeg() => Assert.Equal(3, Texture.FromFile(new Texture(3, 2).EncodeToJpeg(100)).Width);

    [Fact]
    public void EveryProxySignatureDeliversItsArgumentsInOrder()
    {
        var factories = typeof(QvAndroidJavaCallback).GetMethods().Where(method => method.Name == nameof(ProxyCallback)).ToArray();
        Assert.Equal(19, factories.Length);
        foreach (var factory in factories)
        {
            var callbackType = factory.GetParameters()[0].ParameterType;
            var types = callbackType.GenericTypeArguments;
            object[] sent = [.. types.Select(SampleOf)];
            object[]? received = null;
            Action<object[]> record = args => received = args;
            var parameters = types.Select(Expression.Parameter).ToArray();
            var array = Expression.NewArrayInit(typeof(object), parameters.Select(p => Expression.Convert(p, typeof(object))));
            var callback = Expression.Lambda(callbackType, Expression.Invoke(Expression.Constant(record), array), parameters).Compile();

            object? proxy = factory.Invoke(null, [callback, -1f]);
            typeof(CallbackProxy).GetMethod(nameof(CallbackProxy.OnCallback), types)!.Invoke(proxy, sent);
            Assert.Equal(sent, received);
        }

        static object SampleOf(Type type, int index) => Type.GetTypeCode(type) switch
        {
            TypeCode.Int32 => index,
            TypeCode.Boolean => index.IsEven(),
            TypeCode.String => $"{index}",
            _ => new[] { "a", "b" },
        };
    }

    [Fact]
    public void ThePopupServiceRunsTheCallbackOfThePressedButtonOnly()
    {
        var pressed = new List<string>();
        var service = new SystemPopupService();
        service.InitializeService(Services.Container, null, null);
        service.ShowPopUp("Note", "", "OK", () => pressed.Add("ok"));
        SystemPopup.Current!.Press(SystemPopup.Positive);
        service.ShowPopUpWithTwoButtons("Question", "", "No", "Yes", () => pressed.Add("no"), () => pressed.Add("yes"));
        SystemPopup.Current!.Press(SystemPopup.Neutral);
        service.ShowPopupWithoutButtons("Wait", "");
        service.HidePopupWithoutButtons();
        Assert.Equal(["ok", "no"], pressed);
        Assert.Null(SystemPopup.Current);
    }

    [Fact]
    public void NativeEntriesReachTheirSubscribersUntilThoseLeave()
    {
        var received = new List<string>();
        var loader = new QvTextureManager.QvTextureLoader();
        loader.Init((id, pointer) => received.Add($"loaded {id} {pointer}"), (id, _) => received.Add($"failed {id}"));
        QvMemoryWarningManager.RegisterMemoryWarning(OnMemoryWarning);
        CallEntries();
        loader.Deinit();
        QvMemoryWarningManager.UnregisterMemoryWarning(OnMemoryWarning);
        CallEntries();
        Assert.Equal(["loaded 1 2", "failed 3", "memory"], received);

        void OnMemoryWarning() => received.Add("memory");

        static void CallEntries()
        {
            QvTextureManager.QvTextureLoader.OnTextureLoad(1, 2);
            QvTextureManager.QvTextureLoader.OnTextureFail(3, 0);
            QvMemoryWarningManager.NativeEntry!();
        }
    }

    [Fact]
    public void FeaturesThatADesktopLacksGiveEmptyAnswersInsteadOfErrors()
    {
        QvActivity.SetDebugEnable(true);
        QvActivity.ProcessReferrer();
        QvRatePopupManager.ShowPopUp();
        QvSwipeHandlerManager.Update();
        QvSystemSharingManager.Share("text", new Texture(2, 2), "url");
        var loader = new QvTextureManager.QvTextureLoader();
        Assert.False(QvActivity.IsNeedUpdate || QvActivity.IsReferrerInfoValid || QvRatePopupManager.IsAvalaiblePopUp);
        Assert.Null(QvActivity.ReferrerScheme ?? QvActivity.ReferrerInfo ?? QvActivity.ReferrerString);
        Assert.Equal("", QvSwipeHandlerManager.PopHistory());
        Assert.True(loader.GetInfo("a.png") is { exist: false } && loader.LoadTexture("a.png", doMipMaps: true) == 0);
        Assert.Null(SystemPopup.Current);
        Assert.Throws<NotImplementedException>(new SplashHelperDummy().LoadSplash);
    }

    [NativeClassName("com.brindle.Echo.Echo")]
    sealed class Echo : NativeClass
    {
        public Echo() => Add("echo", args => args[0]);
    }
}
