using Engine;
using Engine.Hosting;
using Modules.Trellis;
using Modules.Trellis.Ioc;
using Modules.Trellis.Utilities;

namespace Framework.Tests.Trellis;

public sealed class AppHostTests : WorldTest
{
    readonly List<string> calls = [];

    [Fact]
    public void PluginsStartLayerByLayerAndThenTheLaunchIsAnnounced()
    {
        Play();
        var run = new CommonAppHostBuilder()
            .AddPlugin(new Plugin<int>("app", AppHostLayer.Application, calls))
            .AddPlugin(new Plugin<long>("A", AppHostLayer.Internal, calls))
            .AddPlugin(new Plugin<byte>("post", AppHostLayer.PostInternal, calls))
            .AddPlugin(new Plugin<char>("B", AppHostLayer.Internal, calls))
            .BuildAndRunAsync(new Handler("handler", calls));
        Visibility.IsVisible = false;
        Visibility.IsVisible = true;
        Play(1);
        Assert.True(run.IsCompleted);
        Assert.Equal(["configure A", "configure B", "run A", "run B", "configure post", "run post", "configure app", "run app",
            "handler launch", "handler resume"], calls);
    }

    [Fact]
    public void MinimisingPausesAndAQuitReachesEverybodyWhateverFails()
    {
        var host = (CommonAppHost)AppHost.CreateDefault().Build();
        host.AppLifecycleDispatcher.Add(new Handler("low", calls) { Quitting = () => throw new FormatException() });
        host.AppLifecycleDispatcher.Add(new Handler("high", calls), AppHostLayer.Internal);
        host.AppPause += () => calls.Add("host pause");
        host.AppQuit += () => throw new TimeoutException();
        _ = host.RunAsync();
        Assert.Same(host, host.ServiceContainer.GetService<IAppHost>());
        calls.Clear();

        Visibility.IsVisible = false;
        Visibility.IsVisible = true;
        var failure = Assert.Throws<AggregateException>(host.ProcessAppQuit);
        Visibility.IsVisible = false;
        Assert.Equal(["host pause", "low pause", "high pause", "high resume", "low resume",
            "host pause", "low pause", "high pause", "low quit", "high quit"], calls);
        Assert.Equal([typeof(TimeoutException), typeof(FormatException)], failure.InnerExceptions.Select(error => error.GetType()));
        Assert.Null(AppHost.Instance);
    }

    [Fact]
    public void OnlyOneHostRunsButAFailedOneMakesRoom()
    {
        Play();
        _ = AppHost.CreateDefault().AddPlugin(new Plugin<int>("broken", AppHostLayer.Application, calls: null!)).BuildAndRunAsync();
        Play(.1f);
        Assert.Contains(nameof(NullReferenceException), Assert.Single(TakeErrors()));

        var second = AppHost.CreateDefault().Build();
        Assert.True(second.RunAsync().IsCompletedSuccessfully);
        Assert.Contains("Another application host", AppHost.CreateDefault().Build().RunAsync().Exception!.Message);
        Assert.Same(second, AppHost.Instance);
    }

    [Fact]
    public void TheBuilderRefusesASecondPluginOfAClassAndAContainerInUse()
    {
        var builder = AppHost.CreateDefault().SetServiceContainer(new ServiceContainer());
        Assert.Throws<InvalidOperationException>(builder.AddStorageService);
        builder.ServiceContainer.AddSingletonService<MemoryStream, Stream>();
        Assert.Throws<InvalidOperationException>(() => builder.SetServiceContainer(new ServiceContainer()));

        var hub = new AppHostPluginsHub();
        hub.AddPlugin(new Plugin<int>("", AppHostLayer.Application, calls));
        hub.AddPlugin(new Plugin<byte>("", AppHostLayer.PostInternal, calls));
        hub.AddPlugin(new Plugin<long>("", AppHostLayer.Internal, calls));
        Assert.True(hub.RemovePlugin<Plugin<byte>>());
        Assert.Equal([AppHostLayer.Internal, AppHostLayer.Application], hub.Select(chunk => chunk.Layer));
    }

