using Engine;
using Modules.Sound;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

public interface IBuilderRoomSettings
{
    /// <summary>The music in front of a closed room.</summary>
    SoundData IdleSound { get; }

    /// <summary>The rooms have the indexes from 0 up to, but not including, this.</summary>
    int RoomsCount { get; }

    /// <summary>The lists of the rewards pool that every room draws from.</summary>
    string[] RoomsRewardListsNames { get; }

    /// <summary>Null, after a message, for an index without an entry.</summary>
    BuilderRoomData? GetData(int roomIndex);
}

[Authored]
public class BuilderRoomSettings : IBuilderRoomSettings
{
    public Dictionary<int, BuilderRoomData> roomsData = [];
    public SoundData idleSound = new();
    public string[] roomsRewardListName = [];

    public SoundData IdleSound => idleSound;

    public int RoomsCount => roomsData.Count;

    public string[] RoomsRewardListsNames => roomsRewardListName;

    public BuilderRoomData? GetData(int roomIndex)
    {
        if (!roomsData.TryGetValue(roomIndex, out var data)) CustomDebug.Log($"Missing room data for index: {roomIndex}");
        return data;
    }
}

[Authored]
public class BuilderRoomData
{
    public string roomName = "";

    /// <summary>The income of one full period.</summary>
    public CurrencyData passiveCurrencyData = new();

    /// <summary>The room's music.</summary>
    public SoundData sound = new();
}

[Authored]
public class SoundData
{
    /// <summary>Its name in the sound manager; empty for silence.</summary>
    public string key = "";

    /// <summary>Null for a sound that the manager knows already.</summary>
    public SoundConfig? config;
}
