using Engine;
using Newtonsoft.Json;

namespace Modules.CrossPromo;

/// <summary>The configuration in one reply of the API.</summary>
public sealed class AdSourcesConfiguration : IAdSourcesConfigurationContext
{
    /// <summary>A null in the reply leaves a text empty.</summary>
    internal static readonly JsonSerializerSettings JsonSettings =
        new() { NullValueHandling = NullValueHandling.Ignore, DateParseHandling = DateParseHandling.None };

    readonly List<AdType> affectedAdTypes = [];

    /// <summary>A body that can't be read is logged, and affects no type.</summary>
    public AdSourcesConfiguration(string? body)
    {
        try
        {
            var model = JsonConvert.DeserializeObject<AdSourcesConfigurationModel>(body ?? "", JsonSettings)
                ?? throw new JsonSerializationException("The reply is empty.");
            var interstitials = Complete(model.Interstitial).Select(promotion => new InterstitialAdData(promotion))
                .ToList<IInterstitialAdData>();
            var videos = Complete(model.InGameVideo).Where(promotion => promotion.Arts is [{ ContentType: ArtItemModel.Video }, ..])
                .Select(promotion => new InGameVideoAdData(promotion, promotion.Arts![0])).ToList<IInGameVideoAdData>();
            if (interstitials.Count > 0) Interstitial = new(interstitials);
            if (videos.Count > 0) InGameVideo = new(videos);
        }
        catch (JsonException error)
        {
            Log.Warning($"The promotions can't be read. {error.Message}");
            return;
        }
        if (Interstitial != null) affectedAdTypes.Add(AdType.Interstitial);
        if (InGameVideo != null) affectedAdTypes.Add(AdType.InGameVideo);
        IsValid = true;
    }

    /// <summary>False if the body could not be read, as against one that has no promotions.</summary>
    public bool IsValid { get; }

    public IReadOnlyList<AdType> AffectedAdTypes => affectedAdTypes;
    public InterstitialAdSourceConfiguration? Interstitial { get; }
    public InGameVideoAdSourceConfiguration? InGameVideo { get; }

    static IEnumerable<PromotionModel> Complete(PromotionModel?[]? promotions) => (promotions ?? []).Select(promotion =>
        promotion?.Arts is { } arts && arts.All(art => art != null) ? promotion
            : throw new JsonSerializationException("A promotion lacks its \"Arts\"."));
}
