using System.Collections;
using Engine;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using StartUp;

/// <summary>
/// The start object of the main scene. On the first load it starts the game behind the loader screen; on later loads it resumes the
/// room switch.
/// </summary>
public sealed class Starter : Component
{
    /// <summary>Logged, with the room's class name, after the first frame in which the room is visible.</summary>
    public const string FirstRoomShownMessage = "The first room is shown:";

    [Authored] public LoaderScreen loaderScreen = null!;

    /// <summary>Clears the screen until a room has its own cameras.</summary>
    [Authored] public Camera starterCamera = null!;

    protected override void OnCreated()
    {
        if (Env.Instance != null)
        {
            StartRoutine(ContinueSwitching());
            return;
        }
        // The first room comes with another load of the scene; the loader fades out above it.
        SceneObject.KeepAcrossScenes();
        loaderScreen.Show();
        StartRoutine(StartGame());
    }

    /// <summary>In steps, so that the loader shows at once and moves in between.</summary>
    IEnumerator StartGame()
    {
        yield return null;
        var config = GlobalConfig.LoadSelf();
        yield return null;
        Env.Create(config);
        yield return null;
        PluginsInitializationFlow.StartInitialization(config.AbTestProjectName, Finish);
    }

    /// <summary>After a failure the game still begins if the services up to the screens have started.</summary>
    void Finish(bool isSuccess, AbTestData abTestData, AbTestADSettingsData advertisingTestData,
        IAdvertisingNecessaryInfo advertisingNecessaryInfo, CustomRVSettingsAbTestData customRVSettingsAbTestData,
        QuarrowAbTestData flowKitAbTestData)
    {
        if (!isSuccess && Services.GetService<IUiManager>() == null)
        {
            // It waits behind any open popup; that of an unavailable game never closes, and so stays the only one.
            FailureNotices.SayCannotGoOn(null);
            return;
        }
        Env.Instance.Loader = loaderScreen;
        try
        {
            Env.Instance.ContinueLoading(
                abTestData, advertisingTestData, customRVSettingsAbTestData, flowKitAbTestData, advertisingNecessaryInfo);
        }
        catch (Exception error)
        {
            // The calling queue would only log it, and the loader would spin for ever.
            Log.Exception(error);
            FailureNotices.SayCannotGoOn(error);
            return;
        }
        loaderScreen.OnLoaderHide += () => Destroy(SceneObject);
        starterCamera.Enabled = true;
        StartRoutine(HideLoader());
    }

    /// <summary>Waits until the first room is entered and the overlay is closed.</summary>
    IEnumerator HideLoader()
    {
        while (Env.Instance.UI.Overlay.CurrentActiveOverlay != null) yield return null;
        loaderScreen.Hide();
        yield return null;
        Log.Info($"{FirstRoomShownMessage} {Env.Instance.Rooms.CurrentRoom?.GetType().Name}");
    }

    IEnumerator ContinueSwitching()
    {
        yield return null;
        // The overlay hides the pause.
        Assets.UnloadUnused();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        Env.Instance.OnMainSceneLoaded();
        Destroy(SceneObject);
    }
}
