using Modules.UiKit.FlowKit;

/// <summary>The prize of the single chest.</summary>
public sealed class CustomSingleChestSettings : IAdvertisedScreenSettings
{
    public string? Placement => "SingleChestReward";
}
