using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>Turns the description of a placement into a placement, by resolving the names in it.</summary>
public sealed class AdPlacementBuilder(AdAvailabilityParametersLib availabilityParametersLib, AdPlacementsController placementsController)
{
    /// <exception cref="KeyNotFoundException">One of the checks isn't registered.</exception>
    /// <exception cref="ArgumentException">The parent isn't registered.</exception>
    public AdPlacementSpec CreatePlacementSpec(AdPlacementModel model)
    {
        var module = model.PlacementModule;
        var checks = model.AvailabilityParametersKeys?.Select(key => availabilityParametersLib.GetAdAvailabilityParameter(module, key))
            .ToList();
        if (string.IsNullOrEmpty(model.ExistedPlacementName))
            return new(module, model.PlacementName, checks, model.PlacementAvailabilityChecker);
        var parent = placementsController.GetPlacement(module, model.ExistedPlacementName)
            ?? throw new ArgumentException($"{module} placement with name {model.ExistedPlacementName} doesn't exist");
        return new(model.PlacementName, parent, checks, model.PlacementAvailabilityChecker);
    }
}
