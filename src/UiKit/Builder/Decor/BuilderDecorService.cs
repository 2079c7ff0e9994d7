using Modules.General.HelperClasses;

namespace Modules.UiKit.Builder;

/// <summary>The registry of the world's decor objects, the store of the items taken, and the flag that there is new decor.</summary>
public class BuilderDecorService
{
    readonly List<DecorObject> decorObjects = [];

    /// <summary>The service whose events are subscribed to; null while not listening.</summary>
    IBuilderService? listenedService;

    /// <summary>A new array, in registration order.</summary>
    public DecorObject[] DecorObjects => [.. decorObjects];

    public bool HaveAvailableToUnlock => GetQuantityUnlockedObjects() > 0;

    /// <summary>Registers those of the objects that are new, and drops those of a destroyed world.</summary>
    public void SetObjects(IEnumerable<DecorObject> objects)
    {
        RemoveDestroyed();
        foreach (var decor in objects) if (!decorObjects.Contains(decor)) decorObjects.Add(decor);
        BuilderService.Service!.DecorEvents.UpdateDecorObjects(DecorObjects);
    }

    /// <summary>The preference key of an item. It is the same in every culture, so that a change of language loses nothing.</summary>
    public virtual string GetPrefKey(string locationId, DecorItem decorItem) => $"{locationId}_{decorItem.GetName}".ToLowerInvariant();

    public bool IsItemCompleted(string locationId, DecorItem decorItem) => CustomPlayerPrefs.GetBool(GetPrefKey(locationId, decorItem));

    public void UnlockItem(string locationId, DecorItem decorItem) => CustomPlayerPrefs.SetBool(GetPrefKey(locationId, decorItem), true);

    /// <summary>The number of objects that can still give an item.</summary>
    public virtual int GetQuantityUnlockedObjects() => decorObjects.Count(decor => decor.Status == DecorObjectStatus.Incomplete);

    /// <summary>Stores whether more objects are available than when free look was last opened.</summary>
    public virtual void SetIsNewObjects() => CustomPlayerPrefs.SetBool(PrefsKeys.Decor.IsNewObjects,
        CustomPlayerPrefs.GetInt(PrefsKeys.Decor.QuantityUnlocked) < GetQuantityUnlockedObjects());

    public bool IsNewObjects() => CustomPlayerPrefs.GetBool(PrefsKeys.Decor.IsNewObjects);

    public void StartListeningSubscriptionRequests()
    {
        StopListeningSubscriptionRequests();
        listenedService = BuilderService.Service!;
        listenedService.Events.LocationVisualUnlockFinished += BuilderEvents_OnLocationVisualUnlockFinished;
        listenedService.Events.BuilderShowed += SetIsNewObjects;
        listenedService.DecorEvents.DecorScrollRequest += DecorEvents_OnDecorScrollRequest;
    }

    public void StopListeningSubscriptionRequests()
    {
        if (listenedService == null) return;
        listenedService.Events.LocationVisualUnlockFinished -= BuilderEvents_OnLocationVisualUnlockFinished;
        listenedService.Events.BuilderShowed -= SetIsNewObjects;
        listenedService.DecorEvents.DecorScrollRequest -= DecorEvents_OnDecorScrollRequest;
        listenedService = null;
    }

    void BuilderEvents_OnLocationVisualUnlockFinished(string locationId)
    {
        RemoveDestroyed();
        foreach (var decor in decorObjects) decor.UpdateStatus();
        SetIsNewObjects();
    }

    void DecorEvents_OnDecorScrollRequest()
    {
        CustomPlayerPrefs.SetInt(PrefsKeys.Decor.QuantityUnlocked, GetQuantityUnlockedObjects());
        SetIsNewObjects();
    }

    void RemoveDestroyed() => decorObjects.RemoveAll(decor => decor == null);
}
