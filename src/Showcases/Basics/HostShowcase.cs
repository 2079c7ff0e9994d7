/*
 * Starts an application host with three plugins and shows what it does as lines in a log. Build
 * creates the page and passes its log callback to the plugins, the chores and the lifecycle
 * reporter. ReportingPlugin logs each call from the host and hands the actual work to Run, which
 * its subclasses fill in. SubmitPipeline is shared by both buttons and by WorkshopPlugin, so a
 * pipeline also runs once at start-up without a click.
 */
using Engine;
using Engine.Hosting;
using Modules.Trellis;
using Modules.Trellis.Pipeline;
using static Modules.Trellis.Pipeline.PipelineTaskRunCase;

namespace Showcases;

/// <summary>
/// An application host starts its plugins by layer, and one of them runs a pipeline. Minimise the window to pause it. With "--save" its
/// model counts the starts.
/// </summary>
public sealed class HostShowcase : Showcase
{
    const float HeadingY = 150, LogTop = 200, ButtonsY = 1010;
    const int LogLines = 21;

    public override void Build()
    {
        var page = new ShowcasePage("Application host");
        var heading = page.AddHeading("Starting", HeadingY);
        var log = page.AddLog(LogTop, LogLines);
        // This is only a notice; the counter plugin is added and runs in either case.
        if (LaunchOptions.Current.SaveFolder == null) log("Starts are counted only with --save FOLDER.");
        page.AddButtons(ButtonsY,
            ("Run pipeline", () => SubmitPipeline(log, isPlankBroken: false)),
            ("Let it fail", () => SubmitPipeline(log, isPlankBroken: true)));

        // In the wrong order on purpose: the layers decide.
        _ = AppHost.CreateDefault()
            .AddPlugin(new WorkshopPlugin(log))
            .AddPlugin(new StartCounterPlugin(log, starts => heading.Text = $"This is start number {starts}"))
            .AddPlugin(new WarmUpPlugin(log))
            .BuildAndRunAsync(new LifecycleReporter(log));
    }

    /// <summary>
    /// Each call builds new chores, because a chore keeps the status of its run. With isPlankBroken
    /// the first one returns Failed, which shows the difference between the run cases: the nailing
    /// is marked OnSuccess, the sweeping Always.
    /// </summary>
    static void SubmitPipeline(Action<string> log, bool isPlankBroken) => PipelineBuilder.Create()
        .AddTask(new Chore("Saw a plank", OnSuccess, log, fails: isPlankBroken))
        .AddTask(new Chore("Nail it down", OnSuccess, log))
        .AddTask(new Chore("Sweep up, whatever happened", Always, log))
        .BuildAndSubmit();

    /// <summary>Saved by the storage service at every pause, and so before every quit.</summary>
    public sealed class HostVisits : DataModelSingleton<HostVisits>
    {
        /// <summary>
        /// Starts from the default of 0, so a first run without saved data shows start number 1.
        /// </summary>
        public int Starts;
    }

    abstract class ReportingPlugin(AppHostLayer layer, Action<string> log) : IAppHostPlugin
    {
        public AppHostLayer Layer => layer;

        public void Setup(IAppHostBuilder builder) { }

        /// <summary>
        /// There is nothing to configure, so this logs and returns a finished task.
        /// </summary>
        public Task ConfigureAsync(IAppHost host)
        {
            log($"Layer {(int)Layer}: configure {GetType().Name}");
            return Task.CompletedTask;
        }

        /// <summary>
        /// The log line is written before Run is called, so it marks the beginning of the plugin's
        /// work, not its end.
        /// </summary>
        public Task RunAsync(IAppHost host)
        {
            log($"Layer {(int)Layer}: run {GetType().Name}");
            return Run();
        }

        protected abstract Task Run();
    }

    /// <summary>Takes its time, which the lower layers wait for.</summary>
    sealed class WarmUpPlugin(Action<string> log) : ReportingPlugin(AppHostLayer.Internal, log)
    {
        const float Seconds = .3f;

        protected override Task Run() => MainThread.Delay(Seconds);
    }

    /// <summary>Lies below the storage plugin's layer, so the storage service is there for it.</summary>
    sealed class StartCounterPlugin(Action<string> log, Action<int> show) : ReportingPlugin(AppHostLayer.PreApplication, log)
    {
        protected override Task Run()
        {
            // The model is read here and not in the constructor, which runs while Build is still
            // adding plugins. The increment comes first, so the heading counts the current start.
            show(++HostVisits.Instance.Starts);
            return Task.CompletedTask;
        }
    }

    sealed class WorkshopPlugin(Action<string> log) : ReportingPlugin(AppHostLayer.Application, log)
    {
        /// <summary>
        /// The delegate holds on to log by itself. Using log directly in Run would make this class
        /// store the parameter a second time, beside the base class's copy.
        /// </summary>
        readonly Action submit = () => SubmitPipeline(log, isPlankBroken: false);

        protected override Task Run()
        {
            submit();
            return Task.CompletedTask;
        }
    }

    sealed class Chore(string name, PipelineTaskRunCase runCase, Action<string> log, bool fails = false) : IPipelineTask<IPipelineContext>
    {
        const float Seconds = .25f;

        public PipelineTaskRunCase RunCase => runCase;

        public PipelineTaskStatus Status { get; private set; }

        public void Prepare(IPipeline<IPipelineContext> pipeline) { }

        /// <summary>
        /// Failure is reported through the returned status, not by an exception. Status keeps its
        /// default value until the delay has passed, and is set before the log line that prints it.
        /// </summary>
        public async Task<PipelineTaskStatus> ExecuteAsync(IPipeline<IPipelineContext> pipeline, IPipelineContext context)
        {
            await MainThread.Delay(Seconds);
            Status = fails ? PipelineTaskStatus.Failed : PipelineTaskStatus.Succeeded;
            log($"{name}: {Status}");
            return Status;
        }
    }

    sealed class LifecycleReporter(Action<string> log) : IAppLifecycleHandler
    {
        public void OnAppLaunch() => log("Launch");
        public void OnAppResume() => log("Resume. Minimise the window to pause.");
        public void OnAppPause() => log("Pause. The storage service saves now.");
        public void OnAppQuit() => log("Quit");
    }
}
