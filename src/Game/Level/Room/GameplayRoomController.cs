using Engine;
using Gameplay;
using Gameplay.Construction;

/// <summary>Runs a level.</summary>
public sealed class GameplayRoomController : RoomController
{
    public ConstructionController? Construction { get; set; }

    public GameplayCamera GameplayCamera { get; set; } = null!;

    public GameplayRoomState? RoomState { get; set; }

    public SceneObject? CharacterWaterSplashVfx { get; set; }

    /// <summary>The player sees nothing of the level any more.</summary>
    public void TurnOffGameplay() { }
}
