namespace Modules.General.Abstraction;

/// <summary>A named availability condition that placements can require.</summary>
public class AdAvailabilityParameter(AdModule parameterModule, string parameterName, Func<string, bool> availabilityFunc, int priority = 0)
{
    readonly Func<string, bool> availabilityCheckFunc = availabilityFunc;

    public AdModule ParameterModule { get; } = parameterModule;

    /// <summary>Unique within its module.</summary>
    public string ParameterName { get; } = parameterName;

    /// <summary>The check order: lower values first.</summary>
    public int Priority { get; } = priority;

    public bool IsAvailable(string placement) => availabilityCheckFunc(placement);
}
