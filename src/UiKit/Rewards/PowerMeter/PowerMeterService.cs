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
}

/// <summary>Strike number <paramref name="hitCount"/>, from 1, begins.</summary>
public sealed record PowerMeterOnHitStart(int hitCount) : IEvent;

/// <summary>The animation of that strike has reached its reward.</summary>
public sealed record PowerMeterOnHitFinish(int hitCount) : IEvent;
