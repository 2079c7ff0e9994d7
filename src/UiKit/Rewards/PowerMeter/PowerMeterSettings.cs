namespace Modules.UiKit;

public sealed class PowerMeterSettings : IScreenSettings;
