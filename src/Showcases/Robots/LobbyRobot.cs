/*
 * Comes last among the player's robots, so play is pressed only when no other, such as the
 * gallery's, has a move.
 */
using System.Collections;

namespace Showcases.Robots;

/// <summary>Presses play in the lobby.</summary>
sealed class LobbyRobot : ScreenRobot
{
    public override IEnumerator? NextMove()
    {
        var env = Env.Instance;
        if (!Player.StartsLevels || env.UIKitScreens.IsAnyItemsShown) return null;
        return env.Rooms is { CurrentRoom: MetagameRoom { UI: { } lobby }, IsSwitching: false } ? TapFirst(lobby.buttonStart) : null;
    }
}
