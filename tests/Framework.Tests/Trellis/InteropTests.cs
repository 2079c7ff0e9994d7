using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine;
using Modules.Trellis.InteropServices.PInvoke;
using Jni = Modules.Trellis.InteropServices.AndroidJni;

namespace Framework.Tests.Trellis;

public sealed unsafe class InteropTests : WorldTest
{
    static readonly PerWorld<string> staticCall = new(() => "");

    [Fact]
    public void ATransientWrapperServesOneCallAndAnotherOneUntilItIsDisposed()
    {
        var heard = new List<object>();
        BooleanCallback once = new BooleanCallbackWrapper(flag => heard.Add(flag));
        once.callback(once.ptr, 2);
        var wrapper = new Int32CallbackWrapper(number => heard.Add(number), CallbackWrapperOptions.None);
        Int32Callback lasting = wrapper;
        once.callback(once.ptr, 0);
        lasting.callback(lasting.ptr, 1);
        lasting.callback(0, 2);
        lasting.callback(lasting.ptr, 3);
        wrapper.Dispose();
        lasting.callback(lasting.ptr, 4);
        Assert.Equal([true, 1, 3], heard);
    }

    [Fact]
    public void JsonIsReadOnlyForACallbackAndItsErrorsDoNotCrossNativeFrames()
    {
        string[]? heard = null;
        Send(new JsonCallbackWrapper<string[]>(value => heard = value), """["Zoë"]"""u8);
        Assert.Equal(["Zoë"], heard!);
        Send(new JsonCallbackWrapper<string[]>(null), "[,"u8);
        Assert.Empty(TakeErrors());
        Send(new JsonCallbackWrapper<string[]>(_ => { }), "{"u8);
        Assert.Single(TakeErrors());

        // UTF-8 literals end with a NUL.
        static void Send(StringCallback pair, ReadOnlySpan<byte> literal)
        {
            fixed (byte* text = literal) pair.callback(pair.ptr, (nint)text);
        }
    }

    [Fact]
    public void AnInterfaceProxyRoutesCallsByName()
    {
        var heard = new List<object?>();
        var proxy = new Jni.JsonCallbackWrapper<int>(value => heard.Add(value));
        Assert.Equal("org.trellis.foundation.callbacks.GameJsonCallback", proxy.InterfaceName);
        proxy.Invoke("onComplete", "12");
        new Jni.StringCallbackWrapper(heard.Add).Invoke("onComplete", [null]);
        Assert.Equal([12, null], heard);
        Assert.Throws<MissingMethodException>(() => new Jni.VoidCallbackWrapper(null).Invoke("onComplete", true));
    }

    [Fact]
    public void EveryOtherShapeDeliversItsValue()
    {
        var received = new List<object?>();
        VoidCallback signal = new VoidCallbackWrapper(() => received.Add("void"));
        signal.callback(signal.ptr);
        StringCallback text = new StringCallbackWrapper(received.Add);
        text.callback(text.ptr, 0);
        new Jni.BooleanCallbackWrapper(flag => received.Add(flag)).Invoke("onComplete", true);
        new Jni.Int32CallbackWrapper(number => received.Add(number)).Invoke("onComplete", 3);
        new Jni.VoidCallbackWrapper(() => received.Add("proxy")).Invoke("onComplete");
        Assert.Equal(["void", null, true, 3, "proxy"], received);
    }

    [Fact]
    public void AStaticFunctionIsCalledWithTheNullContext()
    {
        var pair = Int32Callback.ForStaticMethod(&Record);
        pair.callback(pair.ptr, 7);
        Assert.Equal("0 7", staticCall.Value);

        [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
        static void Record(nint context, int value) => staticCall.Value = $"{context} {value}";
    }
}
