using System.Collections;
using Engine;

namespace Modules.General.HelperClasses;

/// <summary>Routines for those who have no component: one step a frame, through every change of scene, and a call at the end.</summary>
public static class AsyncOperationExtension
{
    sealed class AsyncOperationBehaviour : Component;

    static readonly PerWorld<AsyncOperationBehaviour> host = new(MakeHost);

    /// <summary>Runs all steps, whatever they yield.</summary>
    public static Routine StartRoutine(this IEnumerator steps, Action? callback = null)
    {
        return host.Value.StartRoutine(Run());

        IEnumerator Run()
        {
            while (steps.MoveNext()) yield return null;
            callback?.Invoke();
        }
    }

    /// <summary>Waits for something that loads.</summary>
    public static Routine StartRoutine(this Task loading, Action? callback = null)
    {
        return host.Value.StartRoutine(Run());

        IEnumerator Run()
        {
            while (!loading.IsCompleted) yield return null;
            callback?.Invoke();
        }
    }

    /// <summary>Waits for a download to end, well or not.</summary>
    public static Routine StartRoutine(this Download download, Action? callback = null) => download.Completion.StartRoutine(callback);

    public static void StopRoutine(this Routine? routine) => routine?.Stop();

    static AsyncOperationBehaviour MakeHost()
    {
        var made = new SceneObject(nameof(AsyncOperationBehaviour)).AddComponent<AsyncOperationBehaviour>();
        made.SceneObject.KeepAcrossScenes();
        return made;
    }
}
