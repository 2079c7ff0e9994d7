using Engine;

namespace Modules.General.Native;

/// <summary>Subscriptions to the platform's low-memory warning. This platform's native library sends none.</summary>
public static class QvMemoryWarningManager
{
    static readonly PerWorld<Action?> OnMemoryWarning = new(() => null);
    static readonly PerWorld<QvMemoryManagerDelegate?> nativeEntry = new(() => null);

    public delegate void QvMemoryManagerDelegate();

    /// <summary>The entry that a native library calls with a warning; null until the first subscription.</summary>
    public static QvMemoryManagerDelegate? NativeEntry => nativeEntry.Value;

    public static void RegisterMemoryWarning(Action callback)
    {
        Initialize();
        OnMemoryWarning.Value += callback;
    }

    public static void UnregisterMemoryWarning(Action callback)
    {
        Initialize();
        OnMemoryWarning.Value -= callback;
    }

    static void Initialize() => nativeEntry.Value ??= MemoryWarningCallback;

    static void MemoryWarningCallback() => OnMemoryWarning.Value?.Invoke();
}
