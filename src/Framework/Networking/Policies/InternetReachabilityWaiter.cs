namespace Modules.Networking;

/// <summary>A policy that waits until the device has a network, then sends once.</summary>
public class InternetReachabilityWaiter<T>(IHttpOperation<T> operation) : IHttpPolicy<T>
{
    public async Task<T> SendAsync(CancellationToken cancellation)
    {
        await TaskExtensions.WaitForInternetReachableAsync(cancellation);
        return await operation.SendAsync(cancellation);
    }
}

public static class InternetReachabilityWaiterExtensions
{
    public static InternetReachabilityWaiter<T> AddInternetReachabilityWaiter<T>(this IHttpOperation<T> operation) => new(operation);
}
