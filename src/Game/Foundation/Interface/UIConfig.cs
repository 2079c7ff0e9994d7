using Engine;
using Engine.Rendering;
using Modules.General.HelperClasses;

/// <summary>Settings of the game's own interface.</summary>
public sealed class UIConfig : SettingsAsset
{
    [Authored] AssetLink coinsIconSprite = new();
    [Authored] AssetLink rouletteCoinsSprite = new();

    public Color DefaultOverlayColor = Color.White;

    /// <summary>The overlay's colour change per second, in its most-changing channel.</summary>
    public float OverlayChangingSpeed = 1;

    public UIOverlayBackground? OverlayBackground;

    // A greater depth is further in front; see OrderOf.
    public float OverlayCameraDepth = 100, MessagesCameraDepth = 90, MessagesPopUpCameraDepth = 95;

    /// <summary>Templates, one for each class of message boxes. They are built when a box is first shown.</summary>
    public List<AssetLink> MessageBoxes = [];

    public TapticType Taptic_ButtonClick;

    public Sprite? CoinsIconSprite => coinsIconSprite.GetSprite();

    public Sprite? RouletteCoinsSprite => rouletteCoinsSprite.GetSprite();

    /// <summary>All canvases share one camera, so a depth becomes a place in their order, above all screens and popups.</summary>
    public static int OrderOf(float depth) => (int)(depth * 100);
}
