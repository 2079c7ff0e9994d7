using Modules.UiKit.Builder;

/// <summary>Lets the builder take the game's stars.</summary>
public sealed class CustomFunFairSettings : IBuilderSettings;
