using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.General;

/// <summary>The start-up gate: stops the initialization queue when the A/B-test data disables the application.</summary>
[InitQueueService(3)]
public sealed class RemoteAvailabilityService : IInitializableService
{
    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        if (container.GetService<IAbTestService>()?.GetTestData<RemoteAvailabilityAbTestData>() is { IsApplicationEnabled: false })
        {
            Services.SystemPopupService?.ShowPopupWithoutButtons("Error", "Sorry, this game is unavailable in your country");
            CustomDebug.LogError("Application is not allowed to run");
            onErrorCallback?.Invoke(this, InitializationStatus.Failed);
            return;
        }
        CustomDebug.Log("Application is allowed to run");
        onCompleteCallback?.Invoke();
    }
}
