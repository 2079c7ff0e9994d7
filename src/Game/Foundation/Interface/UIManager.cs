/// <summary>The game's own UI layer, beside the kit's screens and popups: the overlay and the message boxes.</summary>
public sealed class UIManager
{
    public UIConfig Config { get; set; } = Env.Instance.Config.UIConfig;

    public UIOverlay Overlay { get; set; } = new();

    public UIMessages Messages { get; set; } = new();

    public void CloseAll()
    {
        Overlay.CloseAll();
        Messages.CloseAll();
    }

    public void UpdateVisibility() => Env.Instance.Rooms.CurrentRoom?.RoomUI?.UpdateVisibility();
}
