using Engine;
using Gameplay;

/// <summary>Lets the player buy decorations for the lobby, stage by stage. The decorations are its direct children.</summary>
public sealed class UpgradesController : Component
{
    public enum UpgradePossibility { UpgradeAvailable = 0, NotEnoughCurrency = 1, NoMoreLevels = 2 }

    /// <summary>The vertical scale over seconds of a decoration that appears, and of one that goes.</summary>
    [Authored] public Curve CreatingAnimation = Curve.Smooth, DestroyingAnimation = Curve.Line(0, 1, .3f, 0);

    Currency currency = null!;

    public int NextUpgradePrice => Tuning.UpgradeBasePrice + Tuning.UpgradeDeltaPrice * Inventory.UpgradeLevel - 1;

    static AbTestData Tuning => Env.Instance.ABTestData;
    static Inventory Inventory => Env.Instance.Inventory;

    /// <param name="upgradesCurrency">What upgrades are paid with.</param>
    public void Init(Currency upgradesCurrency)
    {
        currency = upgradesCurrency;
        RefreshContent(withAnimation: false, null);
    }

    /// <summary>Deletes and creates decorations until they match the player's upgrade level.</summary>
    public void RefreshContent(bool withAnimation, Action? onFinished)
    {
        CalculateNeededChanges(Inventory.UpgradeLevel, out _, out var forDeleting, out _, out _);
        DeleteExisting(forDeleting, withAnimation, () =>
        {
            // Asked only now: a second purchase during the animation would create the same objects twice.
            CalculateNeededChanges(Inventory.UpgradeLevel, out _, out _, out var forCreating, out _);
            CreateNew(forCreating, withAnimation, onFinished);
        });
    }

    public UpgradePossibility IsCanMakeUpgrade(out List<ContentItemDescription> nextGradeItems,
        out UpgradesConfig.UpgradeStage? upgradeStage) =>
        !HasNextUpgrade(out nextGradeItems, out upgradeStage) ? UpgradePossibility.NoMoreLevels
        : currency.HasEnough(NextUpgradePrice) ? UpgradePossibility.UpgradeAvailable : UpgradePossibility.NotEnoughCurrency;

    public bool HasNextUpgrade(out List<ContentItemDescription> nextGradeItems, out UpgradesConfig.UpgradeStage? upgradeStage)
    {
        CalculateNeededChanges(Inventory.UpgradeLevel + 1, out bool noMoreLevels, out _, out nextGradeItems, out upgradeStage);
        return !noMoreLevels;
    }

    /// <summary>Pays and builds, if that is possible.</summary>
    public void TryToMakeUpgrade(Action? onFinished)
    {
        if (IsCanMakeUpgrade(out _, out _) != UpgradePossibility.UpgradeAvailable || !currency.TrySpend(NextUpgradePrice))
        {
            onFinished?.Invoke();
            return;
        }
        Inventory.IncreaseUpgradeLevel();
        RefreshContent(withAnimation: true, onFinished);
    }

    public void CalculateNeededChanges(int forLevel, out bool noMoreLevels, out List<UpgradableAsset> forDeleting,
        out List<ContentItemDescription> forCreating, out UpgradesConfig.UpgradeStage? upgradeStage)
    {
        var config = Env.Instance.Config.Upgrades;
        noMoreLevels = config.Stages.Count < forLevel;
        var needed = config.GetItemsForUpgradeLevel(forLevel, out upgradeStage);
        CompareExistingAndNeeded(CollectExistingUpgrades(), needed, out forDeleting, out forCreating);
    }

    public void CompareExistingAndNeeded(List<UpgradableAsset> existingInScene, List<ContentItemDescription> neededUpgrades,
        out List<UpgradableAsset> forDeleting, out List<ContentItemDescription> forCreating)
    {
        forDeleting = existingInScene.FindAll(asset => !neededUpgrades.Exists(item => item.AssetInfo.AssetID == asset.Info.AssetID));
        forCreating = neededUpgrades.FindAll(item => !existingInScene.Exists(asset => item.AssetInfo.AssetID == asset.Info.AssetID));
    }

    public List<UpgradableAsset> CollectExistingUpgrades() =>
    [
        .. Transform.Children.Select(child => child.SceneObject.GetComponent<UpgradableAsset>())
            .OfType<UpgradableAsset>().Where(asset => !asset.InDestroyingProcess),
    ];

    public void DeleteExisting(List<UpgradableAsset> forDeleting, bool withAnimation, Action? onFinished)
    {
        var animation = withAnimation && forDeleting.Count > 0 ? DestroyingAnimation : null;
        foreach (var asset in forDeleting) asset.DestroySelf(animation);
        FinishAfter(animation, onFinished);
    }

    public void CreateNew(List<ContentItemDescription> forCreating, bool withAnimation, Action? onFinished)
    {
        var animation = withAnimation && forCreating.Count > 0 ? CreatingAnimation : null;
        foreach (var item in forCreating)
        {
            if (item.LoadAndInstantiate<UpgradableAsset>() is not { } asset) continue;
            asset.Transform.SetParent(Transform, false);
            asset.Transform.LocalPosition = Vector3.Zero;
            asset.Transform.LocalRotation = Quaternion.Identity;
            asset.Transform.LocalScale = Vector3.One;
            asset.SceneObject.SetLayer(SceneObject.Layer);
            if (animation != null) asset.PlayCreatingAnimation(animation);
        }
        FinishAfter(animation, onFinished);
    }

    void FinishAfter(Curve? animation, Action? onFinished)
    {
        if (animation == null) onFinished?.Invoke();
        else TimerComponent.Create(SceneObject, animation.LastTime, onFinished);
    }
}
