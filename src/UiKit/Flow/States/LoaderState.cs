/*
 * Creates the loader screen itself instead of going through the UI manager, then runs the
 * initialization queue. Completion hides the loader and closes the state; an error is only logged
 * by its handler.
 */
using Engine;
using Modules.General.InitializationQueue;

namespace Modules.UiKit.FlowKit;

/// <summary>Starts the services behind the loader screen, for games whose flow begins before their services do.</summary>
public sealed class LoaderState : SequencerState
{
    LoaderScreen? loaderInstance;

    public LoaderScreen? LoaderPrefab { get; set; }

    /// <summary>
    /// The base method is not called, so OnEnterEvent is not raised and no hide handler is
    /// attached.
    /// </summary>
    public override void OnEnter()
    {
        // A prefab set in code wins; otherwise PrefabAlias serves as the asset name and must be
        // set.
        var template = LoaderPrefab != null ? LoaderPrefab : Assets.Load<LoaderScreen>(PrefabAlias!);
        loaderInstance = EngineObject.Instantiate(template!);
        loaderInstance.Show();
        InitializationQueue.Instance.SetOnComplete(OnInitialized).SetOnError(OnInitializationError)
            .Apply(InitializationQueueConfiguration.Instance);
    }

    void OnInitialized()
    {
        loaderInstance!.Hide();
        CloseState();
    }

    static void OnInitializationError(object service, General.ServicesInitialization.InitializationStatus status) =>
        Log.Error($"Initialization failed on {service} with {status}.");
}
