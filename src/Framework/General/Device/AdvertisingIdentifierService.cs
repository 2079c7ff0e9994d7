using Engine;
using Engine.Hosting;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.Native;
using Modules.General.ServicesInitialization;
using Modules.Trellis;
using Modules.Trellis.Ioc;

namespace Modules.General.Utilities;

/// <summary>The platform's advertising identifier.</summary>
public interface IAdvertisingIdentifier
{
    /// <summary>Calls back at once if the identifier is cached, else when the platform has answered.</summary>
    void GetAdvertisingIdentifier(Action<string>? callback, bool shouldResetCachedId = false);

    /// <param name="delay">Milliseconds between two checks for the platform's answer.</param>
    Task<string> GetAdvertisingIdentifierAsync(int delay = 250, bool shouldResetCachedId = false);
}

/// <summary>Fetches the identifier once: from the engine, or else from the services of the store that the build is made for.</summary>
[InitQueueService(-20000, typeof(IAdvertisingIdentifier))]
public sealed class AdvertisingIdentifierService(AndroidTarget target) : IInitializableService, IAdvertisingIdentifier
{
    /// <summary>The identifier of a device that has none.</summary>
    public const string DefaultAdvertisingId = "00000000-0000-0000-0000-000000000000";

    public const string GetAmazonAdvertisingIdMethodName = "UtilitiesGetAmazonAdvertisingId";

    string advertisingIdentifier = "";

    public AdvertisingIdentifierService() : this(PlatformInfo.AndroidTarget) { }

    /// <summary>Start-up hook. No platform needs preparing.</summary>
    public static void Initialize() { }

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        GetAdvertisingIdentifier(null);
        onCompleteCallback?.Invoke();
    }

    public void GetAdvertisingIdentifier(Action<string>? callback, bool shouldResetCachedId = false)
    {
        if (shouldResetCachedId) advertisingIdentifier = "";
        if (advertisingIdentifier.Length > 0) callback?.Invoke(advertisingIdentifier);
        else if (!AdvertisingId.Request((identifier, _, _) => Deliver(identifier))) Deliver(GetStoreIdentifier());

        void Deliver(string? identifier)
        {
            advertisingIdentifier = identifier ?? "";
            callback?.Invoke(advertisingIdentifier);
        }
    }

    public async Task<string> GetAdvertisingIdentifierAsync(int delay = 250, bool shouldResetCachedId = false)
    {
        bool isReceived = false;
        GetAdvertisingIdentifier(_ => isReceived = true, shouldResetCachedId);
        while (!isReceived) await MainThread.Delay(delay / 1000f);
        return advertisingIdentifier;
    }

    string? GetStoreIdentifier() => target switch
    {
        AndroidTarget.Amazon => QvAndroidJavaSingletone<Utilities>.CallStatic<string>(GetAmazonAdvertisingIdMethodName),
        AndroidTarget.Huawei => Services.GetService<IHuaweiServices>()?.GetAdvertisingIdentifier() ?? DefaultAdvertisingId,
        _ => DefaultAdvertisingId,
    };
}
