using System.Collections;
using Engine;

namespace Modules.General.HelperClasses;

/// <summary>
/// Routines for callers without a component. They run on a host that survives scene loads, one step a frame, and call back at their end.
/// </summary>
public static class AsyncOperationExtension
{
    static readonly PerWorld<AsyncOperationBehaviour> host = new(CreateHost);

    /// <summary>Advances the sequence once a frame, ignoring what it yields.</summary>
    public static Routine StartRoutine(this IEnumerator steps, Action? callback = null)
    {
        return host.Value.StartRoutine(Run());

        IEnumerator Run()
        {
            while (steps.MoveNext()) yield return null;
            callback?.Invoke();
        }
    }

    /// <summary>Waits for a load to complete.</summary>
    public static Routine StartRoutine(this Task loading, Action? callback = null)
    {
        return host.Value.StartRoutine(Run());

        IEnumerator Run()
        {
            while (!loading.IsCompleted) yield return null;
            callback?.Invoke();
        }
    }

    /// <summary>Waits for a download to succeed or fail.</summary>
    public static Routine StartRoutine(this Download download, Action? callback = null) => download.Completion.StartRoutine(callback);

    public static void StopRoutine(this Routine? routine) => routine?.Stop();

    static AsyncOperationBehaviour CreateHost()
    {
        var behaviour = new SceneObject(nameof(AsyncOperationBehaviour)).AddComponent<AsyncOperationBehaviour>();
        behaviour.SceneObject.KeepAcrossScenes();
        return behaviour;
    }
}

/// <summary>The empty component that hosts the routines of <see cref="AsyncOperationExtension"/>.</summary>
public sealed class AsyncOperationBehaviour : Component;
