using Engine;
using Engine.Hosting;
using Engine.Interface;
using Engine.Rendering;
using Modules.General.Native;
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

    [NativeClassName("com.brindle.Echo.Echo")]
    sealed class Echo : NativeClass
    {
        public Echo() => Add("echo", args => args[0]);
    }
}
