using Modules.General.ServicesInitialization;

namespace Modules.General.Abstraction;

/// <summary>The one entry for events and user properties. Nothing that is sent early gets lost.</summary>
public interface IAnalyticsManager : IEventLogger, ITypedEventLogger, IMultipleTypedEventLogger,
    IUserPropertySetter, ITypedUserPropertySetter, IMultipleTypedUserPropertySetter;

/// <summary>Hands events on to the back-ends.</summary>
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
