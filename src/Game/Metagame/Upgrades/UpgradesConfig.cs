using Engine;

/// <summary>The stages in which the lobby grows.</summary>
public sealed class UpgradesConfig : SettingsAsset;
