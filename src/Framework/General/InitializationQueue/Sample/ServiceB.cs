using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.General.InitializationQueue.Sample;

public interface IServiceB
{
    void Test();
}

/// <summary>Sample of a service that starts before <see cref="ServiceA"/>, though it is added after it.</summary>
[InitQueueService(1, typeof(IServiceB))]
public sealed class ServiceB : IInitializableService, IServiceB
{
    public ServiceB() => CustomDebug.Log("ServiceB::ctor");

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        CustomDebug.Log("ServiceB:: register");
        onCompleteCallback?.Invoke();
    }

    public void Test() => CustomDebug.Log("ServiceB::Test");
}
