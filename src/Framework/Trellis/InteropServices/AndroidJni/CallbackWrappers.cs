using Newtonsoft.Json;

namespace Modules.Trellis.InteropServices.AndroidJni;

// One base for each shape of the native library's callback interfaces, and its wrappers around a delegate. "onComplete" is the
// interfaces' own method name. A wrapper without a delegate does nothing.

public abstract class BooleanCallbackWrapperBase(string interfaceName) : InterfaceProxy(interfaceName)
{
    public abstract void onComplete(bool value);
}

public class BooleanCallbackWrapper(string interfaceName, Action<bool>? callback) : BooleanCallbackWrapperBase(interfaceName)
{
    public BooleanCallbackWrapper(Action<bool>? callback) : this(CallbacksPackage + "GameBooleanCallback", callback) { }

    public override void onComplete(bool value) => callback?.Invoke(value);
}

public abstract class Int32CallbackWrapperBase(string interfaceName) : InterfaceProxy(interfaceName)
{
    public abstract void onComplete(int value);
}

public class Int32CallbackWrapper(string interfaceName, Action<int>? callback) : Int32CallbackWrapperBase(interfaceName)
{
    public Int32CallbackWrapper(Action<int>? callback) : this(CallbacksPackage + "GameInt32Callback", callback) { }

    public override void onComplete(int value) => callback?.Invoke(value);
}

public abstract class StringCallbackWrapperBase(string interfaceName) : InterfaceProxy(interfaceName)
{
    public abstract void onComplete(string? value);
}

public class StringCallbackWrapper(string interfaceName, Action<string?>? callback) : StringCallbackWrapperBase(interfaceName)
{
    public StringCallbackWrapper(Action<string?>? callback) : this(CallbacksPackage + "GameStringCallback", callback) { }

    public override void onComplete(string? value) => callback?.Invoke(value);
}

/// <summary>Reads the text as JSON of a T; a null text gives the default.</summary>
public class JsonCallbackWrapper<T>(string interfaceName, Action<T?>? callback) : StringCallbackWrapperBase(interfaceName)
{
    public JsonCallbackWrapper(Action<T?>? callback) : this(CallbacksPackage + "GameJsonCallback", callback) { }

    public override void onComplete(string? value) => callback?.Invoke(value == null ? default : JsonConvert.DeserializeObject<T>(value));
}

public abstract class VoidCallbackWrapperBase(string interfaceName) : InterfaceProxy(interfaceName)
{
    protected const string DefaultInterfaceName = CallbacksPackage + "GameVoidCallback";

    protected VoidCallbackWrapperBase() : this(DefaultInterfaceName) { }

    public abstract void onComplete();
}

public class VoidCallbackWrapper(string interfaceName, Action? callback) : VoidCallbackWrapperBase(interfaceName)
{
    public VoidCallbackWrapper(Action? callback) : this(DefaultInterfaceName, callback) { }

    public override void onComplete() => callback?.Invoke();
}
