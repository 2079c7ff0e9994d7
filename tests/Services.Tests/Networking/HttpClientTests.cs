using System.IO.Compression;
using Engine;
using Engine.Hosting;
using Modules.Networking;
using Showcases.Online;

namespace ServiceTests.Networking;

public sealed class HttpClientTests : OnlineTest
{
    static string Output => Path.Combine(Preferences.SaveFolder, "media", "file.bin");

    [Fact]
    public void AGetCarriesEscapedParametersAndHeadersAndCompletesWithAnyCode()
    {
        var server = Serve(ServerReply.Text("näh", 404) with { Headers = ["etag: W/\"abc\""] });
        var client = new EngineHttpClient(server.Address + "/v2//").SetHeader("X-Game", "1");

        var response = Await(() => client.Get("/list").SetParameter("b", 1).SetParameter("a", "a&b=c").SetParameter("none", null)
            .IfNonMatch(null).SetHeader("Content-Type", "application/json").SendAsync());

        Assert.Equal((404, "näh", "abc"), (response.ResponseCode, response.Body, response.ETag));
        var request = Assert.Single(server.Requests);
        Assert.Equal(("/v2/list?b=1&a=a%26b%3Dc", "1", "\"\"", "application/json"),
            (request.Target, request.Header("X-Game"), request.Header("If-None-Match"), request.Header("Content-Type")));
        Assert.Equal([$"GET {server.Address}/v2/list failed: the answer was 404"], TakeLog());
        var unsent = client.Get("/").SetParameter("a", "a&b");
        Assert.Equal(("1", "a&b", null), (unsent.GetHeader("x-game"), unsent.GetParameter("a"), unsent.GetParameter("b")));
        Assert.Equal("key", Assert.Throws<ArgumentNullException>(() => client.Get("/").SetHeader(null!, "")).ParamName);
    }

    [Fact]
    public void AnyEntityTagIsSentBackAndACompressedBodyIsRead()
    {
        var server = Serve(Compressed("größe") with { Headers = ["Content-Encoding: gzip", "ETag: \"café\""] });
        var client = new EngineHttpClient(server.Address);
        var response = Await(() => client.Get("/").SendAsync());
        Await(() => client.Get("/").IfNonMatch(response.ETag).SendAsync());
        Assert.Equal(("größe", "\"café\""), (response.Body, server.Requests[1].Header("If-None-Match")));
    }

    [Fact]
    public void OfflineNothingIsSent()
    {
        LaunchOptions.Current = new() { IsOffline = true };
        Network.FollowMachine();
        var server = Serve(ServerReply.Status(200));
        Assert.Equal(0, Await(() => new EngineHttpClient(server.Address).Get("/").SendAsync()).ResponseCode);
        Assert.Equal((0, NetworkReachability.NotReachable), (server.RequestCount, Network.Reachability));
        Assert.Equal(["Network exception"], TakeErrors());
    }

    [Theory]
    [InlineData(null, "application/json")]
    [InlineData("text/plain", "text/plain")]
    public void APostSendsUtf8WithItsContentType(string? given, string sent)
    {
        var server = Serve(ServerReply.Text("ok"));
        var response = Await(() => new EngineHttpClient(server.Address).Post("/", "größe").SetHeader("Content-Type", given).SendAsync());
        Assert.Equal(("ok", "größe", sent), (response.Body, server.Requests[0].Body, server.Requests[0].Header("Content-Type")));
    }

    [Fact]
    public void CredentialsReachOnlyTheirOwnOrigin()
    {
        var other = Serve(ServerReply.Status(200));
        var own = Serve(ServerReply.Status(302) with { Headers = [$"Location: {other.Address}/moved"] });
        var client = new EngineHttpClient(own.Address).SetBasicAuthorization("app", "secret");

        Await(() => client.Get("/").SendAsync());
        Await(() => client.DownloadFile(other.Address + "/media", Output).UseAuthorizationHeader().SendAsync());

        Assert.True(own.Requests[0].HasCredentials("app", "secret"));
        Assert.Equal([null, null], other.Requests.Select(request => request.Header("Authorization")));
    }

