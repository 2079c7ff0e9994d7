using Engine;
using Faces.Timeline;

namespace Gameplay;

/// <summary>A timeline of animator triggers, faces and signals. Times are scaled seconds from its start.</summary>
public sealed class SequenceAsset : SettingsAsset
{
    public List<SequenceTrack> Movements = [];
    public List<FaceTrack> Faces = [];
    public List<SequenceCue> Signals = [];
}

/// <summary>The animator triggers of one actor.</summary>
public sealed class SequenceTrack
{
    /// <summary>The name of the output that the actor is bound to.</summary>
    public string Name = "";
    public List<SequenceCue> Triggers = [];
}

public sealed class SequenceCue
{
    public float At;
    public string Name = "";
}
