using Engine;

namespace Modules.UiKit;

public partial class TimerService
{
    /// <summary>A countdown to an absolute time, which it checks once a second.</summary>
    public class Timer(string name, long waitTime, int checkPeriod)
    {
        const string timer_predicate = "uikit_timer_";
        const float periodOneSecond = 1;

        public readonly string name = name;

        /// <summary>One-time callbacks, keyed by the seconds before the end.</summary>
        public readonly Dictionary<long, Action?> notifyBeforeEvents = [];

        /// <summary>Raised whenever the timer ends, also if its time had passed before it was started.</summary>
        public Action? onTimerClosed;

        /// <summary>Raised only if it ends while it is running.</summary>
        public Action? onTimerFinished;
        public Action? onTimerTicked;

        int checkPeriod = checkPeriod;
        bool isFinished, isPaused = true;
        long remainingAtLastCheck = long.MaxValue;
        float lastCheckOneSecond, lastCheckPeriod;

        /// <summary>Seconds between two ticks.</summary>
        public virtual int CheckPeriod => checkPeriod;

        /// <summary>In seconds since 1970.</summary>
        public virtual long FinishTime { get; set; } = waitTime + Now;

        public virtual bool IsFinished => isFinished;

        public virtual bool IsPaused => isPaused;

        public virtual string NameWithPredicate => timer_predicate + name;

        public virtual Dictionary<long, Action?> NotifyBeforeEvents => notifyBeforeEvents;

        public virtual long RemainingTime => Math.Max(FinishTime - Now, 0);

        /// <summary>
        /// Calls back when so many seconds are left, or a few seconds later on a slow machine. The call is left out if that moment passes
        /// while the timer is paused, or while the game's time stands still or the computer sleeps for longer than that.
        /// </summary>
        public virtual void AddNotifyBeforeListener(long time, Action onBefore) =>
            NotifyBeforeEvents[time] = NotifyBeforeEvents.GetValueOrDefault(time) + onBefore;

        public virtual void RemoveNotifyBeforeListener(long time, Action onBefore)
        {
            if (NotifyBeforeEvents.TryGetValue(time, out var callbacks)) NotifyBeforeEvents[time] = callbacks - onBefore;
        }

        /// <summary>Unpauses the timer. One whose time has passed ends at once.</summary>
        public virtual void Start()
        {
            Unpause();
            TryFinish(false);
        }

        /// <summary>Suspends the checks and callbacks; the end time stays the same.</summary>
        public virtual void Pause() => isPaused = true;

        public virtual void Unpause()
        {
            // What came due in the pause is left out, but not the call of the current second.
            if (isPaused) remainingAtLastCheck = Math.Min(remainingAtLastCheck, FinishTime - Now + 1);
            isPaused = false;
        }

        public virtual void Stop()
        {
            Pause();
            Reset();
        }

        public virtual void Reset()
        {
            isFinished = false;
            RestartChecks();
        }

        public virtual TimerDataState GetTimerData() => new() { name = name, checkPeriod = CheckPeriod, finishTime = FinishTime };

        public virtual void LoadData(TimerDataState data)
        {
            checkPeriod = data.checkPeriod;
            FinishTime = data.finishTime;
        }

        public virtual void CustomUpdate()
        {
            if (IsPaused || IsFinished) return;
            lastCheckOneSecond += Time.Delta;
            if (lastCheckOneSecond < periodOneSecond) return;
            NotifyBefore();
            if (TryFinish(true))
            {
                RestartChecks();
                return;
            }
            if (++lastCheckPeriod >= CheckPeriod)
            {
                onTimerTicked?.Invoke();
                lastCheckPeriod = 0;
            }
            lastCheckOneSecond -= periodOneSecond;
        }

        /// <summary>Ends the timer now, whatever its end time.</summary>
        /// <param name="invokeFinished">Whether <see cref="onTimerFinished"/> is raised before <see cref="onTimerClosed"/>.</param>
        public virtual void Finish(bool invokeFinished)
        {
            isFinished = true;
            if (invokeFinished) onTimerFinished?.Invoke();
            onTimerClosed?.Invoke();
        }

        /// <summary>Ends the timer if its time has come. False if it is still running, or had ended before.</summary>
        public virtual bool TryFinish(bool invokeFinished)
        {
            if (IsFinished || Now < FinishTime) return false;
            Finish(invokeFinished);
            return true;
        }

        void RestartChecks()
        {
            lastCheckOneSecond = 0;
            lastCheckPeriod = 0;
        }

        /// <summary>Checks drift against the clock and may skip seconds, whose calls then come with the next check, in order.</summary>
        void NotifyBefore()
        {
            // In seconds. After a longer gap, as when the computer slept, the calls are left out.
            const long maxDelay = 5;
            long before = remainingAtLastCheck;
            long now = FinishTime - Now;
            remainingAtLastCheck = now;
            if (now == before || NotifyBeforeEvents.Count == 0) return;
            long first = before - now <= maxDelay ? Math.Max(before - 1, now) : now;
            foreach (var (time, callbacks) in NotifyBeforeEvents.OrderByDescending(static entry => entry.Key))
                if (now <= time && time <= first) callbacks?.Invoke();
        }

        /// <summary>The saved record of a timer.</summary>
        public sealed class TimerDataState
        {
            public int checkPeriod;
            public long finishTime;
            public string name = "";
        }
    }
}
