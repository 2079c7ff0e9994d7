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

    public override void Build()
    {
        var page = new ShowcasePage("Services");

        var list = new StartList(page);
        var queue = InitializationQueue.Instance;
        queue.OnServicePreInit += list.Add;
        queue.OnServicePostInit += list.Check;
        queue.SetOnComplete(() => ShowRunning(page)).Apply(Assets.Load<InitializationQueueConfiguration>("Showcases/Services")!);
    }

    static void ShowRunning(ShowcasePage page)
    {
        var state = DataStateService.Instance;
        state.Set(StartsPath, state.Get<int>(StartsPath) + 1);
        Put(Kit.Text(page.Stage, $"This is start number {state.Get<int>(StartsPath)}", TextStyles.Heading, 640), 360, 555);
        page.AddSheet(top: 605, height: 320);
        AddClocks(page);
        page.AddSheet(top: 950, height: 280);
        AddSounds(page, Modules.General.Services.SoundManager!);
    }

    static void AddClocks(ShowcasePage page)
    {
        AddClock(page, "Game time", 655, isReal: false);
        AddClock(page, "Real time", 720, isReal: true);
        page.AddSwitch("Let game time pass", 800, true).Changed += isOn => Time.Scale = isOn ? 1 : 0;

        var bell = Kit.Text(page.Stage, "", TextStyles.Label, 560);
        Put(bell, 360, 880);
        EventDispatcher.Subscribe<BellRang>(ring => bell.Text = $"Another thread rang the bell {ring.Times} times");
        Scheduler.Instance.ScheduleMethod(page, RingElsewhere, 1, isNeedUnscaledDeltaTime: true);
    }

    /// <summary>Ten calls a second move a bar.</summary>
    static void AddClock(ShowcasePage page, string name, float y, bool isReal)
    {
        const float interval = .1f;
        var bar = Kit.Progress(page.Stage, 0, isReal ? Tone.Go : Tone.Water, 540, name);
        Put(bar, 360, y);
        Scheduler.Instance.ScheduleMethod(bar, () => bar.NormalizedValue = (bar.NormalizedValue + interval / 5) % 1, interval, isReal);
    }

    static void RingElsewhere()
    {
        var scheduler = Scheduler.Instance;
        Task.Run(() => scheduler.CallMethodWithDelay(
            scheduler, () => EventDispatcher.Dispatch(new BellRang()), 0, isNeedUnscaledDeltaTime: true));
    }

    static void AddSounds(ShowcasePage page, ISoundManager sounds)
    {
        const string fanfare = "DecorUnlockSoundKey", reason = "showcase";
        IAudioSourceWrapper? music = null;
        page.AddSwitch("Music, fading", 1000, false).Changed += isOn =>
        {
            if (!isOn) sounds.StopSoundWithFade(music, 1);
            else sounds.PlaySoundWithFade(music = sounds.Play("MetagameMusic"), 1, 1);
        };
        page.AddSwitch("Silence", 1080, false).Changed += isOn => sounds.SetMutedAll(isOn, reason);

        int playing = 0;
        sounds.AddSound(fanfare, Assets.Load<Engine.Sound.SoundClip>($"sounds/{fanfare}"), limiter: 2);
        var count = Kit.Text(page.Stage, "None of 2 plays", TextStyles.Label, 360);
        count.Align = Align.Left;
        Put(count, 280, 1170);
        var play = Kit.Button(page.Stage, "Play", width: 160);
        Put(play, 540, 1170);
        play.Clicked += () =>
        {
            Count(1);
            sounds.Play(fanfare, _ => Count(-1));
        };

        void Count(int change) => count.Text = (playing += change) == 0 ? "None of 2 plays" : $"{Math.Min(playing, 2)} of 2 play";
    }

    sealed class BellRang : IEvent
    {
        static readonly PerWorld<int> rings = new(() => 0);

        public int Times { get; } = ++rings.Value;
    }

    /// <summary>Names each service when it starts, and ticks it off when it is ready.</summary>
    sealed class StartList(ShowcasePage page)
    {
        const float Top = 165, RowHeight = 56;

        int rows;

        public void Add(object service)
        {
            var name = Kit.Text(page.Stage, service.GetType().Name, TextStyles.Count, 400);
            name.Align = Align.Left;
            Put(name, 430, Top + RowHeight * rows);
        }

        public void Check() => Put(Kit.Icon(page.Stage, "check", 36), 190, Top + RowHeight * rows++);
    }
}

/// <summary>Takes its time to start, as services do that ask somebody else.</summary>
[InitQueueService(30)]
public sealed class SlowService : IInitializableService
{
    const float Seconds = .5f;

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback) =>
        container.GetRequiredService<IScheduler>().CallMethodWithDelay(this, () => onCompleteCallback?.Invoke(), Seconds);
}
