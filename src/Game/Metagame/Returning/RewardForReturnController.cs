using Engine;

/// <summary>The timer of the reward for returning: at most once per run, and only after the tunable interval.</summary>
public sealed class RewardForReturnController
{
    static readonly PerWorld<bool> isItNewSession = new(() => true);

    /// <summary>True until the first check of this run.</summary>
    public static bool IsItNewSession { get => isItNewSession.Value; set => isItNewSession.Value = value; }

    static Inventory Inventory => Env.Instance.Inventory;

    /// <summary>Whether the reward is due now; if so, the interval restarts.</summary>
    public bool TryGiveReward()
    {
        if (!IsItNewSession) return false;
        IsItNewSession = false;
        double last = Inventory.LastRewardForReturnTime;
        double seconds = (Time.Now.Ticks - last) / TimeSpan.TicksPerSecond;
        // The first time there is nothing to return from. A time in the future is from a clock that was ahead, and is replaced too.
        bool isKnown = last > 0 && last <= Time.Now.Ticks;
        bool isDue = isKnown && seconds >= Env.Instance.ABTestData.timeBetweenPassiveRewardInSec;
        if (isKnown && !isDue) return false;
        Inventory.SetLastRewardForReturnTime(Time.Now.Ticks);
        Inventory.Save();
        return isDue;
    }
}
