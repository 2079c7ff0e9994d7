using Engine;
using Modules.General;
using Modules.General.HelperClasses;
using Modules.Networking;
using Modules.Trellis;
using Newtonsoft.Json;

namespace Modules.Privacy;

/// <summary>
/// The client of the privacy user server, which keeps a record of the player. Failed posts are sent again until they succeed, one of
/// each kind at a time. Without a server address nothing is sent.
/// </summary>
sealed class UserServerClient(QvPrivacyManager owner)
{
    const string UserPath = "/user", IdfaPath = "/user/idfa", InstanceIdPath = "/user/firebase", TokenPath = "/user/token";

    /// <summary>The paths of the posts that are under way, or wait for their retry.</summary>
    readonly HashSet<string> postsInFlight = [];

    static QvPrivacySettings Settings => QvPrivacySettings.Instance;

    static bool HasServer => Settings.ServerUri.Length > 0;

    static string UserId => PrivacyPrefs.UserId.Value;

    static string OsType => PlatformInfo.AndroidTarget switch
    {
        AndroidTarget.GooglePlay => "ANDROID",
        AndroidTarget.Amazon => "AMAZON",
        var other => throw new NotSupportedException($"Privacy plugin: android target {other} is not supported"),
    };

    /// <summary>Registers the player, with the stored consent.</summary>
    public void SendAgreement() => Post(UserPath, CreateAgreement, TakeRegistration);

    public void SendIdfa() => Post(IdfaPath, CreateIdfaMessage, _ =>
    {
        RememberIds();
        return true;
    });

    public void SendInstanceId(string instanceId) => Post(InstanceIdPath, () => CreateInstanceIdMessage(instanceId), _ =>
    {
        PrivacyPrefs.SavedInstanceId.Value = instanceId;
        return true;
    });

    /// <summary>Asks whether the player's data still exists. Answers null on a failure, and at once for an unknown player.</summary>
    public async void RequestStatus(Action<CheckUserStateResponseMessage?> callback)
    {
        string? reply = !HasServer || UserId.Length == 0 || owner.DeviceId.Length == 0 ? null
            : await Send(client => client.Get($"{UserPath}/{Uri.EscapeDataString(UserId)}")
                .SetHeader(HttpHeaderName.ContentType, EngineHttpClient.JsonContentType), response => response.Body);
        callback(reply == null ? null : Parse<CheckUserStateResponseMessage>(reply));
    }

    /// <summary>Answers with the address of the terms, which for a registered player carries a personal token.</summary>
    public async void RequestTermsAddress(Action<bool, string?> callback)
    {
        if (!HasServer || UserId.Length == 0)
        {
            callback(true, Settings.termsOfUseUri);
            return;
        }
        string? token = await Send(client => client.Get($"{TokenPath}/{Uri.EscapeDataString(UserId)}"), response => response.Body);
        string suffix = QvPrivacySettings.IsDebugBuild ? "&dev=true" : "";
        if (token == null) callback(false, null);
        else callback(true, $"{Settings.termsOfUseUri}?token={Uri.EscapeDataString(token)}{suffix}");
    }

    /// <summary>The body of a 200 reply; null for any other outcome.</summary>
    static async Task<string?> Send<T>(Func<IHttpClient, IHttpOperation<T>> createRequest, Func<T, string?> bodyOf)
        where T : class, IHttpResponse
    {
        try
        {
            var client = new EngineHttpClient(Settings.ServerUri).SetBasicAuthorization(Settings.AppId, Settings.SecretKey);
            var response = await createRequest(client).SendWithinAsync();
            return response?.ResponseCode == HttpResponseCode.Ok ? bodyOf(response) : null;
        }
        catch (Exception error)
        {
            Log.Error(error.Message);
            return null;
        }
    }

    /// <summary>Null if the reply is no such JSON object.</summary>
    static T? Parse<T>(string reply) where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(reply);
        }
        catch (JsonException)
        {
            CustomDebug.LogWarning($"The user server's reply is no {typeof(T).Name}.");
            return null;
        }
    }

    /// <param name="path">Below the server's address.</param>
    /// <param name="createMessage">Runs for each attempt. Null gives the post up.</param>
    /// <param name="accept">Takes the body of a 200 reply; false counts as a failure.</param>
    void Post(string path, Func<object?> createMessage, Func<string, bool> accept)
    {
        if (HasServer && postsInFlight.Add(path)) Attempt();

        async void Attempt()
        {
            if (TrySerialize(createMessage) is not { } body
                || await Send(client => client.Post(path, body), response => response.Body) is { } reply && accept(reply))
            {
                postsInFlight.Remove(path);
                return;
            }
            if (owner != null) Scheduler.Instance.CallMethodWithDelay(owner, Attempt, Settings.secondsForSendDataOnServer);
        }
    }

    /// <summary>Null if there is no message, or if the build's settings don't allow one.</summary>
    static string? TrySerialize(Func<object?> createMessage)
    {
        try
        {
            return createMessage() is { } message ? JsonConvert.SerializeObject(message) : null;
        }
        catch (Exception error) when (error is FormatException or NotSupportedException)
        {
            Log.Error(error.Message);
            return null;
        }
    }

    static AddFirebaseIdMessage? CreateInstanceIdMessage(string instanceId) =>
        string.IsNullOrEmpty(instanceId) || UserId.Length == 0 ? null : new() { firebaseId = instanceId, userId = UserId };

    AddIDFAMessage? CreateIdfaMessage() => owner.Idfa.Length == 0 || UserId.Length == 0 || owner.DeviceId.Length == 0 ? null
        : new() { appId = Settings.AppId, idfa = owner.Idfa, userId = UserId, deviceId = owner.DeviceId };

    AcceptMessage CreateAgreement() => new()
    {
        appId = Settings.AppId,
        idfa = owner.Idfa,
        idfv = DeviceInfo.UUID,
        osType = OsType,
        targeting = PrivacyPrefs.IsConsentAvailable.Value,
        deviceId = owner.DeviceId,
    };

    bool TakeRegistration(string reply)
    {
        // The id becomes a path segment, where dots alone would lead elsewhere.
        if (Parse<AcceptResponseMessage>(reply)?.id is not { } id || id.Trim('.').Length == 0) return false;
        RememberIds();
        PrivacyPrefs.IsRegistered.Value = true;
        PrivacyPrefs.WasDeviceIdSaved.Value = true;
        PrivacyPrefs.UserId.Value = id;
        return true;
    }

    void RememberIds()
    {
        PrivacyPrefs.SavedIdfa.Value = owner.Idfa;
        PrivacyPrefs.SavedDeviceId.Value = owner.DeviceId;
    }
}