    [Fact]
    public void ChangesDuringAWalkWaitForItsEndEvenIfItFails()
    {
        var dispatcher = new AppLifecycleDispatcher();
        Handler[] handlers = [new("late", calls), new("first", calls), new("early", calls), new("new", calls)];
        dispatcher.Add(handlers[0], order: 5);
        dispatcher.Add(handlers[1], AppHostLayer.Internal);
        dispatcher.Add(handlers[2], order: -1);
        dispatcher.Add(handlers[0], AppHostLayer.Internal);
        handlers[1].Quitting = () =>
        {
            dispatcher.Remove(handlers[2]);
            dispatcher.Add(handlers[3], AppHostLayer.PreApplication);
        };
        handlers[0].Quitting = () => throw new FormatException();

        Assert.Throws<FormatException>(() => dispatcher.EnumerateForward(handler => handler.OnAppQuit()));
        dispatcher.EnumerateBackward(handler => handler.OnAppPause());
        Assert.Equal(["first quit", "early quit", "late quit", "late pause", "new pause", "first pause"], calls);
    }

    [Fact]
    public void AFailedConfigurationStepLeavesTheLaterOnesQueued()
    {
        var queue = new ConfigurationQueue<List<string>>();
        queue.Add(_ => Task.FromException(new FormatException()));
        queue.Add(list => list.Add("later"));
        Assert.True(queue.Process(calls).IsFaulted);
        Assert.Empty(calls);
        Assert.True(queue.Process(calls).IsCompletedSuccessfully);
        Assert.Equal(["later"], calls);
    }

    [Theory]
    [InlineData("Phone", 1080, PlatformSplashOrientation.Portrait, "Phone (1080x1920, Portrait)")]
    [InlineData(" ", 0, PlatformSplashOrientation.Landscape, "(Landscape)")]
    [InlineData("Phone", 0, PlatformSplashOrientation.Universal, "Phone ")]
    public void ASplashDescribesItself(string description, int width, PlatformSplashOrientation orientation, string text) =>
        Assert.Equal(text, new PlatformSplash("", description, width, 1920, 0, orientation).ToString());

    [Fact]
    public void ThePluginHubFindsByExactClassAndDropsEmptyLayers()
    {
        var hub = new AppHostPluginsHub();
        var plugin = new Plugin<int>("app", AppHostLayer.Application, calls);
        hub.AddPlugin(plugin);
        hub.AddPlugin(new Plugin<long>("internal", AppHostLayer.Internal, calls));
        Assert.Same(plugin, hub.GetChunk(AppHostLayer.Application)!.Get<Plugin<int>>());
        Assert.Null(hub.GetChunk(AppHostLayer.Internal)!.Get<Plugin<int>>());
        Assert.True(hub.RemovePlugin<Plugin<long>>());
        Assert.False(hub.ContainsPlugin<Plugin<long>>() || hub.ContainsChunk(AppHostLayer.Internal));
        hub.Clear();
        Assert.Empty(hub);
        Assert.Throws<KeyNotFoundException>(hub.GetPlugin<Plugin<int>>);
    }

    [Fact]
    public void AnAggregatorCanBeReplacedUntilItHasSubscribers()
    {
        var builder = new CommonAppHostBuilder();
        var aggregator = new EventAggregator();
        builder.SetEventAggregator(aggregator);
        aggregator.AddSubscriber(this);
        Assert.Throws<InvalidOperationException>(() => builder.SetEventAggregator(new EventAggregator()));
        Assert.Same(aggregator, builder.Build().EventAggregator);
    }

    [Fact]
    public void TheDummyHostLaunchesWithoutANativeSide()
    {
        var dispatcher = new AppLifecycleDispatcher();
        dispatcher.Add(new Handler("handler", calls));
        _ = new CommonAppHostDummy(new ServiceContainer(), new EventAggregator(), dispatcher, new AppHostPluginsHub()).RunAsync();
        Assert.Equal(["handler launch", "handler resume"], calls);
    }

    /// <typeparam name="TTag">Only makes each plugin's class another one.</typeparam>
    sealed class Plugin<TTag>(string name, AppHostLayer layer, List<string> calls) : IAppHostPlugin
    {
        public AppHostLayer Layer => layer;

        public void Setup(IAppHostBuilder builder) { }

        public Task ConfigureAsync(IAppHost host) => Record("configure");

        public Task RunAsync(IAppHost host) => Record("run");

        async Task Record(string step)
        {
            await MainThread.Delay(0);
            calls.Add($"{step} {name}");
        }
    }

    sealed class Handler(string name, List<string> calls) : IAppLifecycleHandler
    {
        public Action? Quitting;

        public void OnAppLaunch() => calls.Add($"{name} launch");
        public void OnAppResume() => calls.Add($"{name} resume");
        public void OnAppPause() => calls.Add($"{name} pause");

        public void OnAppQuit()
        {
            calls.Add($"{name} quit");
            Quitting?.Invoke();
        }
    }
}
