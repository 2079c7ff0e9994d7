using System.Collections;

namespace Showcases.Robots;

/// <summary>Closes the popup that presents a reward.</summary>
sealed class UnlockPopupRobot : ScreenRobot
{
    public override IEnumerator? NextMove() =>
        Env.Instance.UIKitPopups.ActiveItems is [.., RewardScreen popup] ? TapFirst(popup.buttonExit) : null;
}
