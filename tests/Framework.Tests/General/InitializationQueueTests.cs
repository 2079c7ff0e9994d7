using Engine;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.InitializationQueue.Sample;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;
using Queue = Modules.General.InitializationQueue.InitializationQueue;

namespace Framework.Tests.General;

public sealed class InitializationQueueTests : WorldTest
{
    static readonly PerWorld<List<string>> log = new(() => []);
    static readonly PerWorld<Action?> complete = new(() => null);

    readonly Queue queue;

    public InitializationQueueTests() => queue = Queue.Instance
        .SetOnComplete(() => log.Value.Add("complete"))
        .SetOnError((service, status) => log.Value.Add($"{service.GetType().Name} {status}"));

    [Fact]
    public void StartsServicesInTheirOrderEachWhenTheOneBeforeIsReady()
    {
        queue.AddService<Late>().AddService<Slow>().AddService<Unbound>();
        int before = Services.Container.Count;
        queue.Apply();
        Assert.Equal(["Slow starts"], log.Value);
        Assert.Null(Services.GetService<ISlow>());

        complete.Value!();
        complete.Value!();
        Assert.Equal(["Slow starts", "Late sees Slow", "complete"], log.Value);
        Assert.Equal(before + 2, Services.Container.Count);
    }

    [Fact]
    public void GoesOnAfterAWarningAndEndsWithAFailure()
    {
        queue.AddService<Late>().AddService<Warned>().AddService<Throwing>().Apply();
        Assert.Equal(["Warned Warning", "Throwing Failed"], log.Value);
        Assert.NotNull(Services.GetService<Warned>());
        Assert.Null(Services.GetService<Late>());
        Assert.Contains(TakeErrors(), error => error.Contains("Throwing could not start"));
    }

    [Fact]
    public void AThrowingConstructorIsAFailure()
    {
        queue.AddService<Late>().AddService<ThrowingConstructor>().Apply();
        Assert.EndsWith("Failed", Assert.Single(log.Value));
        Assert.Contains(TakeErrors(), error => error.Contains("broken constructor"));
    }

    [Fact]
    public void AdoptsServicesThatWereCreatedOnDemand()
    {
        var holder = Template.Make("Scheduler", root => root.AddComponent<Scheduler>());
        Scheduler.Instance.CallMethodWithDelay(this, () => log.Value.Add("called"), 0);
        DataStateService.Instance.Set("early", 1, writeToPrefs: false);

        queue.AddService<DataStateService>().AddService<Scheduler>(holder).Apply();
        Play();
        Play();

        Assert.Equal(["complete", "called"], log.Value);
        Assert.Same(Scheduler.Instance, Services.GetService<IScheduler>());
        Assert.Equal(1, Services.GetService<IDataStateService>()!.Get<int>("early"));
        Assert.Single(World.Scenes.FindAll<Scheduler>());
    }

    [Fact]
    public void ReplacesADefaultThatNeedsAServiceWhichStartsLater()
    {
        Services.CreateServiceSingleton<ISlow, NeedsLate>();
        queue.AddService<Late>().AddService<Slow>().Apply();
        complete.Value!();
        Assert.Equal(["Slow starts", "Late sees Slow", "complete"], log.Value);
    }

    [Fact]
    public void SkipsInvalidBindings()
    {
        var configuration = new InitializationQueueConfiguration();
        configuration.AddBinding(typeof(Late), Template.Make("Empty", _ => { }));
        configuration.AddBinding(typeof(Warned));
        configuration.ServiceBindings[1].serviceClass = "No.Such.Service";

        queue.Apply(configuration);
        Play();

        Assert.Equal(["complete"], log.Value);
        Assert.Equal(2, TakeErrors().Length);
        Assert.Null(World.Scenes.Find("Empty(Clone)"));
        configuration.AddBinding(typeof(Manager));
        Assert.Equal("Type Manager must implement by InitQueueServiceAttribute attribute!",
            Assert.Throws<ArgumentException>(() => queue.Apply(configuration)).Message);
        TakeErrors();
    }

    [Fact]
    public void TheContentCheckFindsWrongServicesByTheirLines()
    {
        File.WriteAllText(Path.Combine(TempFolder, "InitializationQueueConfiguration.json"), """
            { "serviceBindings": [
              { "serviceClass": "StatisticsManager" },
              { "serviceClass": "Nobody" },
              { "serviceClass": "SceneObject" },
              { "serviceClass": "StatisticsManager" }
            ] }
            """);
        Assets.Folder = TempFolder;

        var problems = ContentCheck.Run().Problems;

        Assert.Equal(3, problems.Count);
        Assert.StartsWith("InitializationQueueConfiguration.json(3): There is no such class", problems[0]);
    }

