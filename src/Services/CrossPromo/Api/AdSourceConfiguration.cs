using Modules.General.Abstraction;

namespace Modules.CrossPromo;

/// <summary>The promotions of one reply, for each ad source.</summary>
public interface IAdSourcesConfigurationContext
{
    /// <summary>The types that have a configuration.</summary>
    IReadOnlyList<AdType> AffectedAdTypes { get; }

    InterstitialAdSourceConfiguration? Interstitial { get; }
    InGameVideoAdSourceConfiguration? InGameVideo { get; }
}

/// <summary>The promotions of one ad source.</summary>
public abstract class AdSourceConfiguration<T>(List<T> items) where T : class, ICrossPromoAdData, IPrioritizedAdData
{
    public IReadOnlyList<T> Items => items;

    /// <summary>By ascending priority; equal ones keep the server's order.</summary>
    public IAdImpressionQueue<T> CreateAdImpressionQueue() => new AdImpressionWaterfall<T>(items.Order<T>(new PrioritizedAdDataComparer()));
}

public sealed class InterstitialAdSourceConfiguration(List<IInterstitialAdData> items) : AdSourceConfiguration<IInterstitialAdData>(items);

public sealed class InGameVideoAdSourceConfiguration(List<IInGameVideoAdData> items) : AdSourceConfiguration<IInGameVideoAdData>(items);
