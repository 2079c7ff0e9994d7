using System.Text.RegularExpressions;
using Engine;
using Modules.General.HelperClasses;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Networking;
using Modules.Trellis.Ioc;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.General.Utilities;

/// <summary>A UTC clock that doesn't depend on the device's clock being right.</summary>
public interface IServerTimeChecker
{
    /// <summary><see cref="RealUtcTime"/>, but never earlier than the last time that the server confirmed.</summary>
    DateTime CheckedDate { get; }

    /// <summary>The device's UTC time, corrected by its offset at the last successful check.</summary>
    DateTime RealUtcTime { get; }
}

/// <summary>Asks a server for the time at the start, and whenever the game or the network comes back.</summary>
[InitQueueService(-10000, typeof(IServerTimeChecker))]
public sealed partial class CheckServerTimeService : IInitializableService, IServerTimeChecker
{
    public const string TimeFormat = "yyyy-MM-ddTHH:mm:ss.fffZ";
    const string LastRealUtcTimeKey = "last_real_utc_time";
    const int PollMilliseconds = 250;

    TimeSpan cheatedTime;
    string? webRequestUrl;

    public DateTime CheckedDate => RealUtcTime < LastRealUtcTime ? LastRealUtcTime : RealUtcTime;

    public DateTime RealUtcTime => Time.UtcNow - cheatedTime;

    /// <summary>The request's address up to and including the query key.</summary>
    public static string ServerUrl => $"{FrameworkSettings.Instance.timeServerUrl.TrimEnd('/')}/v1/info/time?build=";

    static DateTime LastRealUtcTime
    {
        get => CustomPlayerPrefs.GetDateTime(LastRealUtcTimeKey);
        set => CustomPlayerPrefs.SetDateTime(LastRealUtcTimeKey, value);
    }

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        TryCheckServerTime();
        QvApplicationStateRegister.OnApplicationEnteredBackground += isInBackground =>
        {
            if (!isInBackground) TryCheckServerTime();
        };
        ReachabilityHandler.Instance.NetworkReachabilityStatusChanged += status =>
        {
            if (status != NetworkStatus.NotReachable) TryCheckServerTime();
        };
        onCompleteCallback?.Invoke();
    }

    /// <summary>The query value that identifies this build: the application identifier after its second dot, then the version.</summary>
    public static string BuildName(string applicationIdentifier, string version) =>
        ApplicationNamePattern().Match(applicationIdentifier).Groups[1].Value + version;

    async void TryCheckServerTime() => await CheckServerTime();

    /// <summary>Does nothing while no server is set.</summary>
    /// <param name="delay">Milliseconds between two checks for the answer.</param>
    public async Task CheckServerTime(int delay = PollMilliseconds)
    {
        if (FrameworkSettings.Instance.timeServerUrl.Length == 0) return;
        webRequestUrl ??= ServerUrl + Uri.EscapeDataString(BuildName(TargetSettings.ApplicationIdentifier, TargetSettings.VersionName));
        try
        {
            if (await ServerTimeRequest.Send(webRequestUrl, TimeLimit.BackgroundRequest, delay / 1000f) is { } body)
                ApplyReply(body);
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException)
        {
            CustomDebug.LogError("Check time: network problem!");
        }
        catch (Exception error) when (error is FormatException or JsonException or InvalidCastException)
        {
            Log.Error($"Check time: the server's answer is not a time. {error.Message}");
        }
    }

    void ApplyReply(string body)
    {
        if (body.Length == 0)
        {
            CustomDebug.LogError("Check time: Data cannot be handled");
            return;
        }
        using var reader = new JsonTextReader(new StringReader(body)) { DateParseHandling = DateParseHandling.None };
        if (JToken.ReadFrom(reader).Value<string>() is not { } text) return;
        if (!ServerTimeRequest.TryParse(text, out var serverTime)) throw new FormatException($"Its format must be {TimeFormat}.");
        cheatedTime = Time.UtcNow - serverTime;
        LastRealUtcTime = serverTime;
    }

    [GeneratedRegex(@"^.+?\..+?\.(.*)$")]
    private static partial Regex ApplicationNamePattern();
}
