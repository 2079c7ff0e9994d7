/*
 * Registers asset factories for three popups, each under the popup path prefix plus the popup's
 * type. Registration hands over a delegate; the window is made, and its sheet filled with text and
 * buttons, when that delegate is invoked. The filling also assigns the popup's fields, through
 * which the popup reaches its controls.
 */
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>What the kit's own popups look like.</summary>
sealed class BasicPopups : ContentModule
{
    /// <summary>
    /// Used by the message and no-internet popups, both 540 wide, which leaves 44 at each side.
    /// </summary>
    const float TextWidth = 452;

    public override void Register()
    {
        Register(UiPopupType.Message, MakeMessage);
        Register(UiPopupType.Pause, MakePause);
        Register(UiPopupType.NoInternet, MakeNoInternet);
    }

    /// <summary>
    /// The asset is the scene object that the made popup sits on. Func is covariant in its result,
    /// so each Make method can return its own popup type.
    /// </summary>
    static void Register(string type, Func<UiPopup> make) => Assets.Register(UiItemTemplate.Popups + type, () => make().SceneObject);

    static UiPopupMessage MakeMessage() =>
        UiItemTemplate.Window<UiPopupMessage>(UiPopupType.Message, "Oops!", 540, 390, hasClose: false, static (popup, window) =>
        {
            popup.messageLabel = AddWords(window.Sheet, "", 130);
            popup.messageLabel.Rect.At(Anchors.Top, 0, -72);
            popup.continueButton = Kit.Button(window.Sheet, "OK", Tone.Go, 260, 84);
            popup.continueButton.Rect.At(Anchors.Bottom, 0, 44);
        });

    static UiPopupPause MakePause() =>
        UiItemTemplate.Window<UiPopupPause>(UiPopupType.Pause, "Pause", 500, 420, hasClose: false, static (popup, window) =>
        {
            popup.resumeButton = Kit.MainButton(window.Sheet, "Resume", 380, 116);
            popup.resumeButton.Rect.At(Anchors.Top, 0, -74);
            popup.backButton = Kit.Button(window.Sheet, "{home} Home", Tone.Water, 300, 82);
            popup.backButton.Rect.At(Anchors.Bottom, 0, 48);
        });

    static NoInternetPopupBase MakeNoInternet()
    {
        return UiItemTemplate.Window<NoInternetPopupBase>(UiPopupType.NoInternet, "No internet", 540, 520, hasClose: false, Fill);

        // Static, like the lambdas above, so it captures nothing and works on its two arguments
        // alone.
        static void Fill(NoInternetPopupBase popup, Window window)
        {
            Kit.Icon(window.Sheet, "offline", 150).Rect.At(Anchors.Top, 0, -84);
            AddWords(window.Sheet, "Check your connection\nand try again.", 90).Rect.At(Anchors.Top, 0, -212);
            popup.retryButton = Kit.Button(window.Sheet, "{restart} Retry", Tone.Go, 280, 84);
            popup.retryButton.Rect.At(Anchors.Bottom, 0, 44);
        }
    }

    static Label AddWords(Transform parent, string text, float height)
    {
        var label = Kit.Text(parent, text, TextStyles.Label.At(32), TextWidth, height);
        // Lets text longer than TextWidth break by itself, besides the line breaks written into
        // it.
        label.Wraps = true;
        return label;
    }
}
