namespace Modules.General.Abstraction;

/// <summary>The description of an ad placement: independent, or derived from an existing one with further conditions.</summary>
public class AdPlacementModel
{
    public AdPlacementModel(AdModule placementModule, string placementName, string[]? availabilityParametersKeys = null,
        Func<string, bool>? placementAvailabilityChecker = null)
    {
        PlacementModule = placementModule;
        PlacementName = placementName;
        AvailabilityParametersKeys = availabilityParametersKeys;
        PlacementAvailabilityChecker = placementAvailabilityChecker;
    }

    public AdPlacementModel(AdModule placementModule, string placementName, string? existedPlacementName,
        string[]? availabilityParametersKeys = null, Func<string, bool>? placementAvailabilityChecker = null)
        : this(placementModule, placementName, availabilityParametersKeys, placementAvailabilityChecker) =>
        ExistedPlacementName = existedPlacementName;

    public AdModule PlacementModule { get; }
    public string PlacementName { get; }

    /// <summary>The placement of the same module whose conditions apply as well.</summary>
    public string? ExistedPlacementName { get; }

    /// <summary>Names of conditions that must hold.</summary>
    public string[]? AvailabilityParametersKeys { get; }

    public Func<string, bool>? PlacementAvailabilityChecker { get; }
}
