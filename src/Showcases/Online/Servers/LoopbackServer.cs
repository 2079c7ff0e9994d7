using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Showcases.Online;

/// <summary>
/// A small HTTP server on a free port of 127.0.0.1, for showcases and tests. It records each request, and can misbehave in every
/// way that a <see cref="ServerReply"/> offers.
/// </summary>
public sealed class LoopbackServer : IDisposable
{
    const int MaxConnections = 10_000;

    readonly Socket listener = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    readonly CancellationTokenSource stop = new();
    readonly ConcurrentQueue<ServerRequest> requests = new();

    /// <param name="respond">Runs on a pool thread. Null makes a server that refuses every connection.</param>
    public LoopbackServer(Func<ServerRequest, ServerReply>? respond)
    {
        listener.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        Address = $"http://{listener.LocalEndPoint}";
        if (respond == null) return;
        listener.Listen();
        Task.Run(() => Accept(respond));
    }

    /// <summary>Scheme, host and port, without a trailing slash.</summary>
    public string Address { get; }

    /// <summary>A snapshot of what has arrived, oldest first.</summary>
    public IReadOnlyList<ServerRequest> Requests => [.. requests];

    public int RequestCount => requests.Count;

    /// <summary>A server that gives these replies in turn, and the last one from then on.</summary>
    public static LoopbackServer Replying(params ServerReply[] replies)
    {
        int served = 0;
        return new(_ => replies[Math.Min(Interlocked.Increment(ref served), replies.Length) - 1]);
    }

    public void Dispose()
    {
        stop.Cancel();
        listener.Dispose();
    }

    /// <summary>Disposing ends it with an exception, which nobody needs to see.</summary>
    async Task Accept(Func<ServerRequest, ServerReply> respond)
    {
        for (int i = 0; i < MaxConnections; i++) _ = Serve(await listener.AcceptAsync(stop.Token), respond);
    }

    async Task Serve(Socket connection, Func<ServerRequest, ServerReply> respond)
    {
        await using var stream = new NetworkStream(connection, ownsSocket: true);
        try
        {
            var request = await ServerRequest.Read(stream, stop.Token);
            var reply = respond(request);
            requests.Enqueue(request with { ResponseCode = reply.Code });
            await reply.Write(stream, stop.Token);
        }
        catch (Exception error) when (error is IOException or OperationCanceledException)
        {
            // The client has gone, or the server is disposed.
        }
    }
}
