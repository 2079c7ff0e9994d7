/*
 * Lets a service report the outcome of its start-up to subscribers.
 */
using Modules.General.ServicesInitialization;

namespace Modules.General.Abstraction;

public interface IInitializationResultNotifier
{
    event Action<InitializationStatus>? OnInitialized;
}
