namespace Modules.Networking;

/// <summary>A retry policy with linear back-off.</summary>
public class IncrementalRepeater<T>(IHttpOperation<T> operation) : BaseRepeater<T>(operation) where T : IHttpResponse
{
    int attempts;

    /// <summary>The first delay, and what each later one adds, in milliseconds.</summary>
    public int BaseDelay { get; set; } = 1000;

    /// <summary>In milliseconds; 0 is no cap.</summary>
    public int MaxDelay { get; set; }

    /// <summary>Counts the first send too; 0 or less is unlimited.</summary>
    public int MaxAttempts { get; set; } = 3;

    public override int GetNextDelayTime()
    {
        attempts++;
        if (MaxAttempts > 0 && attempts >= MaxAttempts) return Stop;
        return (int)Math.Min((long)BaseDelay * attempts, MaxDelay > 0 ? MaxDelay : int.MaxValue);
    }

    public override void Reset() => attempts = 0;
}

public static class IncrementalRepeaterExtensions
{
    public static IncrementalRepeater<T> AddIncrementalRepeater<T>(this IHttpOperation<T> operation) where T : IHttpResponse =>
        new(operation);

    public static IncrementalRepeater<T> SetBaseDelay<T>(this IncrementalRepeater<T> repeater, int delay) where T : IHttpResponse
    {
        repeater.BaseDelay = delay;
        return repeater;
    }

    public static IncrementalRepeater<T> SetMaxDelay<T>(this IncrementalRepeater<T> repeater, int delay) where T : IHttpResponse
    {
        repeater.MaxDelay = delay;
        return repeater;
    }

    public static IncrementalRepeater<T> SetMaxAttempts<T>(this IncrementalRepeater<T> repeater, int maxAttempts) where T : IHttpResponse
    {
        repeater.MaxAttempts = maxAttempts;
        return repeater;
    }

    public static IncrementalRepeater<T> MakeInfinity<T>(this IncrementalRepeater<T> repeater) where T : IHttpResponse =>
        repeater.SetMaxAttempts(0);
}
