using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>
/// The gameplay room as blocks and stages see it, and the only file of construction that knows that room. Outside a level, as on the
/// workbench, there is no room: the references are null and the flags false.
/// </summary>
static class HostRoom
{
    public static GameplayRoomController? Controller => GameplayRoom.Current?.Controller;

    public static ConstructionController? Construction => Controller?.Construction;

    public static Camera? Camera => Controller?.GameplayCamera;

    public static SceneObject? WaterSplash => Controller?.CharacterWaterSplashVfx;

    /// <summary>The player is building a bridge.</summary>
    public static bool IsBuilding => GameplayRoom.CurrentState == GameplayRoomState.State.Building;

    /// <summary>The player is playing a bonus level.</summary>
    public static bool IsInBonusPlay => GameplayRoom.CurrentState == GameplayRoomState.State.BonusLevel_FallingStaff;

    /// <summary>The player holds as many keys as he can.</summary>
    public static bool AreKeysFull => GameplayRoom.Current?.Session?.IsCanAddKeys(1) == false;

    /// <summary>Adds a key to the session, if it has room, and lets it fly to the HUD from a world position.</summary>
    public static void CollectKey(Vector3 position)
    {
        if (GameplayRoom.Current is { } room && room.Session?.AddKeys(1) == true) room.OnKeyGathering(position);
    }

    /// <summary>Finishes the current tutorial, if it shows how to dig.</summary>
    public static void FinishDrawingHint()
    {
        if (Controller?.CurrentTutorial is { Kind: ConstructionTutorial.TutorialKind.Draw } hint) hint.IsFinished = true;
    }
}
