using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.Builder;

/// <summary>Remembers which locations were opened, and which still wait to be shown.</summary>
public sealed class LocationsUnlockStorage
{
    /// <summary>Without those that are open from the start.</summary>
    public string[] GetUnlockedLocationIds() =>
        [.. BuilderData.Instance.LocationIds.Where(id => CustomPlayerPrefs.GetBool(PrefsKeys.Builder.LocationUnlocked + id))];

    public void UnlockLocation(string locationId) => CustomPlayerPrefs.SetBool(PrefsKeys.Builder.LocationUnlocked + locationId, true);
    public void QueueLocationUnlock(string locationId) => CustomPlayerPrefs.SetBool(PrefsKeys.Builder.LocationQueued + locationId, true);

    /// <summary>Takes it out of the queue.</summary>
    public void EnqueueLocationUnlock(string locationId) => CustomPlayerPrefs.DeleteKey(PrefsKeys.Builder.LocationQueued + locationId);

    public bool IsLocationQueued(string locationId) => Preferences.HasKey(PrefsKeys.Builder.LocationQueued + locationId);
}
