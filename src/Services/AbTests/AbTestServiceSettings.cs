using Modules.General;
using Modules.General.Abstraction;

namespace Modules.AbTest;

public interface IAbTestServiceSettings
{
    /// <summary>One object for each type.</summary>
    Dictionary<Type, IAbTestData> TestsData { get; }
}

/// <summary>Holds the objects with tunable values: those that the modules always need, and the game's own.</summary>
public sealed class AbTestServiceSettings : IAbTestServiceSettings
{
    public AbTestServiceSettings()
    {
        foreach (var type in RequiredAbDataStorage.Instance.GetAllTestDataTypes()) Add((IAbTestData)Activator.CreateInstance(type)!);
    }

    /// <summary>The name of the game's manifest.</summary>
    public string ProjectName { get; set; } = "";

    /// <summary>A later object takes the place of an earlier one of its type.</summary>
    public IAbTestData[] TestData
    {
        get => [.. TestsData.Values];
        set
        {
            foreach (var data in value) Add(data);
        }
    }

    public Dictionary<Type, IAbTestData> TestsData { get; } = [];

    void Add(IAbTestData data) => TestsData[data.GetType()] = data;
}
