namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>
/// The saved rooms, by index. Opening, completing and resetting the forced entries save; other changes wait for the next of these.
/// An index without a room is logged: it reads as a room without progress, and nothing is written to it.
/// </summary>
public class BuilderDataHolder : BaseDataHolder<BuilderData>
{
    /// <param name="roomsCount">Rooms are appended up to this count. Saved ones beyond it stay.</param>
    public BuilderDataHolder(int roomsCount)
    {
        // Only a damaged record has a negative count.
        foreach (var data in savedData.roomsData.SelectMany(static room => room.containedObjects))
            data.currentUpgrades = Math.Max(data.currentUpgrades, 0);

        if (savedData.roomsData.Count >= roomsCount) return;
        while (savedData.roomsData.Count < roomsCount) savedData.roomsData.Add(new RoomProgressData());
        SaveData();
    }

    protected override string PrefsKey => BuilderPrefsKeys.BuilderDataHolderKey;

    public virtual RoomProgressData? FindRoomData(int roomIndex)
    {
        if (roomIndex >= 0 && roomIndex < savedData.roomsData.Count) return savedData.roomsData[roomIndex];
        CustomDebug.Log($"Invalid room index: {roomIndex}");
        return null;
    }

    public string[]? RoomObjectKeys(int roomIndex) => FindRoomData(roomIndex)?.ContainedKeys;

    public float RoomProgress(int roomIndex) => FindRoomData(roomIndex)?.RoomProgress ?? 0;

    public void FillContainedObjects(int roomIndex, List<string> availableObjects) =>
        FindRoomData(roomIndex)?.FillContainedObjects(availableObjects);

    public void OpenRoom(int roomIndex)
    {
        FindRoomData(roomIndex)?.OpenRoom();
        SaveData();
    }

    public void CompleteRoom(int roomIndex)
    {
        FindRoomData(roomIndex)?.CompleteRoom();
        SaveData();
    }

    public bool WasRoomOpened(int roomIndex) => FindRoomData(roomIndex)?.wasOpened ?? false;

    public bool WasRoomCompleted(int roomIndex) => FindRoomData(roomIndex)?.wasCompleted ?? false;

    public int FindObjectUpgradesCount(int roomIndex, string objectKey) => FindRoomData(roomIndex)?.FindObjectUpgradesCount(objectKey) ?? 0;

    /// <summary>True for a missing room, so that nobody is sent there.</summary>
    public bool WasObjectHardEnter(int roomIndex, string objectKey) => FindRoomData(roomIndex)?.WasHardEnter(objectKey) ?? true;

    public void MarkObjectHardEnter(int roomIndex, string objectKey) => FindRoomData(roomIndex)?.MarkHardEnter(objectKey);

    public bool IsObjectCompleted(int roomIndex, string objectKey) => FindRoomData(roomIndex)?.IsObjectCompleted(objectKey) ?? false;

    public float ObjectProgress(int roomIndex, string objectKey) => FindRoomData(roomIndex)?.ObjectProgress(objectKey) ?? 0;

    public void UpgradeObject(int roomIndex, string objectKey) => FindRoomData(roomIndex)?.IncrementUpgrades(objectKey);

    public void ResetHardEnterInAllObjects(int roomIndex)
    {
        FindRoomData(roomIndex)?.ResetHardEnterInAll();
        SaveData();
    }
}
