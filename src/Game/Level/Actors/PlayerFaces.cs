using Engine;

namespace Faces;

/// <summary>All that the hero's face can show.</summary>
public sealed class PlayerFaces : SettingsAsset
{
    [Authored] public FaceState? Idle, Alerted, Feared, Alarm, InLove, Kiss, Abyss, Happy, Panic, Dead, FunnyDead, Chest, Threatening, Artifact, MetaIdle;
}
