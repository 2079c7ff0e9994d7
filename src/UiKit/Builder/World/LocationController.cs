using Engine;

namespace Modules.UiKit.Builder;

/// <summary>
/// One location of the world, with its item groups and decor. Groups whose names end with "_initial" are hidden while it is
/// locked, and their children drop into place when it opens.
/// </summary>
public class LocationController : BuilderComponent
{
    const string InitialSuffix = "_initial";
    const float DropHeight = 20, Squash = .4f;

    // In seconds: from child to child, of one fall, and from the start of a fall to its squash.
    const float DropInterval = .1f, DropTime = .3f, SquashDelay = .2f, SquashTime = .3f;

    [Authored] public string locationId = "";
    [Authored] public Transform cameraAnchor = null!;
    [Authored] public Transform? decorRoot;

    readonly Dictionary<Transform, (Vector3 Position, Vector3 Scale)> savedInitialChilderLocalParams = [];
    ItemGroup[] itemGroups = [];
    Transform[] initialRoots = [];

    public string LocationId => locationId;
    public Transform CameraAnchor => cameraAnchor;

    public ItemGroup? FindItemGroup(string itemId) => Array.Find(itemGroups, group => group.ItemId == itemId);

    public IEnumerable<string> GetItemGroupIds() => itemGroups.Select(group => group.ItemId);

    public LocationLockVisual? GetLockVisual() => GetComponent<LocationLockVisual>();

    /// <summary>The values that <see cref="locationId"/> may take.</summary>
    public string[] GetAllLocationIds() => BuilderData.Instance.LocationIds;

    public void InitializeLockedState(bool isLocked)
    {
        GetLockVisual()?.SetLockedImmediately(isLocked);
        foreach (var root in initialRoots) root.SceneObject.SetActive(!isLocked);
    }

    /// <param name="unlockedVariantProvider">Maps an item id to the id of its variant; null or empty if it is not built.</param>
    public void ShowUnlockedItemsImmediately(Func<string, string?> unlockedVariantProvider)
    {
        foreach (var group in itemGroups)
            if (unlockedVariantProvider(group.ItemId) is { Length: > 0 } variantId) group.TryShowVariantImmediately(variantId);
    }

    /// <summary>Starts the fly-in: all groups at once, the children of each one after the other.</summary>
    public Sequence CreateInitialRootsShowSequence()
    {
        Tweens.Kill(this);
        var sequence = new Sequence().WithId(this);
        foreach (var root in initialRoots)
        {
            root.SceneObject.SetActive(true);
            foreach (var (index, child) in ActiveChildrenOf(root).Index())
            {
                var (position, scale) = savedInitialChilderLocalParams.GetValueOrDefault(child, (child.LocalPosition, child.LocalScale));
                child.LocalPosition = position + Vector3.UnitY * DropHeight;
                child.LocalScale = scale;
                float start = index * DropInterval;
                sequence.Insert(start, child.LocalMoveYTo(position.Y, DropTime));
                sequence.Insert(start + SquashDelay, child.PunchScale(new(0, -Squash * scale.Y, 0), SquashTime));
            }
        }
        return sequence;
    }

    /// <summary>Shows the stored state of the decor below a root, and registers it with the decor service.</summary>
    public void InitializeDecorObjects(Transform? root)
    {
        if (root == null || root.GetComponentsInChildren<DecorObject>(includeInactive: true) is not { Count: > 0 } objects) return;
        foreach (var decor in objects) decor.Initialize(locationId);
        Service.DecorService.SetObjects(objects);
    }

    internal Transform[] FindInitialRoots() => [.. GetComponentsInChildren<Transform>(includeInactive: true)
        .Where(part => part.Name.EndsWith(InitialSuffix, StringComparison.OrdinalIgnoreCase))];

    protected override void OnCreated()
    {
        itemGroups = [.. GetComponentsInChildren<ItemGroup>(includeInactive: true)];
        initialRoots = FindInitialRoots();
        foreach (var child in initialRoots.SelectMany(ActiveChildrenOf))
            savedInitialChilderLocalParams[child] = (child.LocalPosition, child.LocalScale);
    }

    protected override void OnEnabled()
    {
        Events.LocationVisualUnlockStarted += BuilderEvents_OnLocationVisualUnlockStarted;
        InitializeDecorObjects(decorRoot);
    }

    protected override void OnDisabled()
    {
        Events.LocationVisualUnlockStarted -= BuilderEvents_OnLocationVisualUnlockStarted;
        Tweens.Kill(this);
        foreach (var (child, saved) in savedInitialChilderLocalParams)
        {
            child.LocalPosition = saved.Position;
            child.LocalScale = saved.Scale;
        }
    }

    static IEnumerable<Transform> ActiveChildrenOf(Transform root) => root.Children.Where(child => child.SceneObject.ActiveSelf);

    void BuilderEvents_OnLocationVisualUnlockStarted(string unlockedLocationId)
    {
        if (unlockedLocationId != locationId) return;
        float delay = Service.Settings!.LocationUnlockDelay;
        if (initialRoots.Length > 0) CreateInitialRootsShowSequence().Call(Finish);
        else if (delay > 0) new Sequence().Wait(delay).Call(Finish).WithId(this);
        else Finish();

        void Finish() => Events.FinishUnlockLocationVisual(unlockedLocationId);
    }
}
