using Engine;
using Modules.Trellis.Pipeline;
using static Modules.Trellis.Pipeline.PipelineTaskRunCase;

namespace Framework.Tests.Trellis;

public sealed class PipelineTests : WorldTest
{
    [Theory]
    [InlineData(false, false, "ABCDE", PipelineStatus.Succeeded)]
    [InlineData(true, false, "ABC", PipelineStatus.Failed)]
    [InlineData(false, true, "ABE", PipelineStatus.Canceled)]
    [InlineData(true, true, "AB", PipelineStatus.Canceled)]
    public void RunCasesDecideWhatFollowsAFailureOrACancellation(bool fails, bool cancels, string ran, PipelineStatus status)
    {
        Play();
        var pipeline = PipelineBuilder.Create<Trace>()
            .AddTask(new Step('A', OnSuccess) { Fails = fails, Cancels = cancels })
            .AddTask(new Step('B', Always)).AddTask(new Step('C', OnFailure)).AddTask(new Step('D', None)).AddTask(new Step('E', OnCancel))
            .BuildAndSubmit();
        Play(1);
        Assert.Equal((ran, status), (pipeline.Context.Text, pipeline.Status));
        Assert.Equal(fails ? 1 : 0, pipeline.Exceptions.InnerExceptions.Count);
        Assert.Equal(fails ? 1 : 0, TakeErrors().Length);
    }

    [Fact]
    public void TheExecutorRunsPipelinesInTurnAndEachOnlyOnce()
    {
        Play();
        var trace = new Trace();
        var first = PipelineBuilder.Create(trace).AddTask(new Step('A', Always)).AddTask(new Step('B', Always)).BuildAndSubmit();
        var unprepared = PipelineBuilder.Create(trace).AddTask(new Step('X', Always) { FailsToPrepare = true }).BuildAndSubmit();
        var last = PipelineBuilder.Create(trace).AddTask(new Step('C', Always)).BuildAndSubmit();
        Assert.Equal((PipelineStatus.Running, PipelineStatus.WaitingToRun), (first.Status, last.Status));
        Assert.Throws<InvalidOperationException>(() => new PipelineExecutor().Add(last));
        Play(1);
        Assert.Equal(("ABC", PipelineStatus.Failed, false), (trace.Text, unprepared.Status, PipelineExecutor.Instance.IsRunning));
        Assert.Single(TakeErrors());
        Assert.True(last.ExecuteAsync().IsFaulted);
    }

    [Fact]
    public void APipelineThatThrowsAtItsStartDoesNotBlockTheExecutor()
    {
        Play();
        PipelineExecutor.Instance.Add(new ThrowingPipeline());
        var next = PipelineBuilder.Create().BuildAndSubmit();
        Play(1);
        Assert.Equal(PipelineStatus.Succeeded, next.Status);
        Assert.Single(TakeErrors());
    }

    sealed class ThrowingPipeline : PipelineBase
    {
        public override Task<PipelineStatus> ExecuteAsync() => throw new FormatException();
    }

    sealed class Trace : IPipelineContext
    {
        public string Text = "";
    }

    sealed record Step(char Name, PipelineTaskRunCase RunCase) : IPipelineTask<Trace>
    {
        public bool Fails, Cancels, FailsToPrepare;

        public PipelineTaskStatus Status => PipelineTaskStatus.None;

        public void Prepare(IPipeline<Trace> pipeline)
        {
            if (FailsToPrepare) throw new FormatException();
        }

        public async Task<PipelineTaskStatus> ExecuteAsync(IPipeline<Trace> pipeline, Trace context)
        {
            await MainThread.Delay(0);
            context.Text += Name;
            if (Cancels) pipeline.Cancel();
            return Fails ? throw new FormatException() : PipelineTaskStatus.Succeeded;
        }
    }
}
