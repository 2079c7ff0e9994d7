namespace BaseUtils;

/// <summary>
/// Helpers for one-shot callbacks. The field is reset before the call, so the callback runs once and may store a new one.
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
