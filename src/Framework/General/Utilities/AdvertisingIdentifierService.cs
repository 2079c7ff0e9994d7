using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.General.Utilities;

/// <summary>The platform's advertising identifier.</summary>
public interface IAdvertisingIdentifier
{
    void GetAdvertisingIdentifier(Action<string>? callback, bool shouldResetCachedId = false);
    Task<string> GetAdvertisingIdentifierAsync(bool shouldResetCachedId = false);
}

/// <summary>A desktop has no such identifier, so everybody gets the one that means "none".</summary>
[InitQueueService(-20000, typeof(IAdvertisingIdentifier))]
public sealed class AdvertisingIdentifierService : IInitializableService, IAdvertisingIdentifier
{
    public const string DefaultAdvertisingId = "00000000-0000-0000-0000-000000000000";

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback) =>
        onCompleteCallback?.Invoke();

    public void GetAdvertisingIdentifier(Action<string>? callback, bool shouldResetCachedId = false) =>
        callback?.Invoke(DefaultAdvertisingId);

    public Task<string> GetAdvertisingIdentifierAsync(bool shouldResetCachedId = false) => Task.FromResult(DefaultAdvertisingId);
}
