using System.Net;
using Engine;
using Engine.Hosting;
using Modules.Networking;
using Modules.UiKit.FlowKit.Tessel.Builder;

namespace Pack.Tests;

public sealed class TimeValidatorTests : WorldTest
{
    const string Url = "https://time.invalid/v1/info/time", Reply = "2021-03-04T05:06:07.123Z";

    static readonly DateTime device = new(2030, 1, 2, 0, 0, 0, DateTimeKind.Utc), server = new(2021, 3, 4, 5, 6, 7, DateTimeKind.Utc);

    public TimeValidatorTests() => Time.UtcNow = device;

    [Theory]
    [InlineData(Reply, HttpStatusCode.OK, true)]
    [InlineData($"\"{Reply}\"", HttpStatusCode.OK, true)]
    [InlineData("2021-03-04T05:06:07Z", HttpStatusCode.OK, false)]
    [InlineData(Reply, HttpStatusCode.InternalServerError, false)]
    public void OnlyAnExactReplySetsTheTime(string body, HttpStatusCode status, bool isTaken)
    {
        WebTransport.Handler = new Server(_ => Task.FromResult(Response(body, status)));
        var validator = Start();
        Play(.5f);
        Assert.Equal(isTaken, validator.WasValidated);
        Assert.Equal(isTaken ? server : device, validator.ValidUtcNow, TimeSpan.FromSeconds(2));
    }

    [Fact]
    public void WithoutANetworkItWaitsAndNeverGoesBack()
    {
        Network.Reachability = NetworkReachability.NotReachable;
        WebTransport.Handler = new Server(_ => Task.FromResult(Response(Reply, HttpStatusCode.OK)));
        _ = new TimeValidator("");
        Time.UtcNow = device.AddDays(-1);
        var validator = Start();
        Assert.Equal(device, validator.ValidUtcNow, TimeSpan.FromSeconds(2));

        Network.Reachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        WaitUntil(() => validator.WasValidated);
    }

    [Fact]
    public void ASilentServerIsGivenUpAndAnErrorSavesTheInstant()
    {
        CancellationToken request = default;
        WebTransport.Handler = new Server(token => new TaskCompletionSource<HttpResponseMessage>().Task.WaitAsync(request = token));
        var validator = Start();
        validator.Initialize();
        Play(6);
        Assert.True(request.IsCancellationRequested);
        Assert.False(validator.WasValidated);

        Log.Error("Something broke.");
        Assert.Single(TakeErrors());
        Assert.Equal(validator.ValidUtcNow, validator.LastBackgroundEnterRealUtcTime);
    }

    [Fact]
    public void OnlyAnInitializedValidatorSavesTheInstantInTheBackground()
    {
        var validator = new TimeValidator("");
        validator.Initialize();
        Assert.Equal(2, SavedSecondsAfterPause(), .1);
        validator.Deinitialize();
        Assert.Equal(2, SavedSecondsAfterPause(), .1);

        double SavedSecondsAfterPause()
        {
            Play(2);
            Visibility.IsVisible = false;
            Visibility.IsVisible = true;
            return (validator.LastBackgroundEnterRealUtcTime - device).TotalSeconds;
        }
    }

    static HttpResponseMessage Response(string body, HttpStatusCode status) => new(status) { Content = new StringContent(body) };

    /// <summary>Inside a frame, so that the request continues on the main thread.</summary>
    TimeValidator Start()
    {
        TimeValidator validator = null!;
        MainThread.Post(() => validator = new TimeValidator(Url));
        Play();
        return validator;
    }

    sealed class Server(Func<CancellationToken, Task<HttpResponseMessage>> answer) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token) => answer(token);
    }
}
