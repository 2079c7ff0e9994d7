namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The saved progress of the room builder. Only the fields of these records are stored.</summary>
public class BuilderData
{
    /// <summary>By room index.</summary>
    public List<RoomProgressData> roomsData = [];
}
