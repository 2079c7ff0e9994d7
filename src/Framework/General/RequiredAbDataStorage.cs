using Engine;
using Modules.General.HelperClasses;

namespace Modules.General;

/// <summary>Marks a service's field that holds A/B-test data.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RequiredAbDataAttribute : Attribute;

/// <summary>The A/B-test data classes that the A/B-test service must always know.</summary>
public sealed class RequiredAbDataStorage : ScriptableSingleton<RequiredAbDataStorage>
{
    [Authored] List<string> requiredAbDataClasses = [];

    public void AddTestData(Type t)
    {
        if (!requiredAbDataClasses.Exists(name => TypeRegistry.Find<object>(name) == t)) requiredAbDataClasses.Add(t.FullName!);
    }

    public void RemoveTestData(Type t) => requiredAbDataClasses.RemoveAll(name => TypeRegistry.Find<object>(name) == t);

    /// <summary>The types in list order. A name that resolves to no type is logged and skipped.</summary>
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
