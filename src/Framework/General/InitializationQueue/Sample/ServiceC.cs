using Engine;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.General.InitializationQueue.Sample;

public interface IServiceC
{
    string ObjectName { get; }
}

/// <summary>Sample of a service that is a component of a template.</summary>
[InitQueueService(-1, typeof(IServiceC))]
public sealed class ServiceC : Component, IServiceC, IInitializableService
{
    public string ObjectName => SceneObject.Name;

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        CustomDebug.Log("ServiceC::registered");
        onCompleteCallback?.Invoke();
    }
}
