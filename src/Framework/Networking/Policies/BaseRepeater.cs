namespace Modules.Networking;

/// <summary>A retry policy: resends while the code is 400 or above. No answer at all is final, and so is an exception.</summary>
public abstract class BaseRepeater<T>(IHttpOperation<T> operation) : IHttpPolicy<T> where T : IHttpResponse
{
    protected const int Stop = -1;

    public virtual async Task<T> SendAsync(CancellationToken cancellation)
    {
        Reset();
        while (true)
        {
            var response = await operation.SendAsync(cancellation);
            if (response.ResponseCode < HttpResponseCode.BadRequest) return response;
            int delay = GetNextDelayTime();
            if (delay < 0) return response;
            CustomDebug.LogFormat("[{0}] Retry to perform operation in {1} milliseconds.", nameof(BaseRepeater<>), delay);
            await TaskExtensions.Delay(delay, cancellation);
        }
    }

    /// <summary>Counts a failed attempt, and gives the wait before the next in milliseconds; negative to stop.</summary>
    public abstract int GetNextDelayTime();

    /// <summary>Forgets the failed attempts.</summary>
    public abstract void Reset();
}
