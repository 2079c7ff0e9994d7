using Engine;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

public interface IBuilderObjectSettings
{
    /// <summary>Null, after a message, for a key without an entry.</summary>
    BuilderObjectData? GetData(string objectKey);
}

[Authored]
public class BuilderObjectSettings : IBuilderObjectSettings
{
    public Dictionary<string, BuilderObjectData> objects = [];

    public string[] Keys => [.. objects.Keys];

    public BuilderObjectData? GetData(string objectKey)
    {
        if (!objects.TryGetValue(objectKey, out var data)) CustomDebug.Log($"Missing object data for key: {objectKey}");
        return data;
    }
}

[Authored]
public class BuilderObjectData
{
    /// <summary>From 1 to 99: from 100 on, the last upgrade would lie within the tolerance of completion.</summary>
    public int needUpgrades;
    public CurrencyData completeReward = new();
}

/// <summary>An object's key with its number of upgrades, for hosts that list objects.</summary>
[Authored]
public class UpgradeObjectData
{
    public string objectKey = "";
    public int needUpgrades;
}
