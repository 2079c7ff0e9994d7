using System.Collections;
using Engine.Interface;
using Metagame.Advertising;
using Modules.UiKit;

namespace Showcases.Robots;

/// <summary>Watches spots or closes them early, and dismisses the popup that says that there is no network.</summary>
sealed class AdRobot : ScreenRobot
{
    public override IEnumerator? NextMove()
    {
        if (SpotView.Current is { } spot) return Watch(spot);
        return Env.Instance.UIKitPopups.ActiveItems is [.., var popup] && popup.ItemType.popupType == UiPopupType.NoInternet
            ? TapFirst(popup.GetComponentInChildren<Button>()) : null;
    }

    IEnumerator Watch(SpotView spot)
    {
        if (Player.ClosesAdEarly()) yield return Finger.Tap(spot.closeButton.Transform);
        while (spot != null) yield return null;
    }
}
