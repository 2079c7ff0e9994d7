using Engine;

/// <summary>Knows when it is time to welcome the player back: once in a run of the game, and not too soon after the last time.</summary>
public sealed class RewardForReturnController
{
    static readonly PerWorld<bool> isItNewSession = new(() => true);

    /// <summary>Nobody has asked yet in this run.</summary>
    public static bool IsItNewSession { get => isItNewSession.Value; set => isItNewSession.Value = value; }

    static Inventory Inventory => Env.Instance.Inventory;

    /// <summary>True if the reward is due now. The time until the next one begins with it.</summary>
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
