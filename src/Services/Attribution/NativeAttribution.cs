/*
 * Answers the named calls that QvAppsFlyerManager sends over the bridge, by unpacking their
 * positional arguments for the attribution library. The constructor registers one handler per
 * name, and the library's two start callbacks return through OnMainThread to the proxies that came
 * with the call.
 */
using Engine;
using Modules.General.Native;
using Modules.Libraries;
using static Modules.General.Native.QvAndroidJavaCallback;

namespace Modules.AppsFlyer;

/// <summary>The native class behind the attribution bridge: it maps the named calls onto an <see cref="IAttributionLibrary"/>.</summary>
[NativeClassName("com.brindle.QvAppsFlyerManager.QvAppsFlyerManager")]
sealed class NativeAttribution : NativeClass
{
    public const string Init = "QvAppsFlyerInit", SetUserConsent = "QvAppsFlyerSetUserConsent", LogRichEvent = "QvAppsFlyerLogRichEvent",
        GetUserId = "QvAppsFlyerGetUserID", GetCampaignName = "QvAppsFlyerGetCampaignName",
        SetCustomerUserId = "QvAppsFlyerSetCustomerUserId";

    readonly IAttributionLibrary library = ClientLibraries.Current.Attribution;

    public NativeAttribution()
    {
        // The status goes back as a plain int that the manager casts to InitializationStatus, so
        // the numbers on both sides must agree.
        Add(Init, args => library.Start((string)args[0]!, (string)args[1]!, (bool)args[2]!,
            (status, message) => OnMainThread(() => ((CallbackProxy)args[3]!).OnCallback((int)status, message)),
            campaign => OnMainThread(() => ((CallbackProxy)args[4]!).OnCallback(campaign))));
        Add(SetUserConsent, args => library.SetUserConsent((bool)args[0]!));
        // Index 1 holds the pair count, which isn't read here. Null keys make the whole dictionary
        // null, and the values are then not touched.
        Add(LogRichEvent, args => library.LogEvent(new((string)args[0]!, (args[2] as string[])?.Zip((string[])args[3]!).ToDictionary())));
        Add(GetUserId, _ => library.UserId);
        Add(GetCampaignName, _ => library.CampaignName);
        Add(SetCustomerUserId, args => library.SetCustomerUserId((string)args[0]!));
    }

    static void OnMainThread(Action callback)
    {
        if (MainThread.IsCurrent) callback();
        else MainThread.Post(callback);
    }
}
