using Engine;

namespace Modules.General;

/// <summary>A time limit for callback-style requests, so that a silent or failing library can't hold up its caller.</summary>
public static class TimedRequest
{
    /// <summary>How long the start waits for one answer of a client library, in seconds.</summary>
    public const float LibrarySeconds = 2;

    /// <summary>Calls back exactly once: with the answer, or with the fallback if the request throws or takes too long.</summary>
    /// <param name="request">Starts the request, and is given the callback for its answer, which must come on the main thread.</param>
    /// <param name="seconds">Unscaled.</param>
    /// <param name="fallback">The result without an answer.</param>
    /// <param name="callback">Runs inside this call if the answer comes at once.</param>
    public static void Send<T>(Action<Action<T>> request, float seconds, T fallback, Action<T> callback)
    {
        bool isAnswered = false;
        try
        {
            request(Answer);
        }
        catch (Exception error) when (!isAnswered)
        {
            Log.Warning($"A request failed, and the game goes on without its answer: {error.Message}");
            Answer(fallback);
        }
        if (!isAnswered) Scheduler.Instance.CallMethodWithDelay(request, () => Answer(fallback), seconds, isNeedUnscaledDeltaTime: true);

        void Answer(T result)
        {
            if (isAnswered) return;
            isAnswered = true;
            callback(result);
        }
    }
}
