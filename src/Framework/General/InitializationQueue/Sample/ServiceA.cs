using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.General.InitializationQueue.Sample;

public interface IServiceA
{
    void Test();
}

/// <summary>Sample of a plain object that the queue starts: the attribute gives its place and its interface.</summary>
[InitQueueService(10, typeof(IServiceA))]
public sealed class ServiceA : IInitializableService, IServiceA
{
    public ServiceA() => CustomDebug.Log("ServiceA::ctor");

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        CustomDebug.Log("ServiceA:: register");
        onCompleteCallback?.Invoke();
    }

    public void Test() => CustomDebug.Log("ServiceA::Test");
}

/// <summary>Sample of a second implementation for the same interface and place. An application lists one of the two.</summary>
[InitQueueService(10, typeof(IServiceA))]
public sealed class ServiceAMock : IInitializableService, IServiceA
{
    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback) => onCompleteCallback?.Invoke();

    public void Test() => CustomDebug.Log("ServiceAMock::Test");
}
