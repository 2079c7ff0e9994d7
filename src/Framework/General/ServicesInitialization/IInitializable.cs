namespace Modules.General.ServicesInitialization;

/// <summary>One of several interchangeable back-ends that a manager starts.</summary>
public interface IInitializable
{
    /// <summary>Raised once when the start has ended, at once or later, from any thread.</summary>
    event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

    /// <summary>Whether <see cref="Initialize"/> may run on another thread.</summary>
    bool IsAsyncInitializationEnabled { get; }

    /// <summary>The preparation on the calling thread that precedes an asynchronous <see cref="Initialize"/>.</summary>
    void PreInitialize();

    void SetUserConsent(bool isConsentAvailable);

    void Initialize();
}
