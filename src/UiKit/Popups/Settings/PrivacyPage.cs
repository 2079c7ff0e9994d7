/*
 * Checks the network first, then asks the privacy manager for the address and opens it from the
 * callback; both kinds of failure end in a popup.
 */
using Engine.Hosting;
using Modules.General;
using Modules.Networking;

namespace Modules.UiKit;

/// <summary>Opens the privacy policy in the browser, or tells the player why it can't.</summary>
static class PrivacyPage
{
    const string NoAddress = "Cannot receive Terms and Policy URL";

    public static void Open(UiPopupManager popups)
    {
        if (ReachabilityHandler.Instance.NetworkStatus == NetworkStatus.NotReachable)
        {
            popups.Show<UiPopup>(UiPopupType.NoInternet, null, null);
            return;
        }
        Services.PrivacyManager?.GetTermsAndPolicyURI((isSuccess, address) =>
        {
            // A failed request skips the opening, so its address is never used. Without a privacy
            // manager the callback doesn't run and no message appears.
            if (!isSuccess || !WebPage.Open(address))
                popups.Show<UiPopup>(UiPopupType.Message, new PopupMessageSettings { Message = NoAddress }, null);
        });
    }
}
