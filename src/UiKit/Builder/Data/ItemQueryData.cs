namespace Modules.UiKit.Builder;

/// <summary>Where an item stands in the world.</summary>
public sealed record ItemQueryData(string itemId, LocationController parentLocationController, ItemGroup itemGroup);
