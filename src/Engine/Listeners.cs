namespace Engine;

/// <summary>For events that every listener must hear, whatever another one does.</summary>
public static class Listeners
{
    /// <summary>Calls each listener; an exception is logged, and the others still run.</summary>
    public static void InvokeEach<T>(this Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(value);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
