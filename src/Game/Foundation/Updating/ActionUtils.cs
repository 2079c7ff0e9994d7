namespace BaseUtils;

/// <summary>
/// Callbacks that are meant for one call: each leaves its field before it is called, so that it can't come twice and may
/// put another one there.
/// </summary>
public static class ActionUtils
{
    public static void ResetAndCall(ref Action? callback, Action? resetedAction = null) => Take(ref callback, resetedAction)?.Invoke();

    public static void ResetAndCall<T>(ref Action<T>? callback, T value, Action<T>? resetedAction = null) =>
        Take(ref callback, resetedAction)?.Invoke(value);

    public static void ResetAndCall<T1, T2>(ref Action<T1, T2>? callback, T1 value1, T2 value2, Action<T1, T2>? resetedAction = null) =>
        Take(ref callback, resetedAction)?.Invoke(value1, value2);

    static T? Take<T>(ref T? field, T? next) where T : Delegate
    {
        var taken = field;
        field = next;
        return taken;
    }
}
