/*
 * Registers three handlers that share one nullable answer, which each request sets anew from the
 * settings.
 */
using Modules.General.Native;

namespace Modules.Privacy;

/// <summary>The native class behind the location request. It answers at once, from <see cref="QvPrivacySettings.eeaLocation"/>.</summary>
[NativeClassName(FullName)]
public sealed class NativeEeaLocation : NativeClass
{
    public const string FullName = "com.brindle.QvEeaLocationManager.QvEeaLocationManager";

    public const string Request = "QvEEALocationManagerRequestLocation", IsInsideOrUnknown = "QvEEALocationManagerIsLocationInEEAOrUknown",
        IsReceived = "QvEEALocationManagerIsLocationReceived";

    bool? isInside;

    public NativeEeaLocation()
    {
        Add(Request, args =>
        {
            // Stored before the callback runs, so that code in it already sees the answer as
            // received. The proxy is the third argument, after the publisher id and the seconds.
            isInside = QvPrivacySettings.Instance.CountsAsInsideEea;
            ((QvAndroidJavaCallback.CallbackProxy)args[2]!).OnCallback(isInside.Value);
        });
        // Until the first request, this gives true while IsReceived gives false.
        Add(IsInsideOrUnknown, _ => isInside ?? true);
        Add(IsReceived, _ => isInside != null);
    }
}
