using Engine;
using Engine.Rendering;
using Showcases.Robots;

namespace Bench;

/// <summary>The whole game in low detail, played by robots that take every second offer.</summary>
static class RobotGame
{
    public const float Frame = 1 / 60f;

    const float OfferChance = .5f;

    /// <summary>Whether the loader or the overlay of a room switch hides the game.</summary>
    public static bool IsCovered => Env.Instance?.SDKFlowStates == null || Env.Instance.Loader != null || Env.Instance.Rooms.IsSwitching
        || Env.Instance.UI.Overlay.CurrentActiveOverlay != null;

    public static void Start()
    {
        Detail.IsHigh = false;
        ScriptedGame.StartWithRobots(OfferChance);
    }

    public static bool IsInLobbyAfter(int levels) =>
        !IsCovered && Env.Instance.Rooms.CurrentRoom is MetagameRoom && Env.Instance.Inventory.Level > levels;

    public static void PlayUntilLobbyAfter(World world, int levels)
    {
        while (!IsInLobbyAfter(levels)) world.Advance(Frame);
    }
}
