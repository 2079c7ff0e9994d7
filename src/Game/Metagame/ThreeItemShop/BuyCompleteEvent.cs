using Modules.Trellis.Ioc;

/// <summary>The player has got something from the item store.</summary>
/// <param name="TypeAsset">The asset type of the item, or "coins".</param>
public sealed record BuyCompleteEvent(string TypeAsset) : IEvent;
