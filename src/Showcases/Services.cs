/*
 * Shows an initialization queue at work, and then what the started services can do. Build hooks a
 * StartList to the queue and applies a configuration asset; a service gets its row when its start
 * begins and a tick when it is done. Once the queue completes, ShowRunning uses the data store,
 * the event dispatcher and the scheduler to fill the rest of the stage. Its switch sets the time
 * scale to 0 or 1, which tells the game-time bar from the real-time one.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.Trellis.Ioc;

namespace Showcases;

/// <summary>
/// Services start one after another; a value outlasts the program; calls come on game time, on real time and from other
/// threads.
/// </summary>
public sealed class Services : Showcase
{
    public const string StartsPath = "showcase.starts";

    public override void Build()
    {
        var canvas = Canvas.Make("Services");
        Kit.Ground(canvas.Transform, static paint => paint.Box(paint.Area.Widen(2), 0, Palette.Sky, Palette.FarGreen)).Rect.Fill();
        var stage = Kit.Stage(canvas.Transform);
        Put(Kit.Text(stage, "Services", Lettering.Title, 600), 360, 84);

        var list = new StartList(stage);
        // The handlers are attached before Apply, so that a service started within that call is
        // already listed and ticked.
        InitializationQueue.Instance.SetOnComplete(() => ShowRunning(stage));
        InitializationQueue.Instance.OnServicePreInit += list.Add;
        InitializationQueue.Instance.OnServicePostInit += list.Check;
        InitializationQueue.Instance.Apply(Assets.Load<InitializationQueueConfiguration>("Showcases/Services")!);
    }

    static void ShowRunning(RectTransform stage)
    {
        var state = DataStateService.Instance;
        state.Set(StartsPath, state.Get<int>(StartsPath) + 1);
        Put(Kit.Text(stage, $"This is start number {state.Get<int>(StartsPath)}", Lettering.Heading, 640), 360, 690);

        Put(Kit.Ground(stage, Surfaces.Sheet, 640, 420), 360, 950);
        var bell = Kit.Text(stage, "", Lettering.Label, 560);
        Put(bell, 360, 1110);
        EventDispatcher.Subscribe<BellRang>(ring => bell.Text = $"The bell rang {ring.Times} times, each time on another thread");
        // Runs on unscaled time, so the bell goes on ringing while the switch below holds game
        // time at 0.
        Scheduler.Instance.ScheduleMethod(stage, RingElsewhere, 1, isNeedUnscaledDeltaTime: true);

        AddClock(stage, "Game time", 830, isReal: false);
        AddClock(stage, "Real time", 900, isReal: true);
        Put(Kit.Text(stage, "Let game time pass", Lettering.Label, 360), 260, 1010);
        var passes = Kit.Switch(stage, true);
        Put(passes, 540, 1010);
        passes.Changed += isOn => Time.Scale = isOn ? 1 : 0;
    }

    /// <summary>Ten calls a second move a bar.</summary>
    static void AddClock(RectTransform stage, string name, float y, bool isReal)
    {
        const float interval = .1f;
        var bar = Kit.Progress(stage, 0, isReal ? Tone.Go : Tone.Water, 540, name);
        Put(bar, 360, y);
        // A call adds .1 / 5 = .02, so the bar fills in 50 calls, or five seconds, and the
        // remainder by 1 then takes it back to the start.
        Scheduler.Instance.ScheduleMethod(bar, () => bar.Share = (bar.Share + interval / 5) % 1, interval, isReal);
    }

    static void RingElsewhere()
    {
        // The instance is fetched on the calling thread; the task only uses the captured
        // reference.
        var scheduler = Scheduler.Instance;
        Task.Run(() => scheduler.CallMethodWithDelay(scheduler, () => EventDispatcher.Dispatch(new BellRang()), 0, isNeedUnscaledDeltaTime: true));
    }

    static void Put(Component part, float x, float y) => ((RectTransform)part.Transform).At(Anchors.TopLeft, x, -y);

    sealed class BellRang : IEvent
    {
        static readonly PerWorld<int> rings = new(() => 0);

        /// <summary>
        /// The initializer runs once for a new event, so creating one is what counts it: the first
        /// carries 1, the second 2.
        /// </summary>
        public int Times { get; } = ++rings.Value;
    }

    /// <summary>Names each service when it starts, and ticks it off when it is ready.</summary>
    sealed class StartList(RectTransform stage)
    {
        const float Top = 190, RowHeight = 52;

        int rows;

        public void Add(object service) =>
            Put(Kit.Text(stage, service.GetType().Name, Lettering.Count, 460), 390, Top + RowHeight * rows);

        /// <summary>
        /// Only the tick moves on to the next row. Add and Check thus share a row as long as one
        /// service is done before the next begins: the first at 190, the second at 242.
        /// </summary>
        public void Check() => Put(Kit.Icon(stage, "check", 36), 130, Top + RowHeight * rows++);
    }
}

/// <summary>Takes its time to start, as services do that ask somebody else.</summary>
[InitQueueService(10)]
public sealed class SlowService : IInitializableService
{
    const float Seconds = .5f;

    /// <summary>
    /// Readiness is reported by the callback and not by returning, so the queue hears of it half a
    /// second later.
    /// </summary>
    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, Modules.General.ServicesInitialization.InitializationStatus>? onErrorCallback) =>
        container.GetRequiredService<IScheduler>().CallMethodWithDelay(this, () => onCompleteCallback?.Invoke(), Seconds);
}
