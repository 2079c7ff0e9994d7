using Engine;
using Modules.General;
using Modules.General.HelperClasses;
using Modules.General.Utilities;
using Modules.Networking;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>
/// Trusted time: the instant at which the program started, plus the time that it has run. A server says what that instant was. Until
/// it answers, the later of the device's clock and the last saved instant counts, so a clock set back never moves time backwards.
/// </summary>
public class TimeValidator : ITimeValidator
{
    public const string ParsingFormat = CheckServerTimeService.TimeFormat;

    const float TimeoutSeconds = 5;

    /// <summary>A saved instant that is further ahead of the device's clock counts as damaged.</summary>
    const int MaxYearsAhead = 50;

    readonly string url;
    readonly DateTime unixEpoch = DateTime.UnixEpoch;
    TimeValidationStatus currentStatus;

    /// <summary>The Unix time of the program's start, in seconds.</summary>
    double validStartupTimeStamp;

    /// <summary>Starts the validation at once.</summary>
    /// <param name="url">The address to ask; empty if there is no server.</param>
    public TimeValidator(string url)
    {
        this.url = url;
        var device = Time.UtcNow;
        if (LastBackgroundEnterRealUtcTime.Year > device.Year + MaxYearsAhead)
            Preferences.Drop(BuilderPrefsKeys.TimeValidatorBackgroundEnter, "It lies too far in the future.");
        validStartupTimeStamp = CalculateTimestamp(device > LastBackgroundEnterRealUtcTime ? device : LastBackgroundEnterRealUtcTime);
        SaveTrustedInstant();
        currentStatus = TimeValidationStatus.NotRequested;
        Validate(null);
    }

    /// <summary>The address of the time server in the <see cref="FrameworkSettings"/>; empty while none is set.</summary>
    public static string InkvaleUrl => FrameworkSettings.Instance.timeServerUrl == ""
        ? ""
        : CheckServerTimeService.ServerUrl
            + Uri.EscapeDataString(TargetSettings.ApplicationIdentifier.Split('.')[^1] + TargetSettings.VersionName);

    public virtual bool WasValidated => currentStatus == TimeValidationStatus.GotResponse;

    public virtual DateTime ValidNow => ValidUtcNow.ToLocalTime();

    public virtual DateTime ValidUtcNow => AllowTimeCheating ? CheatUtcNow : ConvertFromUnixTimestamp(validStartupTimeStamp + Time.Real);

    public virtual bool AllowTimeCheating { get; set; }

    public virtual DateTime CheatUtcNow => Time.UtcNow;

    public virtual DateTime LastBackgroundEnterRealUtcTime
    {
        get => CustomPlayerPrefs.GetDateTime(BuilderPrefsKeys.TimeValidatorBackgroundEnter);
        protected set => CustomPlayerPrefs.SetDateTime(BuilderPrefsKeys.TimeValidatorBackgroundEnter, value);
    }

    /// <summary>From now on the trusted instant is saved whenever the game may be about to end.</summary>
    public virtual void Initialize()
    {
        ErrorWatcher.Instance.ErrorLogged += OnErrorLogged;
        QvApplicationStateRegister.OnApplicationEnteredBackground += OnApplicationEnteredBackground;
    }

    public virtual void Deinitialize()
    {
        ErrorWatcher.Instance.ErrorLogged -= OnErrorLogged;
        QvApplicationStateRegister.OnApplicationEnteredBackground -= OnApplicationEnteredBackground;
    }

    /// <summary>In whole seconds, rounded down.</summary>
    public double ConvertToUnixTimestamp(DateTime date) => Math.Floor((date.ToUniversalTime() - unixEpoch).TotalSeconds);

    public DateTime ConvertFromUnixTimestamp(double seconds) => unixEpoch.AddSeconds(seconds);

    /// <summary>The Unix time of the program's start, if <paramref name="date"/> is now.</summary>
    public double CalculateTimestamp(DateTime date) => ConvertToUnixTimestamp(date) - Time.Real;

    /// <summary>Asks the server, or without a network waits for one. The callback runs only after a usable reply.</summary>
    protected async void Validate(Action? callback)
    {
        if (url == "") return;
        var reachability = ReachabilityHandler.Instance;
        reachability.NetworkReachabilityStatusChanged -= OnReachabilityChanged;
        if (reachability.NetworkStatus == NetworkStatus.NotReachable)
            reachability.NetworkReachabilityStatusChanged += OnReachabilityChanged;
        else await CheckServerTime(callback);
    }

    protected async Task CheckServerTime(Action? callback)
    {
        if (!WasValidated) currentStatus = TimeValidationStatus.WaitingResponse;
        if (await Download() is not { } body) return;
        if (body == "") CustomDebug.LogError("Data cannot be handled");
        else if (OnGotResponse(body))
        {
            currentStatus = TimeValidationStatus.GotResponse;
            SaveTrustedInstant();
            callback?.Invoke();
        }
    }

    /// <summary>Takes the server's time, bare or in double quotes. False if the text is no time; nothing changes then.</summary>
    protected bool OnGotResponse(string response)
    {
        if (response == "")
        {
            CustomDebug.Log("Incorrect Response");
            return false;
        }
        bool isTime = ServerTimeRequest.TryParse(response.Replace("\"", ""), out var serverTime);

        // At the very end of the calendar, adding a timer's period would throw.
        if (!isTime || serverTime.Year == DateTime.MaxValue.Year)
        {
            CustomDebug.Log($"Date prase error from response: {response}");
            return false;
        }
        validStartupTimeStamp = CalculateTimestamp(serverTime);
        return true;
    }

    /// <summary>The body of the reply; null if the request failed in any way.</summary>
    async Task<string?> Download()
    {
        try
        {
            return await ServerTimeRequest.Send(url, TimeoutSeconds);
        }
        catch (OperationCanceledException)
        {
            // A slow server is no error: the fallback time stays in force.
        }
        catch (HttpRequestException)
        {
            CustomDebug.LogError("Network exception");
        }
        catch (Exception error)
        {
            CustomDebug.LogError($"Exception found. Error: {error.Message}");
        }
        return null;
    }

    void SaveTrustedInstant() => LastBackgroundEnterRealUtcTime = ValidUtcNow;

    void OnReachabilityChanged(NetworkStatus status) => Validate(null);

    void OnApplicationEnteredBackground(bool isInBackground)
    {
        // The running time stands still while a computer sleeps, so the server is asked again on return.
        if (isInBackground) SaveTrustedInstant();
        else Validate(null);
    }

    void OnErrorLogged()
    {
        SaveTrustedInstant();
        CustomPlayerPrefs.Save();
    }
}
