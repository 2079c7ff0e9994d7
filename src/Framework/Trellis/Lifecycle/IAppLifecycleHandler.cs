namespace Modules.Trellis;

/// <summary>
/// A receiver of the application's lifecycle events. A launch is followed by a resume at once, and a quit is preceded by a pause.
/// </summary>
public interface IAppLifecycleHandler
{
    void OnAppLaunch();
    void OnAppResume();
    void OnAppPause();
    void OnAppQuit();
}
