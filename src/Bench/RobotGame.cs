using Engine;
using Engine.Rendering;
using Showcases.Robots;

namespace Bench;

/// <summary>The whole game in low detail, played by robots that take every second offer.</summary>
static class RobotGame
{
    const float Frame = 1 / 60f, OfferChance = .5f;

    /// <summary>Simulated seconds, with the screens that follow it.</summary>
    const float LongestLevel = 240;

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

    /// <summary>Plays one frame.</summary>
    /// <exception cref="InvalidOperationException">The robots are stuck.</exception>
    public static void Advance()
    {
        World.Current.Advance(Frame);
        int level = Env.Instance?.SDKFlowStates == null ? 1 : Env.Instance.Inventory.Level;
        if (Time.Real > level * LongestLevel) throw new InvalidOperationException($"The robots are stuck at level {level}.");
    }

    public static void PlayUntilLobbyAfter(int levels)
    {
        while (!IsInLobbyAfter(levels)) Advance();
    }
}
