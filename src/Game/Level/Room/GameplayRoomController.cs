using Engine;
using Gameplay.Construction;

namespace Gameplay;

/// <summary>Runs a level.</summary>
public sealed class GameplayRoomController : Component
{
    public ConstructionController? Construction { get; set; }

    public GameplayCamera GameplayCamera { get; set; } = null!;

    public GameplayRoomState? RoomState { get; set; }

    public SceneObject? CharacterWaterSplashVfx { get; set; }
}
