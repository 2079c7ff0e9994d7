using Modules.Trellis.Ioc;

namespace Modules.UiKit;

/// <summary>Counts the strikes of one showing of the power meter.</summary>
public class PowerMeterService
{
    const int maxHits = 3;

    int hits;

    public int MaxHits => maxHits;

    public int Hits => hits;

    public virtual bool CanHit => hits < maxHits;

    public virtual void Reset() => hits = 0;

    /// <summary>False when all strikes have been made.</summary>
    public virtual bool TryHit(int n)
    {
        if (!CanHit) return false;
        hits = Math.Clamp(hits + n, 0, maxHits);
        return true;
    }

    /// <summary>Makes <paramref name="n"/> strikes at once, and returns the number made so far.</summary>
    /// <exception cref="InvalidOperationException">All strikes have been made.</exception>
    public int Hit(int n) => TryHit(n) ? hits : throw new InvalidOperationException("All strikes have been made.");
}

/// <summary>Strike number <paramref name="hitCount"/>, from 1, begins.</summary>
public sealed record PowerMeterOnHitStart(int hitCount) : IEvent;

/// <summary>The animation of that strike has reached its reward.</summary>
public sealed record PowerMeterOnHitFinish(int hitCount) : IEvent;
