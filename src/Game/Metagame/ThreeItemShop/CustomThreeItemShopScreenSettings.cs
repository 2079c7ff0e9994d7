using Modules.UiKit.FlowKit;

/// <summary>Prices and goods of the shop.</summary>
public sealed class CustomThreeItemShopScreenSettings : IAdvertisedScreenSettings
{
    public string? Placement => "ThreeItemShopReward";
}
