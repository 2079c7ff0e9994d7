/*
 * Maps the princess's four moods to FaceState sequences from settings.
 */
using Engine;

namespace Faces;

/// <summary>The princess's faces.</summary>
public sealed class PrincessFaces : SettingsAsset
{
    public FaceState Idle = null!, Happy = null!, Angry = null!, Kiss = null!;
}
