namespace Modules.General.Abstraction;

/// <summary>Locator key of a geolocation module. This game has none, so the locator answers null.</summary>
public interface IGeoService;
