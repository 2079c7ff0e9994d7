/*
 * Registers a builder for the rating popup under the popup folder's key. When the builder runs,
 * Fill lays out the picture, the question, a row of stars and the rate button, and hands the popup
 * references to the parts that it drives.
 */
using Art.Controls;
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>What the rating popup looks like.</summary>
sealed class RateUsTemplate : ContentModule
{
    const int Stars = 5;
    const float StarSize = 88, StarWay = 94;

    public override void Register() => Assets.Register(UiItemTemplate.Popups + UiPopupType.RateUs, () =>
        UiItemTemplate.Window<RateUsPopup>(UiPopupType.RateUs, "Rate us", 580, 560, hasClose: true, Fill).SceneObject);

    static void Fill(RateUsPopup popup, Window window)
    {
        // The close button exists because Register asks for the window with hasClose set.
        popup.closePopupButton = window.CloseButton!;
        Kit.Icon(window.Sheet, "hero", 120).Rect.At(Anchors.Top, 0, -62);
        Kit.Text(window.Sheet, "Do you like building bridges?", Lettering.Label.At(30), 470).Rect.At(Anchors.Top, 0, -150);
        for (int i = 0; i < Stars; i++)
        {
            // Centres the row: the offsets from the middle are -188, -94, 0, 94 and 188. The 2f
            // keeps the division from rounding if the count becomes even.
            var at = Kit.Group(window.Sheet, $"Star {i + 1}", StarWay, 110).At(Anchors.Top, (i - (Stars - 1) / 2f) * StarWay, -232);
            at.AddComponent<Image>(area => area.Color = Color.Clear);
            Kit.Icon(at, "star-empty", StarSize);
            popup.starButtons.Add(new()
            {
                fillStar = Kit.Icon(at, "star", StarSize),
                button = at.AddComponent<Button>(),
                bounceAnimator = at.AddComponent<Animator>(star => (star.Controller, star.IsUnscaled) = (Assets.Load<AnimatorController>("Animation/RateStar")!, true)),
            });
            // Finds the entry just added by the loop's index, so the list must be empty when Fill
            // starts.
            UiItemTemplate.AddSound(popup.starButtons[i].button, "Star");
        }
        // Two buttons share one place and differ in whether they can be pressed; the popup gets
        // the second only as an object to show or hide.
        popup.rateStateButton = new() { activeButton = AddRateButton(true), inactiveButtonRoot = AddRateButton(false).SceneObject };

        Button AddRateButton(bool isActive)
        {
            var button = Kit.MainButton(window.Sheet, "Rate", 340, 104);
            button.Rect.At(Anchors.Bottom, 0, 54);
            button.Interactable = isActive;
            return button;
        }
    }
}
