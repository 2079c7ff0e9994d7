using System.Globalization;
using System.Net;
using Engine;
using Modules.Networking;

namespace Modules.General.Utilities;

/// <summary>The request to the time server and the format of its reply, for every clock that asks it.</summary>
public static class ServerTimeRequest
{
    /// <summary>The body of the reply; null unless its status is 200.</summary>
    /// <param name="url">The whole address.</param>
    /// <param name="timeoutSeconds">In real time.</param>
    /// <param name="pollSeconds">The time between two checks for the reply; 0 takes it as soon as it comes.</param>
    /// <exception cref="HttpRequestException">The network failed.</exception>
    /// <exception cref="OperationCanceledException">The time ran out.</exception>
    public static async Task<string?> Send(string url, float timeoutSeconds, float pollSeconds = 0)
    {
        using var limit = new TimeLimit(timeoutSeconds);
        using var request = new HttpRequestMessage(HttpMethod.Get, url);
        var sending = WebTransport.Client.SendAsync(request, limit.Token);
        while (pollSeconds > 0 && !sending.IsCompleted) await MainThread.Delay(pollSeconds);
        try
        {
            using var reply = await sending;
            if (reply.StatusCode == HttpStatusCode.OK) return await reply.Content.ReadAsStringAsync();
            RequestLog.Failed(request, $"the answer was {(int)reply.StatusCode}");
            return null;
        }
        catch (HttpRequestException error)
        {
            RequestLog.Failed(request, error);
            throw;
        }
    }

    /// <summary>Reads a UTC time in exactly <see cref="CheckServerTimeService.TimeFormat"/>, without quotes.</summary>
    public static bool TryParse(string text, out DateTime utcTime) => DateTime.TryParseExact(text, CheckServerTimeService.TimeFormat,
        CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out utcTime);
}
