using Engine;

namespace Modules.General;

/// <summary>Knows the main thread, and is the one gate through which any thread enters the native library.</summary>
public sealed class ThreadDispatcher : Component
{
    static readonly PerWorld<ThreadDispatcher?> instance = new(() => null);

    Thread? mainThread;

    /// <summary>Creates the dispatcher unless it exists. Call it on the main thread.</summary>
    public static void Initialize()
    {
        if (instance.Value != null) return;
        var holder = new SceneObject(nameof(ThreadDispatcher));
        holder.KeepAcrossScenes();
        instance.Value = holder.AddComponent<ThreadDispatcher>();
    }

    /// <summary>True for every thread until the dispatcher exists.</summary>
    public static bool IsMainThread(Thread currentThread) => instance.Value?.mainThread is not { } main || main == currentThread;

    /// <summary>
    /// Runs a call into the native library on the calling thread. On a desktop that library is managed code, so a worker thread has
    /// no virtual machine to attach to.
    /// </summary>
    public static void CheckThreadAttach(Action? callback) => callback?.Invoke();

    protected override void OnCreated() => mainThread = Thread.CurrentThread;
}
