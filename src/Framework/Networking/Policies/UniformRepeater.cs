namespace Modules.Networking;

/// <summary>A retry policy with a constant delay.</summary>
public class UniformRepeater<T>(IHttpOperation<T> operation) : BaseRepeater<T>(operation) where T : IHttpResponse
{
    int attempts;

    /// <summary>In milliseconds.</summary>
    public int Delay { get; set; } = 1000;

    /// <summary>Counts the first send too; 0 or less is unlimited.</summary>
    public int MaxAttempts { get; set; } = 2;

    public override int GetNextDelayTime() => MaxAttempts > 0 && ++attempts >= MaxAttempts ? Stop : Delay;

    public override void Reset() => attempts = 0;
}

public static class UniformRepeaterExtensions
{
    public static UniformRepeater<T> AddUniformRepeater<T>(this IHttpOperation<T> operation) where T : IHttpResponse => new(operation);

    public static UniformRepeater<T> SetDelay<T>(this UniformRepeater<T> repeater, int delay) where T : IHttpResponse
    {
        repeater.Delay = delay;
        return repeater;
    }

    public static UniformRepeater<T> SetMaxAttempts<T>(this UniformRepeater<T> repeater, int maxAttempts) where T : IHttpResponse
    {
        repeater.MaxAttempts = maxAttempts;
        return repeater;
    }

    public static UniformRepeater<T> MakeInfinity<T>(this UniformRepeater<T> repeater) where T : IHttpResponse =>
        repeater.SetMaxAttempts(0);
}
