/// <summary>The lobby's buttons and counters.</summary>
public sealed class MetagameRoomUI : RoomUI
{
    public void TryShowNewTipOnGallery() { }

    public void SetHidden(bool state) { }
}
