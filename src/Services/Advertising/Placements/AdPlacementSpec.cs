using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>A place where ads of one module are requested, with the conditions under which they may show.</summary>
public sealed class AdPlacementSpec
{
    public AdPlacementSpec(AdModule module, string name, List<AdAvailabilityParameter>? parameters, Func<string, bool>? checker)
    {
        PlacementModule = module;
        PlacementName = name;
        AdAvailabilityParameters = [.. (parameters ?? []).OrderBy(parameter => parameter.Priority)];
        PlacementAvailabilityChecker = checker;
    }

    /// <summary>Derives a placement: the parent's present checks and its checker apply as well.</summary>
    public AdPlacementSpec(string name, AdPlacementSpec parent, List<AdAvailabilityParameter>? parameters, Func<string, bool>? checker)
        : this(parent.PlacementModule, name, [.. parameters ?? [], .. parent.AdAvailabilityParameters],
            placement => Passes(checker, placement) & Passes(parent.PlacementAvailabilityChecker, placement))
    { }

    public AdModule PlacementModule { get; }
    public string PlacementName { get; }

    /// <summary>By ascending priority.</summary>
    public List<AdAvailabilityParameter> AdAvailabilityParameters { get; }

    /// <summary>Asked last, when every check has passed; null passes.</summary>
    public Func<string, bool>? PlacementAvailabilityChecker { get; }

    public bool IsAvailable
    {
        get
        {
            foreach (var parameter in AdAvailabilityParameters) if (!parameter.IsAvailable(PlacementName)) return false;
            return Passes(PlacementAvailabilityChecker, PlacementName);
        }
    }

    static bool Passes(Func<string, bool>? checker, string placement) => checker == null || checker(placement);
}
