using Engine;
using Modules.General;
using Modules.General.Native;
using Bridge = Modules.General.Native.QvAndroidJavaSingletone<Modules.Privacy.QvEeaLocationManager>;

namespace Modules.Privacy;

/// <summary>
/// The request whether the device is in the European Economic Area. It isn't a static class only because its type names the native
/// class.
/// </summary>
public sealed class QvEeaLocationManager
{
    static readonly PerWorld<List<Action<bool>?>> waiting = new(() => []);

    QvEeaLocationManager() { }

    public static bool IsLocationInEeaOrUnknown => Bridge.CallStatic<bool>(NativeEeaLocation.IsInsideOrUnknown);

    public static bool IsLocationReceived => Bridge.CallStatic<bool>(NativeEeaLocation.IsReceived);

    /// <summary>Answers true inside the EEA, and when the library can't tell in time. Overlapping requests share one answer.</summary>
    public static void RequestIsEeaLocation(Action<bool>? callback)
    {
        waiting.Value.Add(callback);
        if (waiting.Value.Count > 1) return;
        var settings = QvPrivacySettings.Instance;
        float seconds = settings.maxSecondsBeforeEeaLocationResponse;
        TimedRequest.Send<bool>(Request, seconds, fallback: true, Answer);

        void Request(Action<bool> answer) =>
            Bridge.CallStatic(NativeEeaLocation.Request, settings.publisherID, seconds, QvAndroidJavaCallback.ProxyCallback(answer));
    }

    static void Answer(bool isInside)
    {
        var callbacks = waiting.Value;
        waiting.Value = [];
        foreach (var callback in callbacks) callback?.Invoke(isInside);
    }
}
