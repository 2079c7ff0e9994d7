/*
 * Registers four popup windows with UiItemTemplate, each by its type, title, size and build
 * method. A build method gets the popup and its window, places controls on the window's sheet and
 * stores in the popup's fields the ones that the popup has to reach later. The not-enough-money
 * popup is the message popup with another title and a default message.
 */
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>The templates of the kit's basic popups: message, not enough money, pause and no internet.</summary>
sealed class BasicPopupContent : ContentModule
{
    /// <summary>
    /// The text width leaves 44 at either side of a 540 wide window: 540 - 2 * 44 = 452.
    /// </summary>
    const float TextWidth = 452, ButtonMargin = 44, ButtonHeight = 84;

    public override void Register()
    {
        UiItemTemplate.RegisterWindow<UiPopupMessage>(UiPopupType.Message, "Oops!", width: 540, height: 390, hasClose: false, BuildMessage);
        UiItemTemplate.RegisterWindow<UiPopupMessage>(
            UiPopupType.NotEnoughMoney, "Not enough", width: 540, height: 390, hasClose: false, BuildNotEnoughMoney);
        UiItemTemplate.RegisterWindow<UiPopupPause>(UiPopupType.Pause, "Pause", width: 500, height: 420, hasClose: false, BuildPause);
        UiItemTemplate.RegisterWindow<NoInternetPopupBase>(
            UiPopupType.NoInternet, "No internet", width: 540, height: 520, hasClose: false, BuildNoInternet);
    }

    static void BuildMessage(UiPopupMessage popup, Window window)
    {
        const float TextTop = 72, TextHeight = 130, ButtonWidth = 260;
        popup.messageLabel = AddText(window.Sheet, "", TextHeight);
        // Offsets count upwards, so a distance from the top is negated and one from the bottom is
        // not.
        popup.messageLabel.Rect.At(Anchors.Top, 0, -TextTop);
        popup.continueButton = Kit.Button(window.Sheet, "OK", Tone.Go, ButtonWidth, ButtonHeight);
        popup.continueButton.Rect.At(Anchors.Bottom, 0, ButtonMargin);
        popup.continueButton.AddComponent<EscapeButton>();
    }

    static void BuildNotEnoughMoney(UiPopupMessage popup, Window window)
    {
        // Shares the label and button, so a layout change in BuildMessage shows in this popup too.
        BuildMessage(popup, window);
        popup.defaultMessage = "You can't afford that yet.\nCollect some more first!";
    }

    static void BuildPause(UiPopupPause popup, Window window)
    {
        const float ResumeTop = 74, BackBottom = 48;
        popup.resumeButton = Kit.MainButton(window.Sheet, "Resume", width: 380, height: 116);
        popup.resumeButton.Rect.At(Anchors.Top, 0, -ResumeTop);
        // Goes on Resume and not on Home, so just one of the two buttons carries it.
        popup.resumeButton.AddComponent<EscapeButton>();
        popup.backButton = Kit.Button(window.Sheet, "{home} Home", Tone.Water, width: 300, height: 82);
        popup.backButton.Rect.At(Anchors.Bottom, 0, BackBottom);
    }

    static void BuildNoInternet(NoInternetPopupBase popup, Window window)
    {
        const float IconTop = 84, IconSize = 150, TextTop = 212, TextHeight = 90, ButtonWidth = 280;
        Kit.Icon(window.Sheet, "offline", IconSize).Rect.At(Anchors.Top, 0, -IconTop);
        AddText(window.Sheet, "Check your connection\nand try again.", TextHeight).Rect.At(Anchors.Top, 0, -TextTop);
        // NoInternetPopupBase.OnCreated subscribes to this button's click without a null check, so
        // the field has to be filled before that runs.
        popup.retryButton = Kit.Button(window.Sheet, "{restart} Retry", Tone.Go, ButtonWidth, ButtonHeight);
        popup.retryButton.Rect.At(Anchors.Bottom, 0, ButtonMargin);
        popup.retryButton.AddComponent<EscapeButton>();
    }

    static Label AddText(Transform parent, string text, float height)
    {
        var label = Kit.Text(parent, text, TextStyles.Label.At(FontSizes.Large), TextWidth, height);
        label.Wraps = true;
        return label;
    }
}
