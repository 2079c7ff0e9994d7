using Modules.UiKit;

/// <summary>What a won level pays.</summary>
public sealed class CustomResultUnlockSettings : IScreenSettings;