    [Fact]
    public void BackEndsThatThrowOrFailStillLeadToOneAnnouncement()
    {
        var manager = new Manager();
        // Inside a frame: the test runner's synchronization context would wait for work that the test itself starts.
        MainThread.Post(() => manager.Start(new BackEnd(InitializationStatus.Success), new BackEnd(null),
            new BackEnd(InitializationStatus.Success) { IsAsyncInitializationEnabled = true, ThrowsAfterReport = true },
            new BackEnd(InitializationStatus.Warning) { IsAsyncInitializationEnabled = true }));
        Play();
        Assert.Empty(manager.Heard);
        PlayUntil(() => manager.Heard.Count > 0);
        Assert.Equal([InitializationStatus.Failed], manager.Heard);
        Assert.Equal(2, manager.Available);
        TakeErrors();

        var idle = new Manager();
        idle.Start();
        Assert.Equal([InitializationStatus.None], idle.Heard);
    }

    [Fact]
    public void AnAssetIsRegisteredItselfAndARemovedBindingDoesNotStart()
    {
        var asset = new AssetService();
        var configuration = new InitializationQueueConfiguration();
        configuration.AddBinding(typeof(ServiceA));
        configuration.AddBinding(typeof(ServiceAMock));
        configuration.RemoveBinding(typeof(ServiceA));
        queue.AddService<AssetService>(asset).Apply(configuration);
        Assert.Same(asset, Services.GetService<AssetService>());
        Assert.IsType<ServiceAMock>(Assert.Single(Services.Container.GetRequiredServices<IServiceA>()));
    }

    [InitQueueService(1, typeof(AssetService))]
    sealed class AssetService : SettingsAsset;

    [InitQueueService(1)]
    sealed class ThrowingConstructor
    {
        public ThrowingConstructor() => throw new InvalidOperationException("broken constructor");
    }

    interface ISlow;

    [InitQueueService(-5, typeof(ISlow))]
    sealed class Slow : ISlow, IInitializableService
    {
        public void InitializeService(IServiceContainer container, Action? onComplete,
            Action<IInitializableService, InitializationStatus>? onError)
        {
            log.Value.Add("Slow starts");
            complete.Value = onComplete;
        }
    }

    sealed record NeedsLate(Late Late) : ISlow;

    [InitQueueService(5, typeof(Late))]
    sealed class Late : IInitializableService
    {
        public void InitializeService(IServiceContainer container, Action? onComplete,
            Action<IInitializableService, InitializationStatus>? onError)
        {
            log.Value.Add($"Late sees {container.GetService<ISlow>()?.GetType().Name}");
            onComplete!();
        }
    }

    [InitQueueService(6)]
    sealed class Unbound;

    [InitQueueService(1, typeof(Warned))]
    sealed class Warned : IInitializableService
    {
        public void InitializeService(IServiceContainer container, Action? onComplete,
            Action<IInitializableService, InitializationStatus>? onError) =>
            onError!(this, InitializationStatus.Warning);
    }

    [InitQueueService(2, typeof(Throwing))]
    sealed class Throwing : IInitializableService
    {
        public void InitializeService(IServiceContainer container, Action? onComplete,
            Action<IInitializableService, InitializationStatus>? onError) =>
            throw new InvalidOperationException("broken service");
    }

    sealed class Manager : ServicesInitializer
    {
        public readonly List<InitializationStatus> Heard = [];
        public Manager() => OnInitialized += Heard.Add;
        public int Available => availableServices.Count;
        public void Start(params IInitializable[] services) => Initialize(services);
    }

    sealed class BackEnd(InitializationStatus? status) : IInitializable
    {
        public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;
        public bool IsAsyncInitializationEnabled { get; init; }
        public bool ThrowsAfterReport { get; init; }
        public void PreInitialize() { }
        public void SetUserConsent(bool isConsentAvailable) { }

        public void Initialize()
        {
            OnServiceInitialized!(this, status ?? throw new InvalidOperationException("broken back-end"));
            if (ThrowsAfterReport) throw new InvalidOperationException("broken later");
        }
    }
}
