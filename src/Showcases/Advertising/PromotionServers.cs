/*
 * Serves a promotion list from one loopback server and the files that the list names from another.
 * The constructor starts both and redirects the endpoint setting, so create this before any client
 * that reads it. A client first asks the API, which turns each PromotedGame into a model whose art
 * URLs lead to the media server; requests there are matched back to the game by file name.
 */
using Modules.CrossPromo;
using Modules.Libraries;
using Newtonsoft.Json;
using Showcases.Online;

namespace Showcases.Advertising;

/// <summary>The cross-promotion API on loopback, and a second server for the media, which must never see the credentials.</summary>
public sealed class PromotionServers
{
    readonly string appId = CrossPromoSettings.Instance.Settings.AppId;
    readonly string key = Secret.Resolve(CrossPromoSettings.Instance.Settings.SecretKey);

    /// <summary>Starts both, and points the settings at them. The caller disposes them.</summary>
    public PromotionServers()
    {
        // The media server comes first because the API's answers contain its address.
        Media = new(AnswerMedia);
        Api = new(AnswerApi);
        InternalSettings.Instance.endpoint = Api.Address + "/api";
    }

    public LoopbackServer Api { get; }
    public LoopbackServer Media { get; }

    /// <summary>Replaces the answers for the files with an extension, such as "webp", "html" or "jpg". Set it before connecting.</summary>
    public Dictionary<string, ServerReply> Overrides { get; } = [];

    /// <summary>
    /// Credentials are checked before the path, so a request without them gets 401 even for an
    /// unknown path.
    /// </summary>
    ServerReply AnswerApi(ServerRequest request)
    {
        if (!request.HasCredentials(appId, key)) return ServerReply.Status(401);
        if (request.Path != "/api/promotions/v2/grouped") return ServerReply.Status(404);
        // The panel's list is the reverse of the interstitials': with two games, one starts with
        // frog-dash and the other with shark-snack.
        PromotionModel[] promotions = [.. PromotedGame.All.Select(Promote)];
        return ServerReply.Text(JsonConvert.SerializeObject(
            new AdSourcesConfigurationModel { Cord = [], Interstitial = promotions, InGameVideo = [.. promotions.Reverse()] }));
    }

    PromotionModel Promote(PromotedGame game)
    {
        return new()
        {
            AppBundleId = game.Id,
            AppDeepLink = game.Id,
            StoreId = game.Id,
            AppName = game.Name,
            PromotionName = game.Name,
            CurrentAppId = appId,
            Arts = [Art(ArtItemModel.Video, "webp"), Art(ArtItemModel.Playable, "html"), Art(ArtItemModel.Image, "jpg")],
        };

        ArtItemModel Art(string type, string extension) =>
            new() { ContentType = type, PortraitUrl = $"{Media.Address}/{game.Id}.{extension}" };
    }

    ServerReply AnswerMedia(ServerRequest request)
    {
        // For "/frog-dash.webp" the extension is "webp" and the game id "frog-dash".
        string extension = Path.GetExtension(request.Path).TrimStart('.');
        // An override wins before the game is looked up, so it also answers for ids that no game
        // has.
        if (Overrides.TryGetValue(extension, out var reply)) return reply;
        if (Array.Find(PromotedGame.All, game => game.Id == Path.GetFileNameWithoutExtension(request.Path)) is not { } promoted)
            return ServerReply.Status(404);
        // Any extension other than "webp" and "jpg" gets the small HTML page.
        return ServerReply.File(request, extension switch
        {
            "webp" => promoted.Video,
            "jpg" => promoted.EndCard,
            _ => "<!doctype html><title>A demo</title>"u8.ToArray(),
        });
    }
}
