using Engine;

namespace Modules.UiKit;

public partial class TimerService
{
    /// <summary>One countdown. It looks at the clock once a second, and ends for good at its moment.</summary>
    public sealed class Timer(string name, long waitTime, int checkPeriod)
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

        long remainingAtLastCheck = waitTime;
        float lastCheckOneSecond, lastCheckPeriod;

        /// <summary>Seconds between two ticks.</summary>
        public int CheckPeriod { get; private set; } = checkPeriod;

        /// <summary>In seconds since 1970.</summary>
        public long FinishTime { get; set; } = waitTime + Now;

        public bool IsFinished { get; private set; }

        public bool IsPaused { get; private set; } = true;

        public string NameWithPredicate => timer_predicate + name;

        public long RemainingTime => Math.Max(FinishTime - Now, 0);

        public void AddNotifyBeforeListener(long time, Action onBefore) =>
            notifyBeforeEvents[time] = notifyBeforeEvents.GetValueOrDefault(time) + onBefore;

        public void RemoveNotifyBeforeListener(long time, Action onBefore)
        {
            if (notifyBeforeEvents.TryGetValue(time, out var callbacks)) notifyBeforeEvents[time] = callbacks - onBefore;
        }

        /// <summary>Lets it run. One that is over already ends here.</summary>
        public void Start()
        {
            Unpause();
            TryFinish(false);
        }

        /// <summary>Stops it telling; its end stays where it is.</summary>
        public void Pause() => IsPaused = true;

        public void Unpause() => IsPaused = false;

        public void Stop()
        {
            Pause();
            Reset();
        }

        public void Reset()
        {
            IsFinished = false;
            lastCheckOneSecond = lastCheckPeriod = 0;
        }

        public TimerDataState GetTimerData() => new() { name = name, checkPeriod = CheckPeriod, finishTime = FinishTime };

        public void LoadData(TimerDataState data)
        {
            CheckPeriod = data.checkPeriod;
            FinishTime = data.finishTime;
            remainingAtLastCheck = RemainingTime;
        }

        public void CustomUpdate()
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

        /// <summary>Checks drift against the clock, so that any one second may be passed over.</summary>
        void NotifyBefore()
        {
            long before = remainingAtLastCheck, now = remainingAtLastCheck = RemainingTime;
            if (now == before || notifyBeforeEvents.Count == 0) return;
            foreach (var (time, callbacks) in notifyBeforeEvents.ToArray()) if (now <= time && time < before) callbacks?.Invoke();
        }

        bool TryFinish(bool invokeFinished)
        {
            if (IsFinished || Now < FinishTime) return false;
            IsFinished = true;
            if (invokeFinished) onTimerFinished?.Invoke();
            onTimerClosed?.Invoke();
            return true;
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
