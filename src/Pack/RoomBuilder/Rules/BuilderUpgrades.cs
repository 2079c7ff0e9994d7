namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>What upgrades cost, and how many an object needs.</summary>
public interface IBuilderUpgrades
{
    string UpgradesCurrencyType { get; }

    void Initialize(IBuilderObjectSettings objectSettings);

    int GetOneUpgradeCost(string roomObjectKey);

    int GetNeededUpgradesCount(string roomObjectKey);
}

/// <summary>The default: one hammer for each upgrade.</summary>
public class BuilderUpgrades : IBuilderUpgrades
{
    IBuilderObjectSettings objectSettings = null!;

    public string UpgradesCurrencyType => CurrencyKeys.Hammers;

    /// <summary>For an object without settings.</summary>
    public int DefaultUpgradesCount => 5;

    public void Initialize(IBuilderObjectSettings objectSettings) => this.objectSettings = objectSettings;

    public int GetOneUpgradeCost(string roomObjectKey) => 1;

    public int GetNeededUpgradesCount(string roomObjectKey) => objectSettings.GetData(roomObjectKey)?.needUpgrades ?? DefaultUpgradesCount;
}
