using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.Builder;

/// <summary>The store of the unlocked locations and of those queued for a show, in the preferences.</summary>
public sealed class LocationsUnlockStorage
{
    /// <summary>The unlocked locations, without those that are open from the start.</summary>
    public string[] GetUnlockedLocationIds() =>
        [.. BuilderData.Instance.LocationIds.Where(id => CustomPlayerPrefs.GetBool(PrefsKeys.Builder.LocationUnlocked + id))];

    public void UnlockLocation(string locationId) => CustomPlayerPrefs.SetBool(PrefsKeys.Builder.LocationUnlocked + locationId, true);
    public void QueueLocationUnlock(string locationId) => CustomPlayerPrefs.SetBool(PrefsKeys.Builder.LocationQueued + locationId, true);

    /// <summary>Removes a location from the queue, despite the name.</summary>
    public void EnqueueLocationUnlock(string locationId) => CustomPlayerPrefs.DeleteKey(PrefsKeys.Builder.LocationQueued + locationId);

    public bool IsLocationQueued(string locationId) => Preferences.HasKey(PrefsKeys.Builder.LocationQueued + locationId);
}
