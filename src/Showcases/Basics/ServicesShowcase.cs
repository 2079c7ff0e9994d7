using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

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
        var canvas = Canvas.Make("Services");
        Kit.Ground(canvas.Transform, static paint => paint.Box(paint.Area.Widen(2), 0, Palette.Sky, Palette.FarGreen)).Rect.Fill();
        var stage = Kit.Stage(canvas.Transform);
        Put(Kit.Text(stage, "Services", TextStyles.Title, 600), 360, 70);

        var list = new StartList(stage);
        var queue = InitializationQueue.Instance;
        queue.OnServicePreInit += list.Add;
        queue.OnServicePostInit += list.Check;
        queue.SetOnComplete(() => ShowRunning(stage)).Apply(Assets.Load<InitializationQueueConfiguration>("Showcases/Services")!);
    }

    static void ShowRunning(RectTransform stage)
    {
        var state = DataStateService.Instance;
        state.Set(StartsPath, state.Get<int>(StartsPath) + 1);
        Put(Kit.Text(stage, $"This is start number {state.Get<int>(StartsPath)}", TextStyles.Heading, 640), 360, 555);
        Put(Kit.Ground(stage, Surfaces.Sheet, 640, 320), 360, 765);
        AddClocks(stage);
        Put(Kit.Ground(stage, Surfaces.Sheet, 640, 280), 360, 1090);
        AddSounds(stage, Modules.General.Services.SoundManager!);
    }

    static void AddClocks(RectTransform stage)
    {
        AddClock(stage, "Game time", 655, isReal: false);
        AddClock(stage, "Real time", 720, isReal: true);
        AddSwitch(stage, "Let game time pass", 800, true).Changed += isOn => Time.Scale = isOn ? 1 : 0;

        var bell = Kit.Text(stage, "", TextStyles.Label, 560);
        Put(bell, 360, 880);
        EventDispatcher.Subscribe<BellRang>(ring => bell.Text = $"Another thread rang the bell {ring.Times} times");
        Scheduler.Instance.ScheduleMethod(stage, RingElsewhere, 1, isNeedUnscaledDeltaTime: true);
    }

    /// <summary>Ten calls a second move a bar.</summary>
    static void AddClock(RectTransform stage, string name, float y, bool isReal)
    {
        const float interval = .1f;
        var bar = Kit.Progress(stage, 0, isReal ? Tone.Go : Tone.Water, 540, name);
        Put(bar, 360, y);
        Scheduler.Instance.ScheduleMethod(bar, () => bar.NormalizedValue = (bar.NormalizedValue + interval / 5) % 1, interval, isReal);
    }

    static void RingElsewhere()
    {
        var scheduler = Scheduler.Instance;
        Task.Run(() => scheduler.CallMethodWithDelay(
            scheduler, () => EventDispatcher.Dispatch(new BellRang()), 0, isNeedUnscaledDeltaTime: true));
    }

    static void AddSounds(RectTransform stage, ISoundManager sounds)
    {
        const string fanfare = "DecorUnlockSoundKey", reason = "showcase";
        IAudioSourceWrapper? music = null;
        AddSwitch(stage, "Music, fading", 1000, false).Changed += isOn =>
        {
            if (!isOn) sounds.StopSoundWithFade(music, 1);
            else sounds.PlaySoundWithFade(music = sounds.Play("MetagameMusic"), 1, 1);
        };
        AddSwitch(stage, "Silence", 1080, false).Changed += isOn => sounds.SetMutedAll(isOn, reason);

        int playing = 0;
        sounds.AddSound(fanfare, Assets.Load<Engine.Sound.SoundClip>($"sounds/{fanfare}"), limiter: 2);
        var count = Kit.Text(stage, "None of 2 plays", TextStyles.Label, 360);
        count.Align = Align.Left;
        Put(count, 280, 1170);
        var play = Kit.Button(stage, "Play", width: 160);
        Put(play, 540, 1170);
        play.Clicked += () =>
        {
            Count(1);
            sounds.Play(fanfare, _ => Count(-1));
        };

        void Count(int change) => count.Text = (playing += change) == 0 ? "None of 2 plays" : $"{Math.Min(playing, 2)} of 2 play";
    }

    static Toggle AddSwitch(RectTransform stage, string name, float y, bool isOn)
    {
        var label = Kit.Text(stage, name, TextStyles.Label, 360);
        label.Align = Align.Left;
        Put(label, 280, y);
        var made = Kit.Switch(stage, isOn);
        Put(made, 570, y);
        return made;
    }

    static void Put(Component part, float x, float y) => ((RectTransform)part.Transform).At(Anchors.TopLeft, x, -y);

    sealed class BellRang : IEvent
    {
        static readonly PerWorld<int> rings = new(() => 0);

        public int Times { get; } = ++rings.Value;
    }

    /// <summary>Names each service when it starts, and ticks it off when it is ready.</summary>
    sealed class StartList(RectTransform stage)
    {
        const float Top = 165, RowHeight = 56;

        int rows;

        public void Add(object service)
        {
            var name = Kit.Text(stage, service.GetType().Name, TextStyles.Count, 400);
            name.Align = Align.Left;
            Put(name, 430, Top + RowHeight * rows);
        }

        public void Check() => Put(Kit.Icon(stage, "check", 36), 190, Top + RowHeight * rows++);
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
