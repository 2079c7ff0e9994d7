using Engine;
using Showcases.Online;

namespace ServiceTests;

/// <summary>Base of tests that talk to loopback servers.</summary>
public abstract class OnlineTest : WorldTest
{
    readonly List<LoopbackServer> servers = [];

    public override void Dispose()
    {
        World.Current.Dispose();
        foreach (var server in servers) server.Dispose();
        base.Dispose();
    }

    /// <summary>Ends the running world, and begins a new one with the preferences that the last launch left.</summary>
    protected void Launch()
    {
        _ = new World();
        Preferences.SaveFolder = TempFolder;
        Play();
    }

    /// <summary>Seeds the random generator so that its next numbers from 0 to 99 are these.</summary>
    protected static void SetDraws(params int[] draws) =>
        GameRandom.Seed = Enumerable.Range(0, 1_000_000).First(seed => new Random(seed) is var random
            && draws.All(draw => random.Next(0, 100) == draw));

    /// <summary>Keeps a server until the test ends.</summary>
    protected LoopbackServer Keep(LoopbackServer server)
    {
        servers.Add(server);
        return server;
    }

    protected LoopbackServer Serve(params ServerReply[] replies) => Keep(LoopbackServer.Replying(replies));

    /// <summary>Starts asynchronous work on the world's synchronization context, which the test runner has displaced.</summary>
    protected static T Begin<T>(Func<T> start)
    {
        World.Current.Advance(0);
        return start();
    }

    /// <summary>Waits for a task while the clocks stand still.</summary>
    protected T Await<T>(Task<T> task)
    {
        WaitUntil(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    protected T Await<T>(Func<Task<T>> start) => Await(Begin(start));
}
