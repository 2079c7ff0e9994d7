using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>The registry of the placements of each module.</summary>
public sealed class AdPlacementsController
{
    readonly Dictionary<AdModule, Dictionary<string, AdPlacementSpec>> advertisingPlacements = [];

    /// <summary>Replaces a placement of the same module and name.</summary>
    public void AddPlacement(AdPlacementSpec placement)
    {
        var module = placement.PlacementModule;
        advertisingPlacements.TryAdd(module, []);
        advertisingPlacements[module][placement.PlacementName] = placement;
    }

    /// <summary>Null if there is none.</summary>
    public AdPlacementSpec? GetPlacement(AdModule module, string name) =>
        advertisingPlacements.TryGetValue(module, out var named) && named.TryGetValue(name, out var placement) ? placement : null;

    /// <summary>An unknown name is registered as a placement derived from the module's default.</summary>
    public bool IsAdModuleByPlacementAvailable(AdModule module, string placementName) =>
        (GetPlacement(module, placementName) ?? DeriveFromDefault(module, placementName))?.IsAvailable ?? false;

    AdPlacementSpec? DeriveFromDefault(AdModule module, string name)
    {
        if (!advertisingPlacements.ContainsKey(module))
        {
            CustomDebug.LogError($"Can't find {module} placement for {name}");
            return null;
        }
        // Rewarded videos are meant to come this way: each of their buttons has a name of its own.
        if (module == AdModule.Interstitial)
            CustomDebug.LogWarning($"Can't find {module} placement for {name}. Default placements configuration will be used");
        if (GetPlacement(module, AdPlacementType.DefaultPlacement) is not { } parent)
        {
            CustomDebug.LogError($"Can't find {module} placement for {AdPlacementType.DefaultPlacement}");
            return null;
        }
        var derived = new AdPlacementSpec(name, parent, null, null);
        AddPlacement(derived);
        return derived;
    }
}
