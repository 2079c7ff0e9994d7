namespace Engine.Tests;

public sealed class MainThreadTests : WorldTest
{
    [Fact]
    public void PostedCallsKeepTheirOrder()
    {
        var arrived = new List<(int Thread, int Number)>();
        var threads = Enumerable.Range(0, 4).Select(thread => new Thread(() =>
        {
            for (int i = 0; i < 500; i++)
            {
                int number = i;
                MainThread.Post(() => arrived.Add((thread, MainThread.IsCurrent ? number : -1)));
            }
        })).ToList();
        threads.ForEach(thread => thread.Start());
        while (threads.Exists(thread => thread.IsAlive)) Play();
        Play();
        Assert.All(arrived.GroupBy(call => call.Thread),
            calls => Assert.Equal(Enumerable.Range(0, 500), calls.Select(call => call.Number)));
        Assert.Equal(2000, arrived.Count);
    }

    [Fact]
    public void AwaitsResumeOnTheMainThreadInTheirFrame()
    {
        var seen = new List<(int Frame, bool IsMain)>();
        _ = Work();
        PlayUntil(() => seen.Count == 3);
        Assert.Equal([(0, true), (6, true)], seen.Take(2));
        Assert.True(seen[2].IsMain);

        async Task Work()
        {
            seen.Add((Time.Frame, MainThread.IsCurrent));
            await MainThread.Delay(.1f);
            seen.Add((Time.Frame, MainThread.IsCurrent));
            await Task.Run(() => Thread.Sleep(1));
            seen.Add((Time.Frame, MainThread.IsCurrent));
        }
    }

    [Fact]
    public void NoAwaitResumesAfterItsWorldIsDisposed()
    {
        bool hasComeBack = false;
        var gate = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Play();
        _ = Work();
        using var next = new World();
        gate.SetResult();
        Thread.Sleep(20);
        next.Run(1);
        Assert.False(hasComeBack);

        async Task Work()
        {
            await gate.Task;
            hasComeBack = true;
        }
    }
}
