namespace Modules.Trellis;

/// <summary>Hears of the application's life. A launch is followed by a resume at once, and a quit is preceded by a pause.</summary>
public interface IAppLifecycleHandler
{
    void OnAppLaunch();
    void OnAppResume();
    void OnAppPause();
    void OnAppQuit();
}
