using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>The named availability checks of each module.</summary>
public sealed class AdAvailabilityParametersLib
{
    readonly Dictionary<AdModule, Dictionary<string, AdAvailabilityParameter>> adParameters = [];

    /// <summary>Replaces a check of the same name, with a warning. Placements that exist already keep the old one.</summary>
    public void Add(AdAvailabilityParameter parameter)
    {
        var module = parameter.ParameterModule;
        adParameters.TryAdd(module, []);
        var named = adParameters[module];
        if (named.ContainsKey(parameter.ParameterName))
            CustomDebug.LogWarning($"Update {module} placement {parameter.ParameterName} availability");
        named[parameter.ParameterName] = parameter;
    }

    public void Add(AdAvailabilityParameter[] parameters)
    {
        foreach (var parameter in parameters) Add(parameter);
    }

    /// <exception cref="KeyNotFoundException">The module has no such check.</exception>
    public AdAvailabilityParameter GetAdAvailabilityParameter(AdModule module, string key) => adParameters[module][key];
}
