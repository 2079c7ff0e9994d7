/*
 * Maps each of a goblin's moods to a FaceState from settings.
 */
using Engine;

namespace Faces;

/// <summary>A goblin's faces.</summary>
public sealed class GoblinFaces : SettingsAsset
{
    public FaceState Confused = null!, Dead = null!, Fright = null!, Idle = null!, Pain = null!, Roar = null!, Sad = null!;
}
