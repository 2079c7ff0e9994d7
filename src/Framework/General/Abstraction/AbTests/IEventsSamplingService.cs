namespace Modules.General.Abstraction;

/// <summary>Decides which analytics events a back-end does not get.</summary>
public interface IEventsSamplingService
{
    bool IsBlockingEventsEnabledForModule(string moduleName);
    List<string> FindBlockedEventsListForModule(string moduleName);
}
