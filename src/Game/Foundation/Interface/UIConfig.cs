using Engine;

/// <summary>Settings of the game's own interface.</summary>
public class UIConfig : SettingsAsset
{
    public TapticType Taptic_ButtonClick;
}
