using Modules.Privacy;
using Newtonsoft.Json;

namespace Showcases.Online;

/// <summary>A privacy user server with one player, on loopback. Creating it points the privacy settings at it.</summary>
public sealed class UserServer
{
    /// <summary>Both need escaping, as anything from a server may.</summary>
    public const string PlayerId = "player/7", Token = "t0k&en";

    public const string Key = "loopback-key";

    const string ApiPath = "/api";

    readonly string appId = QvPrivacySettings.Instance.appID;

    public UserServer()
    {
        Http = new(Respond);
        var settings = QvPrivacySettings.Instance;
        settings.productionServerUri = Http.Address + ApiPath;
        settings.productionSecretKey = Key;
        settings.developmentServerUri = settings.productionServerUri;
        settings.developmentSecretKey = Key;
    }

    /// <summary>The caller disposes it.</summary>
    public LoopbackServer Http { get; }

    /// <summary>The player's consent as the server knows it; null until the player is registered.</summary>
    public bool? Targeting { get; set; }

    public string Status { get; set; } = CheckUserStateResponseMessage.ActiveStatus;

    /// <summary>While set, it is the reply to every request.</summary>
    public ServerReply? Fault { get; set; }

    static ServerReply Json(object message) => ServerReply.Text(JsonConvert.SerializeObject(message));

    ServerReply Respond(ServerRequest request)
    {
        if (Fault is { } fault) return fault;
        if (!request.HasCredentials(appId, Key)) return ServerReply.Status(401);
        return (request.Method, request.Path.Split('/').Select(Uri.UnescapeDataString).ToArray()) switch
        {
            ("POST", ["", "api", "user"]) => Register(JsonConvert.DeserializeObject<AcceptMessage>(request.Body)!),
            ("POST", ["", "api", "user", "idfa" or "firebase"]) => ServerReply.Status(200),
            ("GET", ["", "api", "user", PlayerId]) =>
                Json(new CheckUserStateResponseMessage { targeting = Targeting, userStatus = Status }),
            ("GET", ["", "api", "user", "token", PlayerId]) => ServerReply.Text(Token),
            _ => ServerReply.Status(404),
        };
    }

    ServerReply Register(AcceptMessage message)
    {
        Targeting = message.targeting;
        return Json(new AcceptResponseMessage { appId = appId, id = PlayerId, status = Status, targeting = Targeting });
    }
}
