using Modules.UiKit.FlowKit;

/// <summary>The prizes of the power meter.</summary>
public sealed class CustomPowerMeterSettings : IAdvertisedScreenSettings
{
    public string? Placement => "PowerMeterReward";
}
