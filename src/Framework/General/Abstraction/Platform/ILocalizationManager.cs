namespace Modules.General.Abstraction;

/// <summary>Locator key of a localization module. This game has none, so the locator answers null.</summary>
public interface ILocalizationManager;