    [Theory]
    [InlineData("https://server.invalid", true)]
    [InlineData("http://server.invalid", false)]
    public void CredentialsLeaveTheMachineOnlyEncrypted(string endpoint, bool areSent)
    {
        var spy = new AuthorizationSpy();
        WebTransport.Handler = spy;
        Await(() => new EngineHttpClient(endpoint).SetBasicAuthorization("app", "secret").Get("/").SendAsync());
        Assert.Equal(areSent, spy.SawCredentials);
    }

    [Fact]
    public void WithoutACompleteAnswerTheCodeIsZeroAndNoFileStays()
    {
        ServerReply[] replies =
        [
            ServerReply.CutShort, ServerReply.Flood, ServerReply.Text("raw") with { Headers = ["Content-Encoding: gzip"] },
            ServerReply.Status(302) with { Headers = ["Location: file:///etc/hosts"] },
        ];
        string[] addresses = [Keep(new(null)).Address, "file:///etc/hosts", .. replies.Select(reply => Serve(reply).Address)];
        var client = new EngineHttpClient("");
        foreach (string address in addresses)
        {
            Assert.Equal(0, Await(() => client.Get(address).SendAsync()).ResponseCode);
            Assert.Equal(0, Await(() => client.DownloadFile(address, Output).SendAsync()).ResponseCode);
            Assert.False(File.Exists(Output));
            Assert.Equal(["Network exception", "Network exception"], TakeErrors());
        }
    }

    [Fact]
    public void AnEncryptedConnectionThatBreaksInsideTheBodyIsNoAnswer()
    {
        WebTransport.Handler = new BrokenTls();
        Assert.Equal(0, Await(() => new EngineHttpClient("https://example.org").Get("/a").SendAsync()).ResponseCode);
        Assert.Equal(["Network exception"], TakeErrors());
    }

    [Fact]
    public void AFailureIsLoggedWithItsCauseAndWithoutPasswords()
    {
        WebTransport.Handler = new BrokenProxy();
        Await(() => new EngineHttpClient("https://me:secret@example.org").Get("/a").SetParameter("key", "secret").SendAsync());
        Assert.Equal("GET https://example.org/a failed: 'http://proxy:8080/' is not trusted.", TakeLog()[0]);
        Assert.Equal(["Network exception"], TakeErrors());
    }

    [Theory]
    [InlineData(200, true)]
    [InlineData(304, false)]
    [InlineData(400, true)]
    [InlineData(404, false)]
    public void TheCodeDecidesWhetherADownloadStays(int code, bool stays)
    {
        var server = Serve(ServerReply.Status(code));
        var response = Await(() => new EngineHttpClient(server.Address).DownloadFile("/a", Output).IfNonMatch(null).SendAsync());
        Assert.Equal((Output, stays, null), (response.OutputPath, File.Exists(Output), server.Requests[0].Header("If-None-Match")));
    }

    [Fact]
    public void ATimeLimitAbortsAHangingDownloadAndDeletesItsFile()
    {
        var server = Serve(ServerReply.Text("old"), ServerReply.Hang);
        var request = new EngineHttpClient(server.Address).DownloadFile("/a", Output);
        Await(() => request.SendAsync());
        Assert.Equal("old", File.ReadAllText(Output));

        var hanging = request.SendWithinAsync(seconds: 2);
        WaitUntil(() => server.RequestCount == 2);
        Play(1.9f);
        Assert.False(hanging.IsCompleted);
        Play(.2f);

        Assert.Null(Await(hanging));
        Assert.False(File.Exists(Output));
    }

    static ServerReply Compressed(string text)
    {
        var body = new MemoryStream();
        using (var writer = new StreamWriter(new GZipStream(body, CompressionLevel.Fastest))) writer.Write(text);
        return new(200, body.ToArray());
    }

    /// <summary>TLS reports a damaged record as a plain I/O error, like one of the disk.</summary>
    sealed class BrokenTls : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Task.FromResult(new HttpResponseMessage { Content = new StreamContent(new Body()) });

        sealed class Body : MemoryStream
        {
            public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken) =>
                throw new IOException("The decryption operation failed.");
        }
    }

    sealed class BrokenProxy : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            throw new HttpRequestException("See inner exception.", new IOException("'http://me:secret@proxy:8080/' is not trusted."));
    }

    sealed class AuthorizationSpy : HttpMessageHandler
    {
        public bool SawCredentials { get; private set; }

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            SawCredentials = request.Headers.Contains("Authorization");
            return Task.FromResult(new HttpResponseMessage());
        }
    }
}
