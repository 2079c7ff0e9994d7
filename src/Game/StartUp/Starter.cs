using System.Collections;
using Engine;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using StartUp;

/// <summary>
/// Stands in the main scene. The first time it starts the game, behind the loader screen; each later time the scene was loaded
/// for another room, and it only lets that go on.
/// </summary>
public sealed class Starter : Component
{
    /// <summary>Logged, with the room's class name, after the first frame in which the room is visible.</summary>
    public const string FirstRoomShownMessage = "The first room is shown:";

    [Authored] public LoaderScreen loaderScreen = null!;

    /// <summary>Keeps the screen clean until a room has cameras of its own.</summary>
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
            // The queue that called would only log it, and the loader would turn for ever.
            Log.Exception(error);
            FailureNotices.SayCannotGoOn(error);
            return;
        }
        loaderScreen.OnLoaderHide += () => Destroy(SceneObject);
        starterCamera.Enabled = true;
        StartRoutine(HideLoader());
    }

    /// <summary>Not before the first room stands, and its cover is given back.</summary>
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
        // The cover is closed now, so nobody sees the pause.
        Assets.UnloadUnused();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        Env.Instance.OnMainSceneLoaded();
        Destroy(SceneObject);
    }
}
