/*
 * Enters the gallery from the lobby when the new item tip shows, then makes one move per call
 * while the gallery is uncovered. Enter runs only while no gallery screen is active and uncovered;
 * Browse either leaves or tries a control, depending on the player's random draws.
 */
using System.Collections;
using Engine;
using Modules.UiKit;

namespace Showcases.Robots;

/// <summary>Goes into the gallery when the lobby shows something new there, and tries its controls at random.</summary>
sealed class GalleryRobot : ScreenRobot
{
    const int TilesOnFirstPage = 9;
    const float RevealSeconds = 5;

    bool hasWaitedForButton;

    public override IEnumerator? NextMove() => Uncovered<GalleryScreenBase>() is { } gallery ? Browse(gallery) : Enter();

    IEnumerator? Enter()
    {
        var env = Env.Instance;
        // At an offer chance of 0 each draw in Browse would fail and close the gallery again, so
        // it isn't entered.
        if (Player.OfferChance == 0 || env.UIKitScreens.IsAnyItemsShown) return null;
        if (env.Rooms is not { CurrentRoom: MetagameRoom { UI: { newItemInGalleryTip.ActiveSelf: true } lobby }, IsSwitching: false })
            return null;
        return lobby.isGalleryButtonShowed.Value || hasWaitedForButton ? TapFirst(lobby.buttonGallery) : WaitForButton();
    }

    /// <summary>The lobby reveals it only after the wave along the level chain.</summary>
    IEnumerator WaitForButton()
    {
        // Never reset, so the wait happens once per robot; later calls go straight to the tap.
        hasWaitedForButton = true;
        yield return Wait.RealSeconds(RevealSeconds);
    }

    IEnumerator? Browse(GalleryScreenBase gallery)
    {
        if (gallery.randomRewardButton.AcceptsInput && Player.TakesOffer()) return TapFirst(gallery.randomRewardButton);
        // A second, separate draw: at a chance of 0.8 with the reward button ready, 0.8 take the
        // reward, 0.04 leave and 0.16 try a control.
        if (!Player.TakesOffer()) return TapFirst(gallery.closeButton);
        Component[] controls =
        [
            gallery.rewardedVideoAdvertisingButton,
            Player.Pick(gallery.tabsToggles.FindAll(static tab => tab.AcceptsInput)),
            Player.Pick([.. gallery.Tiles.Take(TilesOnFirstPage)]),
        ];
        return Finger.Tap(Player.Pick(controls).Transform);
    }
}
