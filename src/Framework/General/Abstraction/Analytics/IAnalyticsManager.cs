using Modules.General.ServicesInitialization;

namespace Modules.General.Abstraction;

/// <summary>The entry point for events and user properties. Those sent before the back-ends have started are buffered.</summary>
public interface IAnalyticsManager : IEventLogger, ITypedEventLogger, IMultipleTypedEventLogger,
    IUserPropertySetter, ITypedUserPropertySetter, IMultipleTypedUserPropertySetter;

/// <summary>The dispatcher of events to the back-ends.</summary>
public interface IAnalyticsProcessor
    : IInitializationResultNotifier, IEventLogger, ITypedEventLogger, IUserPropertySetter, ITypedUserPropertySetter
{
    void Initialize(IAnalyticsService[] analyticsServices);
    T? GetService<T>() where T : class;
}

/// <summary>One back-end.</summary>
public interface IAnalyticsService : IInitializable, IEventLogger, IUserPropertySetter
{
    bool IsAsyncWorkAvailable { get; }
    void SetDeviceId(string userId);
}

public interface IAnalyticsManagerSettings
{
    IAnalyticsService[] Services { get; set; }
}
