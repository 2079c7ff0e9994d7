using Modules.Libraries;

namespace Modules.Firebase;

/// <summary>The module that checks the library's dependencies before any other module starts.</summary>
public sealed class FirebaseInitializationImplementation : FirebaseModule, IFirebaseInitialization
{
    public override int InitializationPriority => 100;

    /// <summary>The library's handle of this application, kept alive here; null unless the check succeeded.</summary>
    public object? App { get; private set; }

    public override async Task Initialize(QvFirebaseSettings? settings)
    {
        var library = ClientLibraries.Current.Telemetry;
        var status = await library.CheckAndFixDependenciesAsync();
        if (status != DependencyStatus.Available)
        {
            CustomDebug.LogErrorFormat("Could not resolve all Firebase dependencies: {0}", status);
            return;
        }
        App = library.DefaultApp;
        if (CustomDebug.Enable) library.IsDebugLogEnabled = true;
    }
}
