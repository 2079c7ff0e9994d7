using Newtonsoft.Json;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The saved progress of one room. A key that it doesn't hold is logged, and reads as an object without progress.</summary>
public class RoomProgressData
{
    public bool wasOpened, wasCompleted;
    public List<UpgradableObjectProgressData> containedObjects = [];

    /// <summary>The mean progress of the objects, from 0 to 1; 0 without objects.</summary>
    [JsonIgnore]
    public float RoomProgress => containedObjects.Count == 0 ? 0 : containedObjects.Average(static data => data.Progress);

    [JsonIgnore]
    public string[] ContainedKeys => [.. containedObjects.Select(static data => data.objectKey)];

    /// <summary>Null, after a message, if the room has no such object.</summary>
    public virtual UpgradableObjectProgressData? FindObjectProgressData(string objectKey)
    {
        foreach (var data in containedObjects)
            if (data.objectKey == objectKey) return data;
        CustomDebug.Log($"Room doesn't contain object with key: {objectKey}");
        return null;
    }

    /// <summary>Drops the objects that aren't named, and appends those that are missing. The others keep place and progress.</summary>
    public void FillContainedObjects(List<string> objectKeys)
    {
        // A second record of one key could never be upgraded, and would keep its room from completing.
        var kept = new HashSet<string>();
        containedObjects.RemoveAll(data => !objectKeys.Contains(data.objectKey) || !kept.Add(data.objectKey));
        foreach (string key in objectKeys)
            if (kept.Add(key)) containedObjects.Add(new UpgradableObjectProgressData { objectKey = key });
    }

    public void OpenRoom() => wasOpened = true;

    public void CompleteRoom() => wasCompleted = true;

    public int FindObjectUpgradesCount(string objectKey) => FindObjectProgressData(objectKey)?.currentUpgrades ?? 0;

    public float ObjectProgress(string objectKey) => FindObjectProgressData(objectKey)?.Progress ?? 0;

    public bool IsObjectCompleted(string objectKey) => FindObjectProgressData(objectKey)?.IsCompleted ?? false;

    public void IncrementUpgrades(string objectKey) => FindObjectProgressData(objectKey)?.IncrementUpgrades();

    public bool WasHardEnter(string objectKey) => FindObjectProgressData(objectKey)?.wasHardEnter ?? false;

    public void MarkHardEnter(string objectKey) => FindObjectProgressData(objectKey)?.wasHardEnter = true;

    public void ResetHardEnterInAll()
    {
        foreach (var data in containedObjects) data.wasHardEnter = false;
    }
}
