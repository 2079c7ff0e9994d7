/*
 * Maps the hero's moods to FaceState sequences; SkinTemplates loads this asset and hands it to
 * both his level and lobby controllers.
 */
using Engine;

namespace Faces;

/// <summary>The hero's faces.</summary>
public sealed class PlayerFaces : SettingsAsset
{
    public FaceState Idle = null!, Alerted = null!, Feared = null!, Alarm = null!, InLove = null!, Kiss = null!, Abyss = null!;
    public FaceState Happy = null!, Panic = null!, Dead = null!, FunnyDead = null!, Chest = null!, Threatening = null!;
    public FaceState Artifact = null!, MetaIdle = null!;
}
