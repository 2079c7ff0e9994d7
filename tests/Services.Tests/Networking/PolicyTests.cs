using Engine;
using Engine.Hosting;
using Modules.Networking;
using TaskExtensions = Modules.Networking.TaskExtensions;

namespace ServiceTests.Networking;

public sealed class PolicyTests : OnlineTest
{
    [Theory]
    [InlineData(new[] { 500, 200 }, 200, new[] { 0, 1.0 })]
    [InlineData(new[] { 404, 500, 200 }, 500, new[] { 0, 1.0 })]
    [InlineData(new[] { 0, 200 }, 0, new[] { 0.0 })]
    [InlineData(new[] { 304, 200 }, 304, new[] { 0.0 })]
    public void AUniformRetrySendsHttpErrorsOnceMore(int[] codes, int result, double[] times) =>
        Check(codes, operation => operation.AddUniformRepeater(), result, times);

    [Fact]
    public void AnEndlessRetryGoesOnUntilItSucceeds() =>
        Check([500, 500, 500, 200], operation => operation.AddUniformRepeater().SetDelay(500).MakeInfinity(), 200, [0, .5, 1, 1.5]);

    [Fact]
    public void AnIncrementalRetryBacksOffUpToItsCap() =>
        Check([500, 500, 503, 200], operation => operation.AddIncrementalRepeater().SetMaxDelay(1500), 503, [0, 1, 2.5]);

    [Fact]
    public void AnEndlessIncrementalRetryAddsItsBaseDelayEachTime() =>
        Check([500, 500, 500, 200], operation => operation.AddIncrementalRepeater().SetBaseDelay(500).MakeInfinity(), 200, [0, .5, 1.5, 3]);

    [Fact]
    public void TheReachabilityPolicyWaitsForANetwork()
    {
        var reachable = Network.Reachability;
        Network.Reachability = NetworkReachability.NotReachable;
        var operation = new Scripted([200]);
        var sending = Begin(() => operation.AddInternetReachabilityWaiter().SendAsync());
        Play(5);
        Assert.Empty(operation.Times);
        Network.Reachability = reachable;
        Play(1.1f);
        Assert.True(sending.IsCompletedSuccessfully);
    }

    [Fact]
    public void AQuietDelayEndsNormallyAndAPostedCallComesLater()
    {
        using var cancellation = new CancellationTokenSource();
        var delay = Begin(() => TaskExtensions.DelayWithoutException(60_000, cancellation.Token));
        int posted = 0;
        new Action<int>(value => posted = value).PostToMainThread(7);
        Assert.Equal(0, posted);
        cancellation.Cancel();
        Play(.1f);
        Assert.Equal((7, true), (posted, delay.IsCompletedSuccessfully));
    }

    void Check(int[] codes, Func<IHttpOperation<IHttpGetResponse>, IHttpPolicy<IHttpGetResponse>> wrap, int result, double[] times)
    {
        var operation = new Scripted(codes);
        var sending = Begin(() => wrap(operation).SendAsync());
        Play(5);
        Assert.Equal(result, Await(sending).ResponseCode);
        Assert.Equal(times, operation.Times, (expected, actual) => Math.Abs(expected - actual) < .1);
    }

    sealed class Scripted(int[] codes) : IHttpOperation<IHttpGetResponse>
    {
        public List<double> Times { get; } = [];

        public Task<IHttpGetResponse> SendAsync(CancellationToken cancellation)
        {
            Times.Add(Time.Real);
            return Task.FromResult<IHttpGetResponse>(new EngineHttpClient.HttpGetResponse(codes[Times.Count - 1], null, ""));
        }
    }
}
