/// <summary>What the game shows beside its screens and popups: the cover over room switches, and message boxes.</summary>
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
