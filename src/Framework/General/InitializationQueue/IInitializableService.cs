using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.General.InitializationQueue;

/// <summary>A service with a start-up step. The queue continues when it has called one of the two callbacks.</summary>
public interface IInitializableService
{
    /// <param name="container">Holds every service that was started earlier, and none that comes later.</param>
    /// <param name="onErrorCallback">Takes the service itself; after a mere warning the queue goes on.</param>
    void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback);
}
