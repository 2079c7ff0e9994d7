using Engine;
using Modules.General.HelperClasses;

namespace Modules.General;

/// <summary>Marks the fields of services that hold tunable values of theirs.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RequiredAbDataAttribute : Attribute;

/// <summary>Lists the classes of tunable values that the A/B-test service must always know.</summary>
public sealed class RequiredAbDataStorage : ScriptableSingleton<RequiredAbDataStorage>
{
    [Authored] List<string> requiredAbDataClasses = [];

    public void AddTestData(Type t)
    {
        if (!GetAllTestDataTypes().Contains(t)) requiredAbDataClasses.Add(t.FullName!);
    }

    public void RemoveTestData(Type t) => requiredAbDataClasses.RemoveAll(name => TypeRegistry.Find<object>(name) == t);

    /// <summary>In the order of the list. A name without a class is reported and left out.</summary>
    public Type[] GetAllTestDataTypes()
    {
        var types = new List<Type>();
        foreach (string name in requiredAbDataClasses)
        {
            if (TypeRegistry.Find<object>(name) is { } type) types.Add(type);
            else Log.Error($"There is no class \"{name}\" for A/B-test data.");
        }
        return [.. types];
    }
}
