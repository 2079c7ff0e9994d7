/*
 * Shows a queue of services starting, and then what the running services do. Build hooks a list to
 * the initialization queue and applies a configuration, so a row appears as each service begins
 * and gets a tick when it is ready. ShowRunning is the queue's completion callback and adds the
 * start counter, the clocks and the sounds, which need running services. From then on everything
 * is driven by callbacks: the scheduler moves the bars and rings the bell, switches and buttons
 * drive the sound manager, and the lambdas keep their state in captured variables.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;
using static Showcases.ShowcasePage;

namespace Showcases;

/// <summary>
/// Services start one after another; a value outlasts the program; calls come on game time, on real time and from other
/// threads; sounds fade, fall silent and keep to their limits.
/// </summary>
public sealed class ServicesShowcase : Showcase
{
    public const string StartsPath = "showcase.starts";

    const float CenterX = 360;
    const float StartsY = 555;
    const float ClocksTop = 605, ClocksHeight = 320, GameClockY = 655, RealClockY = 720, TimeSwitchY = 800, BellY = 880;
    const float SoundsTop = 950, SoundsHeight = 280, MusicSwitchY = 1000, MuteSwitchY = 1080, FanfareY = 1170;
    const float ClockWidth = 540, BellWidth = 560, CountX = 280, CountWidth = 360, PlayX = 540, PlayWidth = 160;
    const float FadeSeconds = 1;
    const int FanfareLimit = 2;

    public override void Build()
    {
        var page = new ShowcasePage("Services");

        var list = new StartList(page);
        var queue = InitializationQueue.Instance;
        queue.OnServicePreInit += list.Add;
        queue.OnServicePostInit += list.Check;
        // The handlers and the completion callback are set before Apply gets the configuration, so
        // a service reported during that call still gets its row and tick.
        queue.SetOnComplete(() => ShowRunning(page)).Apply(Assets.Load<InitializationQueueConfiguration>("Showcases/Services")!);
    }

    static void ShowRunning(ShowcasePage page)
    {
        var state = DataStateService.Instance;
        // The raised count is written back before the heading reads it: a stored 3 gives "start
        // number 4".
        state.Set(StartsPath, state.Get<int>(StartsPath) + 1);
        page.AddHeading($"This is start number {state.Get<int>(StartsPath)}", StartsY);
        page.AddSheet(ClocksTop, ClocksHeight);
        AddClocks(page);
        page.AddSheet(SoundsTop, SoundsHeight);
        AddSounds(page, Modules.General.Services.SoundManager!);
    }

    static void AddClocks(ShowcasePage page)
    {
        AddClock(page, "Game time", GameClockY, isReal: false);
        AddClock(page, "Real time", RealClockY, isReal: true);
        // Time.Scale is global, so the switch reaches whatever runs on scaled time. The real-time
        // bar and the bell are scheduled on unscaled time and go on at scale 0.
        page.AddSwitch("Let game time pass", TimeSwitchY, true).Changed += isOn => Time.Scale = isOn ? 1 : 0;

        var bell = Kit.Text(page.Stage, "", TextStyles.Label, BellWidth);
        Put(bell, CenterX, BellY);
        EventDispatcher.Subscribe<BellRang>(ring => bell.Text = $"Another thread rang the bell {ring.Times} times");
        Scheduler.Instance.ScheduleMethod(page, RingFromWorkerThread, 1, isNeedUnscaledDeltaTime: true);
    }

    /// <summary>Ten calls a second move a bar.</summary>
    static void AddClock(ShowcasePage page, string name, float y, bool isReal)
    {
        const float interval = .1f;
        const float step = .02f;
        var bar = Kit.Progress(page.Stage, 0, isReal ? Tone.Go : Tone.Water, ClockWidth, name);
        Put(bar, CenterX, y);
        // The remainder wraps the bar at 1: steps of .02 need 50 calls, about 5 seconds, for one
        // round.
        Scheduler.Instance.ScheduleMethod(bar, () => bar.NormalizedValue = (bar.NormalizedValue + step) % 1, interval, isReal);
    }

    static void RingFromWorkerThread()
    {
        // The instance is fetched here, on the calling thread, so that the worker only uses the
        // captured reference.
        var scheduler = Scheduler.Instance;
        // The worker just hands over a call with no delay. The event is created and dispatched
        // when the scheduler makes that call, so the subscriber that writes the bell's text does
        // not run inside the task.
        Task.Run(() => scheduler.CallMethodWithDelay(
            scheduler, () => EventDispatcher.Dispatch(new BellRang()), 0, isNeedUnscaledDeltaTime: true));
    }

    static void AddSounds(ShowcasePage page, ISoundManager sounds)
    {
        const string fanfare = "DecorUnlockSoundKey", reason = "showcase";
        // Keeps the playing music from the switch's "on" until its "off", which needs the same
        // wrapper to fade it out.
        IAudioSourceWrapper? music = null;
        page.AddSwitch("Music, fading", MusicSwitchY, false).Changed += isOn =>
        {
            if (!isOn)
            {
                sounds.StopSoundWithFade(music, FadeSeconds);
                return;
            }
            music = sounds.Play("MetagameMusic");
            sounds.PlaySoundWithFade(music, targetVolume: 1, FadeSeconds);
        };
        page.AddSwitch("Silence", MuteSwitchY, false).Changed += isOn => sounds.SetMutedAll(isOn, reason);

        int playing = 0;
        sounds.AddSound(fanfare, Assets.Load<Engine.Sound.SoundClip>($"sounds/{fanfare}"), limiter: FanfareLimit);
        var count = Kit.Text(page.Stage, CountText(), TextStyles.Label, CountWidth);
        count.Align = Align.Left;
        Put(count, CountX, FanfareY);
        var play = Kit.Button(page.Stage, "Play", width: PlayWidth);
        Put(play, PlayX, FanfareY);
        play.Clicked += () =>
        {
            // Counting up before Play keeps the number from dipping to -1 should the callback come
            // during that call.
            Count(1);
            sounds.Play(fanfare, _ => Count(-1));
        };

        void Count(int change)
        {
            playing += change;
            count.Text = CountText();
        }

        // Presses beyond the limit are counted too until their callback comes, so the number is
        // capped: three counted presses still read "2 of 2 play".
        string CountText() => playing == 0 ? $"None of {FanfareLimit} plays" : $"{Math.Min(playing, FanfareLimit)} of {FanfareLimit} play";
    }

    sealed class BellRang : IEvent
    {
        /// <summary>
        /// The count is shared by the events, not kept in one. Creating an event raises it, and
        /// Times keeps the number of that moment.
        /// </summary>
        static readonly PerWorld<int> rings = new(() => 0);

        public int Times { get; } = ++rings.Value;
    }

    /// <summary>Names each service when it starts, and ticks it off when it is ready.</summary>
    sealed class StartList(ShowcasePage page)
    {
        const float Top = 165, RowHeight = 56, NameX = 430, NameWidth = 400, CheckX = 190, CheckSize = 36;

        /// <summary>
        /// The row in progress. Only Check advances it, so the list relies on each service being
        /// ready before the next one is added.
        /// </summary>
        int rows;

        public void Add(object service)
        {
            var name = Kit.Text(page.Stage, service.GetType().Name, TextStyles.Count, NameWidth);
            name.Align = Align.Left;
            Put(name, NameX, Top + RowHeight * rows);
        }

        /// <summary>
        /// The tick lands beside the name added last, and then the row moves on: the third service
        /// has both at 165 + 56 * 2 = 277.
        /// </summary>
        public void Check() => Put(Kit.Icon(page.Stage, "check", CheckSize), CheckX, Top + RowHeight * rows++);
    }
}

/// <summary>A service that takes time to start, like one that waits for a server.</summary>
[InitQueueService(30)]
public sealed class SlowService : IInitializableService
{
    const float Seconds = .5f;

    /// <summary>
    /// Returns at once and reports completion half a second later through the scheduler, which the
    /// container must already provide. The error callback is not used.
    /// </summary>
    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback) =>
        container.GetRequiredService<IScheduler>().CallMethodWithDelay(this, () => onCompleteCallback?.Invoke(), Seconds);
}
