using Engine;

namespace Modules.UiKit;

public partial class TimerService
{
    /// <summary>One countdown. It looks at the clock once a second, and ends for good at its moment.</summary>
    public class Timer(string name, long waitTime, int checkPeriod)
    {
        const string timer_predicate = "uikit_timer_";
        const float periodOneSecond = 1;

        public readonly string name = name;

        /// <summary>Called once each, so many seconds before the end.</summary>
        public readonly Dictionary<long, Action?> notifyBeforeEvents = [];

        /// <summary>Over, whether anybody saw it end or not.</summary>
        public Action? onTimerClosed;

        /// <summary>It ended while the game was running.</summary>
        public Action? onTimerFinished;
        public Action? onTimerTicked;

        int checkPeriod = checkPeriod;
        bool isFinished, isPaused = true;
        long remainingAtLastCheck = waitTime;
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

        public virtual void AddNotifyBeforeListener(long time, Action onBefore) =>
            NotifyBeforeEvents[time] = NotifyBeforeEvents.GetValueOrDefault(time) + onBefore;

        public virtual void RemoveNotifyBeforeListener(long time, Action onBefore)
        {
            if (NotifyBeforeEvents.TryGetValue(time, out var callbacks)) NotifyBeforeEvents[time] = callbacks - onBefore;
        }

        /// <summary>Lets it run. One that is over already ends here.</summary>
        public virtual void Start()
        {
            Unpause();
            TryFinish(false);
        }

        /// <summary>Stops it telling; its end stays where it is.</summary>
        public virtual void Pause() => isPaused = true;

        public virtual void Unpause() => isPaused = false;

        public virtual void Stop()
        {
            Pause();
            Reset();
        }

        public virtual void Reset()
        {
            isFinished = false;
            lastCheckOneSecond = lastCheckPeriod = 0;
        }

        public virtual TimerDataState GetTimerData() => new() { name = name, checkPeriod = CheckPeriod, finishTime = FinishTime };

        public virtual void LoadData(TimerDataState data)
        {
            checkPeriod = data.checkPeriod;
            FinishTime = data.finishTime;
            remainingAtLastCheck = RemainingTime;
        }

        public virtual void CustomUpdate()
        {
            if (IsPaused || IsFinished) return;
            lastCheckOneSecond += Time.Delta;
            if (lastCheckOneSecond < periodOneSecond) return;
            NotifyBefore();
            if (TryFinish(true))
            {
                lastCheckOneSecond = lastCheckPeriod = 0;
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

        /// <summary>Checks drift against the clock, so that any one second may be passed over.</summary>
        void NotifyBefore()
        {
            long before = remainingAtLastCheck, now = remainingAtLastCheck = RemainingTime;
            if (now == before || NotifyBeforeEvents.Count == 0) return;
            foreach (var (time, callbacks) in NotifyBeforeEvents.ToArray()) if (now <= time && time < before) callbacks?.Invoke();
        }

        /// <summary>What is kept of a timer between sessions.</summary>
        public sealed class TimerDataState
        {
            public int checkPeriod;
            public long finishTime;
            public string name = "";
        }
    }
}
